/*
 * Builds the messages for arena, trials, tower, camp war and expedition merit from the records of
 * each mode. Most messages have several forms, and a leading code or set of flags tells which
 * fields follow. Rows of a list are put together with fields() and then appended to the body
 * behind their count. The trials share their list writers between the full state and its changes,
 * so both keep the same layout.
 */
#include "devserver/replies/Modes.h"

#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Fields.h"
#include "logic/records/Activity.h"
#include "logic/records/Arena.h"
#include "logic/records/CampWar.h"
#include "logic/records/Tower.h"

namespace replies {

// The first two bytes are flags that add up. With opponents they are 1 + 128 = 129, without any 1
// + 8 = 9. The standing and the count of opponents follow in both cases, the count being 0 in the
// second.
Reply arena(const ArenaInfoStruct& arena) {
    enum { Standing = 1, Refusal = 8, Opponents = 128 };
    const ArenaBaseInfo& own = arena.arenaBaseInfo;
    Buffer body = fields(std::uint16_t(Standing | (arena.playerList.empty() ? Refusal : Opponents)), own.currRank,
                         own.maxRank, own.fightTimes, own.winStreak, own.time, own.prestige, own.silver, own.exsTime);
    push8(body, std::int64_t(arena.playerList.size()));
    for (const ArenaInfo& one : arena.playerList)
        body.pushRaw(fields(one.index, one.userName, one.clssId, one.country, std::uint8_t(one.level),
                            std::uint16_t(one.winNums), one.platform, one.avator));
    return plain(197, body);
}

Reply arenaReports(const ArenaInfoStruct& arena) {
    Buffer body = fields(8_2, std::uint8_t(arena.reportInfoList.size()));
    for (const ReportInfo& one : arena.reportInfoList)
        body.pushRaw(fields(one.userName, one.country, one.result, one.battleId));
    return plain(109, body);
}

Reply rankingChanged() {
    return plain(198, fields(1_2));
}

// Used by trials() and trialsChanged(), so a new field here reaches both messages.
static void pushOffer(Buffer& body, const ArenaNewFightInfo& trials) {
    push8(body, std::int64_t(trials.athlTypeInfoList.size()));
    for (const AthlTypeInfo& one : trials.athlTypeInfoList)
        body.pushRaw(fields(one.athlDifficulty, one.athlCategory, one.state, one.award));
}

static void pushOpponents(Buffer& body, const ArenaNewFightInfo& trials) {
    push8(body, std::int64_t(trials.athlRivalInfoList.size()));
    for (const FightInfo2& one : trials.athlRivalInfoList)
        body.pushRaw(fields(one.userName, one.country, one.career, one.sex, one.level, one.canFight,
                            one.rivalDifficulty, one.platform));
}

// Shares message 197 with arena() and is told apart by the 32 in front. State 0 adds the trials on
// offer, state 1 the running trial and its opponents; with another state the body ends after the
// five leading fields.
Reply trials(const ArenaNewFightInfo& trials) {
    Buffer body = fields(32_2, trials.athlPhy, trials.maxPhy, trials.winNum, trials.state);
    if (trials.state == 0) pushOffer(body, trials);
    if (trials.state == 1) {
        body.pushRaw(fields(trials.athlDifficulty, trials.athlCategory, trials.award));
        pushOpponents(body, trials);
    }
    return plain(197, body);
}

// Sends only the part that changed. A change other than the three tested here goes as its code
// alone.
Reply trialsChanged(TrialChange change, const ArenaNewFightInfo& trials) {
    Buffer body = fields(std::uint8_t(change));
    if (change == TrialChange::NewOffer) pushOffer(body, trials);
    if (change == TrialChange::NewOpponents) pushOpponents(body, trials);
    if (change == TrialChange::Stamina) push8(body, trials.athlPhy);
    return plain(199, body);
}

// The key of each player in the map is not sent, so the order of the rows is all that tells his
// place. The ticket counts come behind the list, where their position depends on its length.
Reply tower(int sub, const ClimbTowerData& tower) {
    Buffer body =
        fields(std::uint8_t(sub), tower.floor, std::uint16_t(tower.awardCount), std::uint16_t(tower.players.size()));
    for (const auto& [place, one] : tower.players)
        body.pushRaw(fields(one.name, one.battleId, one.serverId, one.spare, one.headId));
    body.pushRaw(fields(tower.ticketCount, tower.buyCount));
    return plain(189, body);
}

Reply towerFought() {
    return plain(189, fields(2_1, 0_1));
}

// The record writes itself straight behind the report id, with no length in between from here.
Reply towerBattle(std::uint32_t reportId, const BattleRecord& record) {
    Buffer body = fields(3_1, reportId);
    record.appendTo(body);
    return plain(189, body);
}

Reply towerAwards(const ClimbTowerData& tower) {
    return plain(189, fields(4_1, std::uint16_t(tower.awardCount)));
}

Reply towerTickets(const ClimbTowerData& tower) {
    return plain(189, fields(6_1, tower.ticketCount, tower.buyCount));
}

Reply monthlyCard(const YueKa98Info& card) {
    return plain(190, fields(0_1, card.validDate, card.actcopySweepCount, card.abyssFastChallengeCount));
}

Reply campWarAnswer(int result) {
    return plain(144, fields(std::uint8_t(result)));
}

// Code 0 is the whole state; campWarHonour() sends code 1 of the same message with the honour
// alone.
Reply campWar(const CTInforStruct& war) {
    Buffer body = fields(0_1, war.flag, war.time, war.ownerID, war.ePoint, war.kPoint, war.achieve, war.win, war.lose,
                         war.curStreak, war.maxStreak, war.msCountry, war.msName, war.msFreak);
    // eData has to go before kData, as nothing in the message names the camp. The list holds
    // pointers, so neither camp is copied. Levels are counted in one byte, the fighters on a level
    // in two.
    for (const auto* camp : {&war.eData, &war.kData}) {
        push8(body, std::int64_t(camp->size()));
        for (const CTLevelStruct& level : *camp) {
            body.pushRaw(fields(level.level, std::uint16_t(level.usersData.size())));
            for (const WarFightElementStruct& one : level.usersData) body.pushRaw(fields(one.name, one.isRestable));
        }
    }
    return plain(145, body);
}

Reply campWarHonour(int honour) {
    return plain(145, fields(1_1, std::uint16_t(honour)));
}

// The length of a row depends on its type. Below 3 it ends after the winner's name, at 3 the
// winner's score is added, and above 3 come both streaks, the score and the loser's name. A reader
// has to check the type before going on to the next row.
Reply campWarNews(const CTInforStruct& war, const std::vector<CTDynamicStruct>& news) {
    constexpr int bye = 3;
    Buffer body = fields(war.ePoint, war.kPoint, std::uint16_t(news.size()));
    for (const CTDynamicStruct& one : news) {
        body.pushRaw(fields(one.type, one.pos, one.winName));
        if (one.type == bye) push8(body, one.winScore);
        if (one.type > bye) body.pushRaw(fields(one.winFreak, one.winScore, one.loseName, one.loseFreak));
    }
    return plain(147, body);
}

// The 50 in front tells this form of message 58.
Reply expeditionMerit(std::uint32_t merit) {
    return plain(58, fields(50_1, merit));
}

}  // namespace replies
