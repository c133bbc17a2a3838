#include "devserver/messages/Arena.h"

#include <algorithm>

#include "base/Log.h"
#include "config/ListText.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Login.h"
#include "devserver/replies/Modes.h"
#include "logic/ServerName.h"
#include "logic/records/Modes.h"
#include "logic/rules/ArenaRules.h"
#include "time/WallClock.h"

// The duel ranking and the trials. The player wins every fight that he begins.
namespace devserver {
namespace {

using replies::TrialChange;

constexpr int ranks = 200, firstRank = 120, rivalsOfPage = 5;
constexpr unsigned goldOfFavour = 10;
enum TrialState : std::uint8_t { Open, Won, Abandoned };

// Up to level 90 for the first. Who stands near the player is of his level.
int levelAt(int rank, int playersLevel) {
    return std::max(1, playersLevel + (firstRank - rank) * (90 - playersLevel) / firstRank);
}

ArenaInfo rival(int rank, int playersLevel) {
    ArenaInfo one{.userName = format("剑客%03d", rank),
                  .clssId = std::uint8_t(1 + rank % 6),
                  .country = std::uint8_t(rank % 2),
                  .level = std::uint32_t(levelAt(rank, playersLevel))};
    if (rank == 117) one.avator = 1006;
    if (rank == 118) one.userName = ServerName::wire("听雨.S36");
    if (rank == 119) one.country = noCamp;
    return one;
}

struct Ranking {
    explicit Ranking(const Player& player) {
        const int level = player.fighters.front().level;
        for (int place = 1; place <= ranks; ++place) ladder.push_back(rival(place, level));
        ladder[firstRank - 1] = {.userName = player.taggedName(),
                                 .clssId = std::uint8_t(player.role + 1),
                                 .country = player.user.country,
                                 .level = std::uint32_t(level)};
    }

    std::vector<ArenaInfo> ladder;  // from rank 1
    int rank = firstRank, lastShown = firstRank;
    std::uint32_t prestige = 0, silver = 0;
    std::list<ReportInfo> reports;
    std::int64_t nextDuel = 0, nextTrialFight = 0;
};

struct Trials : ArenaNewFightInfo {
    Trials() {
        athlPhy = 3;
        maxPhy = 5;
        athlTypeInfoList = {{4, 3, Open, "9017:2"},
                            {2, 1, Open, "14:5"},
                            {3, 2, Won, "31:3"},
                            {5, 4, Open, "440:1"},
                            {1, 5, Abandoned, "9301:1"}};
    }

    void startDay() { athlPhy = maxPhy; }

    // Those who are beaten stay so.
    void drawOpponents() {
        athlRivalInfoList.clear();
        for (int i = 0; i < ArenaRules::opponentsOfTrial; ++i, ++drawn)
            athlRivalInfoList.push_back({.userName = format("散修%02d", drawn + 1),
                                         .career = std::uint8_t(1 + drawn % 3),
                                         .sex = std::uint8_t(drawn % 2),
                                         .level = std::uint8_t(60 + i),
                                         .canFight = i < winNum,
                                         .rivalDifficulty = std::uint8_t(1 + i)});
    }

    void end(TrialState outcome) {
        for (AthlTypeInfo& trial : athlTypeInfoList)
            if (state && trial.athlDifficulty == athlDifficulty && trial.athlCategory == athlCategory)
                trial.state = outcome;
        state = 0;
    }

    int drawn = 0;
};

const startsWith start("tao", [](Player& player) {
    Ranking& ranking = player.of<Ranking>();
    ranking.prestige = 300;
    ranking.silver = 5000;
    for (std::uint8_t i = 0; i < 6; ++i)
        ranking.reports.push_back({900u + i, rival(121 + i, 70).userName, 0, i % 3 == 1});
});

std::int64_t afterCoolDown(const Request& request) {
    return wallClock::seconds() + request.world.setting("arena.wait", 10);
}

void tellRanking(Request& request) {
    Ranking& ranking = request.player.of<Ranking>();
    ranking.ladder[std::size_t(ranking.rank - 1)].level = request.player.character().level;
    ArenaInfoStruct arena{.arenaBaseInfo = {.currRank = std::uint32_t(ranking.rank),
                                            .time = std::uint16_t(secondsUntil(ranking.nextDuel)),
                                            .prestige = ranking.prestige,
                                            .silver = ranking.silver,
                                            .exsTime = std::uint16_t(secondsUntil(ranking.nextTrialFight))}};
    for (int rank = ranking.lastShown - rivalsOfPage + 1; rank <= ranking.lastShown; ++rank)
        arena.playerList.emplace_back(ranking.ladder[size_t(rank - 1)]).index = std::uint32_t(rank);
    request.answer(replies::arena(arena));
}

void tellTrials(Request& request) {
    request.answer(replies::trials(request.player.of<Trials>()));
}

void tellState(Request& request) {
    Ranking& ranking = request.player.of<Ranking>();
    ranking.lastShown = std::max(ranking.rank, rivalsOfPage);
    tellRanking(request);
    if (request.body.readUInt16() != 0) return;
    tellTrials(request);
    request.answer(replies::arenaReports({.reportInfoList = ranking.reports}));
}

void refuse(Request& request, const char* why) {
    request.answer(replies::notice(16, why));
    tellTrials(request);
}

struct Duellist {
    std::string name, taggedName;
    std::uint16_t portrait;
    std::string companion;
    std::uint16_t companionPortrait;
};

// Between players, a companion's name has three parts: his own, his rank and his master's.
void enlist(BattleRecord::Side& side, const Duellist& one) {
    side.name = side.fighters[0].name = one.name;
    side.portrait = side.fighters[0].portrait = one.portrait;
    side.fighters[1].name = one.companion + "\n 护法\n " + one.taggedName;
    side.fighters[1].portrait = one.companionPortrait;
}

// Whoever attacks wins, so a lost fight is one that the opponent began.
void fight(Request& request, const std::string& opponent, std::uint32_t reportId, bool isWon = true) {
    Player& player = request.player;
    BattleRecord battle = wonBattle(player);
    const BattleRecord::Fighter companion = battle.a.fighters[1];
    const Duellist self{battle.a.name, player.taggedName(), player.character().id, companion.name, companion.portrait};
    // Who has no server in his name is of the player's own.
    const bool isGuest = ServerName::bare(opponent) != opponent;
    const std::string name =
        isGuest ? ServerName::withServer(opponent) : format("%s.S%d", opponent.c_str(), player.server);
    const Duellist rival{name, ServerName::wire(name), 3, "阿牛", battle.b.fighters[1].portrait};
    enlist(battle.a, isWon ? self : rival);
    enlist(battle.b, isWon ? rival : self);
    request.answer(replies::battle(reportId, battle));
}

// -- Duels

void duel(Request& request) {
    Ranking& ranking = request.player.of<Ranking>();
    const std::string name = request.body.readString();
    const auto loser = std::ranges::find(ranking.ladder, name, &ArenaInfo::userName);
    if (loser == ranking.ladder.end()) return refuse(request, "找不到对手");
    ranking.reports.push_front({std::uint32_t(1000 + ranking.reports.size()), name, loser->country, 0});
    if (const int rank = int(loser - ranking.ladder.begin()) + 1; rank < ranking.rank)
        std::swap(*loser, ranking.ladder[size_t(std::exchange(ranking.rank, rank) - 1)]);
    ranking.nextDuel = afterCoolDown(request);
    fight(request, name, ranking.reports.front().battleId);
    request.answer(replies::rankingChanged());
}

void takeRankAward(Request& request) {
    Ranking& ranking = request.player.of<Ranking>();
    earn(request, Money::Prestige, std::exchange(ranking.prestige, 0));
    earn(request, Money::Tael, std::exchange(ranking.silver, 0));
    tellRanking(request);
}

template <int pages>
void flip(Request& request) {
    int& last = request.player.of<Ranking>().lastShown;
    const unsigned fee = ArenaRules::flipFee(unsigned(last - rivalsOfPage + 1));
    if (!pay(request, Money::Tael, fee)) return refuse(request, "银币不足");
    last = std::clamp(last + pages * rivalsOfPage, rivalsOfPage, ranks);
    tellRanking(request);
}

// -- Trials

void chooseTrial(Request& request) {
    Trials& trials = request.player.of<Trials>();
    const std::uint8_t difficulty = request.body.readByte(), category = request.body.readByte();
    const auto chosen = std::ranges::find_if(trials.athlTypeInfoList, [=](const AthlTypeInfo& trial) {
        return trial.athlDifficulty == difficulty && trial.athlCategory == category && trial.state == Open;
    });
    if (trials.state || chosen == trials.athlTypeInfoList.end()) return refuse(request, "无法开始该历练");
    if (!trials.athlPhy) return refuse(request, "体力不足");
    --trials.athlPhy;
    trials.state = 1;
    trials.winNum = ArenaRules::opponentsOfTrial;
    trials.athlDifficulty = difficulty;
    trials.athlCategory = category;
    trials.award = chosen->award;
    trials.drawOpponents();
    tellTrials(request);
}

void fightOpponent(Request& request) {
    Trials& trials = request.player.of<Trials>();
    const std::string name = request.body.readString();
    const auto opponent = std::ranges::find(trials.athlRivalInfoList, name, &FightInfo2::userName);
    if (opponent == trials.athlRivalInfoList.end() || !opponent->canFight) return refuse(request, "找不到对手");
    opponent->canFight = 0;
    --trials.winNum;
    countDeed(request.player, ActivityRules::Trial);
    request.player.of<Ranking>().nextTrialFight = afterCoolDown(request);
    fight(request, name, 0);
    tellRanking(request);
    tellTrials(request);
}

void fightAllOpponents(Request& request) {
    Trials& trials = request.player.of<Trials>();
    if (trials.winNum) countDeed(request.player, ActivityRules::Trial);
    for (FightInfo2& opponent : trials.athlRivalInfoList) opponent.canFight = 0;
    trials.winNum = 0;
    tellRanking(request);
    tellTrials(request);
}

void takeTrialAward(Request& request) {
    Trials& trials = request.player.of<Trials>();
    if (!trials.state || trials.winNum) return refuse(request, "历练尚未完成");
    give(request, ListText::integer(trials.award), ListText::integer(trials.award.substr(trials.award.find(':') + 1)));
    trials.end(Won);
    tellTrials(request);
}

void changeTrials(Request& request) {
    Trials& trials = request.player.of<Trials>();
    const auto change = TrialChange(request.body.readByte());
    const bool costs = change == TrialChange::CoolDownCleared || change == TrialChange::Stamina;
    if (change == TrialChange::Stamina && trials.athlPhy >= trials.maxPhy) return refuse(request, "体力已经满了");
    if (costs && !pay(request, Money::Gold, goldOfFavour)) return refuse(request, "仙石不足");
    switch (change) {
        case TrialChange::NewOffer:
            for (AthlTypeInfo& trial : trials.athlTypeInfoList) trial.state = Open;
            std::ranges::rotate(trials.athlTypeInfoList, std::next(trials.athlTypeInfoList.begin()));
            break;
        case TrialChange::NewOpponents:
            trials.drawOpponents();
            break;
        case TrialChange::Abandoned:
            trials.end(Abandoned);
            break;
        case TrialChange::CoolDownCleared:
            request.player.of<Ranking>().nextTrialFight = 0;
            break;
        case TrialChange::Stamina:
            ++trials.athlPhy;
            break;
    }
    request.answer(replies::trialsChanged(change, trials));
    if (change == TrialChange::Abandoned) tellTrials(request);
}

// --set arena.mute=1
Handle unlessMute(Handle challenge) {
    return [challenge](Request& request) {
        if (!request.world.setting("arena.mute")) challenge(request);
    };
}

const on handlers[] = {
    {197, tellState},
    {198, 1, unlessMute(duel)},
    {198, 2, unlessMute(fightOpponent)},
    {198, 3, unlessMute(fightAllOpponents)},
    {199, changeTrials},
    {200, 0, takeRankAward},
    {200, 1, takeTrialAward},
    {201, 0, flip<-1>},
    {201, 1, chooseTrial},
    {201, 2, flip<1>},
};

}  // namespace

std::vector<ArenaInfo> firstDuellists(Player& player, int count) {
    const auto& ladder = player.of<Ranking>().ladder;
    return {ladder.begin(), ladder.begin() + std::min(count, int(ladder.size()))};
}

bool replayDuel(Request& request, std::uint32_t reportId) {
    const auto& reports = request.player.of<Ranking>().reports;
    const auto report = std::ranges::find(reports, reportId, &ReportInfo::battleId);
    if (report == reports.end()) return false;
    fight(request, report->userName, reportId, report->result == 0);
    return true;
}

}  // namespace devserver
