/*
 * Runs the arena for a player: a ladder of invented rivals that he climbs by duels, and trials in
 * which he has to beat a row of opponents for an award. Ranking and Trials hold the state and
 * belong to the player. The handlers listed near the end change that state first and then answer
 * from it, often through tellRanking and tellTrials. Duels and trial fights share one fight() and
 * one prize in prestige. The wait between trial fights is kept in Ranking and travels with the
 * standing, so a trial fight sends both.
 */
#include "devserver/messages/Arena.h"

#include <algorithm>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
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
#include "logic/records/Arena.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "logic/rules/ArenaRules.h"
#include "time/WallClock.h"

// The duel ranking and the trials.
namespace devserver {
namespace {

constexpr int ranks = 200, firstRank = 120, rivalsOfPage = 5;
constexpr unsigned goldOfFavour = 10;
enum TrialState : std::uint8_t { Open, Won, Abandoned };

// Up to level 90 for the first. Who stands near the player is of his level.
int levelAt(int rank, int playersLevel) {
    // For a player of level 30, rank 1 gives 30 + 119 * 60 / 119 = 90, rank 120 gives 30, and rank
    // 200 gives 30 - 40 = -10, which is raised to 1.
    return std::max(1, playersLevel + (firstRank - rank) * (90 - playersLevel) / (firstRank - 1));
}

ArenaInfo rival(int rank, int playersLevel) {
    // The number in the name is the rank at the start. It stays with the rival when places are
    // swapped, and duel() finds him by his name.
    ArenaInfo one{.userName = format("剑客%03d", rank),
                  .clssId = std::uint8_t(1 + rank % 6),
                  .country = std::uint8_t(rank % 2),
                  .level = std::uint32_t(levelAt(rank, playersLevel))};
    // Three on the player's first page: one with a portrait of his own, one of another server, one without a camp.
    if (rank == 117) one.avator = 1006;
    // The ladder keeps the wire form, which duel() compares with the name in the request. Only the
    // battle gets the shown form, in fight().
    if (rank == 118) one.userName = ServerName::wire("听雨.S36");
    if (rank == 119) one.country = noCamp;
    return one;
}

// Between players, a companion's name has three parts: his own, his rank and his master's.
BattleRecord fight(Player& player, Foe rival) {
    // A copy, so the longer names stay within this battle.
    BattleRecord::Side party = partyOf(player);
    for (BattleRecord::Fighter& fighter : party.fighters)
        if (fighter.portrait != player.character().id) fighter.name += "\n 护法\n " + player.taggedName();
    rival.name = ServerName::shown(rival.name, player.server);
    return hunt(player, party, rival);
}

unsigned prestigeOfVictory(const World& world, BonusDay day) {
    // The conversion cuts off a fraction: a factor of 1.5 would give 15.
    return unsigned(10 * rewardFactor(world, day));
}

// The battle's last page lists what it brings, but only items.
Reply outcome(const World& world, const BattleRecord& battle, BonusDay day) {
    constexpr int prestige = 497;
    // This only lists the prestige. The caller credits it with earn() and has to use the same
    // bonus day, or the two sums differ.
    if (!battle.isWonByA()) return replies::attack(/*experience*/ 0, {}, battle);
    return replies::attack(/*experience*/ 0, {{prestige, int(prestigeOfVictory(world, day))}}, battle);
}

struct Ranking {
    explicit Ranking(const Player& player) {
        const int level = player.fighters.front().level;
        for (int place = 1; place <= ranks; ++place) ladder.push_back(rival(place, level));
        // The player replaces the rival made for rank 120. The index is the rank less one
        // throughout.
        ladder[firstRank - 1] = {.userName = player.taggedName(),
                                 .clssId = std::uint8_t(player.role + 1),
                                 .country = player.user.country,
                                 .level = std::uint32_t(level)};
        startDay();
    }

    // The award of the rank waits until he takes it.
    void startDay() {
        // At rank 120 this is 80, which brings 80 prestige and 1600 silver; at rank 200 it is
        // nothing. The sums are added, so awards that were not taken pile up.
        const auto beaten = std::uint32_t(ranks - rank);
        prestige += beaten;
        silver += 20 * beaten;
    }

    std::vector<ArenaInfo> ladder;  // from rank 1
    // lastShown is the last rank on the page. It has to stay between 5 and 200, so that five rows
    // ending there exist.
    int rank = firstRank, lastShown = firstRank;
    // He stays on the page for which he has paid, also through his fights there, until he leaves.
    bool hasPaidForPage = false, comesFromDuel = false;
    std::uint32_t prestige = 0, silver = 0;
    std::list<ReportInfo> reports;
    std::map<std::uint32_t, BattleRecord> battles;  // by the numbers of the reports
    // Seconds of the wall clock at which the next fight is due; 0 stands for no wait.
    std::int64_t nextDuel = 0, nextTrialFight = 0;

    const BattleRecord& duel(Player& player, std::uint32_t reportId, const ArenaInfo& rival) {
        // Without a portrait of his own, a rival fights with the figure of his class number.
        const std::uint16_t figure = rival.avator ? rival.avator : rival.clssId;
        // A map leaves its elements where they are, so the returned reference stays good when more
        // duels are stored.
        const BattleRecord& battle = battles[reportId] = fight(player, {rival.userName, int(rival.level), figure});
        reports.push_front({reportId, rival.userName, rival.country, !battle.isWonByA()});
        return battle;
    }
};

// Extends the record that the client gets, so it can be sent as it is. state is 1 while a trial
// runs. winNum counts down: it is the number of opponents still to beat, not of victories.
struct Trials : ArenaNewFightInfo {
    Trials() {
        athlPhy = 3;
        maxPhy = 5;
        // Difficulty, category, state and the award: an item with its count.
        athlTypeInfoList = {{4, 3, Open, "9017:2"},
                            {2, 1, Open, "14:5"},
                            {3, 2, Won, "31:3"},
                            {5, 4, Open, "440:1"},
                            {1, 5, Abandoned, "9301:1"}};
    }

    // Fills up and does not add: 3 of 5 becomes 5.
    void startDay() { athlPhy = maxPhy; }

    // All are of the player's level. Who stands in the place of a beaten one counts as beaten.
    void drawOpponents(int level) {
        // The old row is taken out whole, so that its canFight marks can be carried over place by
        // place. If the first was beaten, the first new one counts as beaten too, and winNum still
        // fits the row.
        const auto former = std::exchange(athlRivalInfoList, {});
        auto before = former.begin();
        // drawn runs on from one row to the next, so newcomers never repeat a name of the row they
        // replace.
        for (int i = 0; i < ArenaRules::opponentsOfTrial; ++i, ++drawn)
            athlRivalInfoList.push_back({.userName = format("散修%02d", drawn + 1),
                                         .career = std::uint8_t(1 + drawn % 3),
                                         .sex = std::uint8_t(drawn % 2),
                                         .level = std::uint8_t(level),
                                         .canFight = before == former.end() || (before++)->canFight,
                                         .rivalDifficulty = std::uint8_t(1 + i)});
    }

    // Marks the running trial, found by its difficulty and category, and stops it. If none runs,
    // no trial is marked.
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
    // Counts down because each report goes to the front: the list then begins with 900, the duel
    // against rank 121. Ranking::duel leaves the ladder alone, so his rank stays 120.
    for (int i = 5; i >= 0; --i) {
        ArenaInfo opponent = rival(121 + i, player.character().level);
        // True for 4 and 1, the rivals of ranks 125 and 122.
        if (i % 3 == 1) opponent.level += 20;  // the reports tell of defeats, too
        ranking.duel(player, std::uint32_t(900 + i), opponent);
    }
});

std::int64_t afterCoolDown(const Request& request) {
    // Ten seconds, unless the switch arena.wait says otherwise.
    return wallClock::seconds() + request.world.setting("arena.wait", 10);
}

ArenaInfoStruct standingOf(const Ranking& ranking) {
    return {.arenaBaseInfo = {.currRank = std::uint32_t(ranking.rank),
                              .time = std::uint16_t(secondsUntil(ranking.nextDuel)),
                              .prestige = ranking.prestige,
                              .silver = ranking.silver,
                              .exsTime = std::uint16_t(secondsUntil(ranking.nextTrialFight))}};
}

void tellRanking(Request& request) {
    Ranking& ranking = request.player.of<Ranking>();
    // The ladder keeps the level he had when it was built or last shown, so it is renewed before
    // the rows go out.
    ranking.ladder[std::size_t(ranking.rank - 1)].level = request.player.character().level;
    ArenaInfoStruct arena = standingOf(ranking);
    // With lastShown at 120 these are ranks 116 to 120. The rank is written into the copy that is
    // sent, as the ladder's own entries change places.
    for (int rank = ranking.lastShown - rivalsOfPage + 1; rank <= ranking.lastShown; ++rank)
        arena.playerList.emplace_back(ranking.ladder[size_t(rank - 1)]).index = std::uint32_t(rank);
    request.answer(replies::arena(arena));
}

void tellTrials(Request& request) {
    request.answer(replies::trials(request.player.of<Trials>()));
}

// The client asks for everything as it loads, when it opens a page of the arena, and once more when a duel begins.
void tellState(Request& request) {
    constexpr int everything = 0;
    Ranking& ranking = request.player.of<Ranking>();
    const bool asksForEverything = request.body.readUInt16() == everything;
    // The first full request after a duel uses up the flag and keeps the paid page; the next one
    // gives the page up. The flag is not touched by a narrower request.
    if (asksForEverything && !std::exchange(ranking.comesFromDuel, false)) ranking.hasPaidForPage = false;
    // Without a paid page he sees himself in the last row. From rank 3 the page still ends at 5,
    // to have its five rows.
    if (!ranking.hasPaidForPage) ranking.lastShown = std::max(ranking.rank, rivalsOfPage);
    tellRanking(request);
    if (!asksForEverything) return;
    tellTrials(request);
    request.answer(replies::arenaReports({.reportInfoList = ranking.reports}));
}

void decline(Request& request, const char* why) {
    refuse(request, why);
    // This standing carries no rows of rivals.
    request.answer(replies::arena(standingOf(request.player.of<Ranking>())));
}

// -- Duels

void duel(Request& request) {
    Ranking& ranking = request.player.of<Ranking>();
    const std::string name = request.body.readString();
    const auto rival = std::ranges::find(ranking.ladder, name, &ArenaInfo::userName);
    if (rival == ranking.ladder.end()) return decline(request, "找不到对手");
    // The list of reports does not shrink here, so each duel gets a new number. The samples of tao
    // lie below 1000.
    const auto reportId = std::uint32_t(1000 + ranking.reports.size());
    const BattleRecord& battle = ranking.duel(request.player, reportId, *rival);
    const int rank = int(rival - ranking.ladder.begin()) + 1;
    // Only a victory over someone higher moves him. From 120 with a victory over 118, the two
    // change places and 119 stays. exchange() stores the new rank and yields the old one for the
    // index.
    if (battle.isWonByA() && rank < ranking.rank)
        std::swap(*rival, ranking.ladder[size_t(std::exchange(ranking.rank, rank) - 1)]);
    // The wait follows a defeat as well.
    ranking.nextDuel = afterCoolDown(request);
    ranking.comesFromDuel = true;
    if (battle.isWonByA()) earn(request, Money::Prestige, prestigeOfVictory(request.world, BonusDay::Duels));
    request.answer(outcome(request.world, battle, BonusDay::Duels));
    request.answer(replies::rankingChanged());
}

void takeRankAward(Request& request) {
    Ranking& ranking = request.player.of<Ranking>();
    // Both sums are emptied as they are read, so they cannot be credited twice.
    const unsigned prestige = std::exchange(ranking.prestige, 0), silver = std::exchange(ranking.silver, 0);
    earn(request, Money::Prestige, prestige);
    earn(request, Money::Tael, silver);
    // A second tap finds nothing left.
    if (prestige || silver) request.answer(replies::floating(format("获得声望%u，银两%u，零点再发", prestige, silver)));
    tellRanking(request);
}

template <int pages>
void flip(Request& request) {
    Ranking& ranking = request.player.of<Ranking>();
    int& last = ranking.lastShown;
    // Near an end the step is shorter and pages overlap: from 7 back leads to 5, from 198 on to
    // 200. At the end itself nothing changes, and the request is declined before any fee.
    const int next = std::clamp(last + pages * rivalsOfPage, rivalsOfPage, ranks);
    if (next == last) return decline(request, "没有别的对手了");
    // The fee depends on the first rank of the page he leaves, 116 for a page that ends at 120.
    const unsigned fee = ArenaRules::flipFee(unsigned(last - rivalsOfPage + 1));
    if (!pay(request, Money::Tael, fee)) return decline(request, "银币不足");
    // Moved only after the payment, so he keeps his page if the silver does not suffice.
    last = next;
    ranking.hasPaidForPage = true;
    tellRanking(request);
}

// -- Trials

void chooseTrial(Request& request) {
    Trials& trials = request.player.of<Trials>();
    // Two declarators are evaluated in order, so the difficulty is the first byte and the category
    // the second.
    const std::uint8_t difficulty = request.body.readByte(), category = request.body.readByte();
    const auto chosen = std::ranges::find_if(trials.athlTypeInfoList, [=](const AthlTypeInfo& trial) {
        return trial.athlDifficulty == difficulty && trial.athlCategory == category && trial.state == Open;
    });
    // Only one trial runs at a time, and those won or abandoned need a new offer first. Stamina is
    // taken after both checks.
    if (trials.state || chosen == trials.athlTypeInfoList.end()) return decline(request, "无法开始该历练");
    if (!trials.athlPhy) return decline(request, "体力不足");
    --trials.athlPhy;
    trials.state = 1;
    trials.winNum = ArenaRules::opponentsOfTrial;
    trials.athlDifficulty = difficulty;
    trials.athlCategory = category;
    trials.award = chosen->award;
    // Without this, drawOpponents() would carry the beaten marks of the last trial into this one,
    // while winNum starts full.
    trials.athlRivalInfoList.clear();
    trials.drawOpponents(request.player.character().level);
    tellTrials(request);
}

// One fight of a trial. A defeat changes nothing, so the opponent can be tried again. A victory
// lowers canFight and winNum together, which takeTrialAward() relies on, and credits the prestige
// at once.
BattleRecord fight(Request& request, FightInfo2& opponent) {
    const std::uint16_t figure = characterOf(opponent.career, opponent.sex);
    const BattleRecord battle = fight(request.player, {opponent.userName, opponent.level, figure});
    if (!battle.isWonByA()) return battle;
    opponent.canFight = 0;
    --request.player.of<Trials>().winNum;
    countDeed(request.player, ActivityRules::Trial);
    earn(request, Money::Prestige, prestigeOfVictory(request.world, BonusDay::Trials));
    return battle;
}

void fightOpponent(Request& request) {
    Trials& trials = request.player.of<Trials>();
    const std::string name = request.body.readString();
    const auto opponent = std::ranges::find(trials.athlRivalInfoList, name, &FightInfo2::userName);
    if (opponent == trials.athlRivalInfoList.end() || !opponent->canFight) return decline(request, "找不到对手");
    // Set before tellRanking(), which sends the wait.
    request.player.of<Ranking>().nextTrialFight = afterCoolDown(request);
    request.answer(outcome(request.world, fight(request, *opponent), BonusDay::Trials));
    tellRanking(request);
    tellTrials(request);
}

// Whom he cannot beat stays.
void fightAllOpponents(Request& request) {
    Trials& trials = request.player.of<Trials>();
    // The number before the fights; fight() lowers winNum with each victory. From 3 down to 1
    // makes two beaten, and at a factor of 1 the line tells of 20 prestige, already credited.
    const int left = trials.winNum;
    for (FightInfo2& opponent : trials.athlRivalInfoList)
        if (opponent.canFight) fight(request, opponent);
    // With nobody left to beat there is no refusal, only the state again.
    if (left && trials.winNum == left) refuse(request, "剩下的对手都太强了");
    if (const auto beaten = unsigned(left - trials.winNum))
        request.answer(replies::floating(
            format("战胜%u名对手，获得声望%u", beaten, beaten * prestigeOfVictory(request.world, BonusDay::Trials))));
    tellRanking(request);
    tellTrials(request);
}

void takeTrialAward(Request& request) {
    Trials& trials = request.player.of<Trials>();
    // The award is due once a trial runs and nobody is left in it.
    if (!trials.state || trials.winNum) return decline(request, "历练尚未完成");
    const int item = ListText::integer(trials.award);
    // For 9017:2 this is 2, and the line above reads 9017. The colon is required: without it npos
    // + 1 wraps to 0 and the count would be read from the start of the text.
    const int count = ListText::integer(trials.award.substr(trials.award.find(':') + 1));
    give(request, item, count);
    // He sees it fly into his bag only once he is home.
    const std::string name = tables().getItemConfig()->getItemInfo(item).name;
    request.answer(replies::floating(format("获得%s×%d", name.c_str(), count)));
    // Sets state to 0, so a second request for the award is declined.
    trials.end(Won);
    tellTrials(request);
}

void changeTrials(Request& request) {
    Trials& trials = request.player.of<Trials>();
    const auto change = TrialChange(request.body.readByte());
    const bool costs = change == TrialChange::CoolDownCleared || change == TrialChange::Stamina;
    // Checked before the payment, so full stamina costs nothing.
    if (change == TrialChange::Stamina && trials.athlPhy >= trials.maxPhy) return decline(request, "体力已经满了");
    if (costs && !pay(request, Money::Gold, goldOfFavour)) return decline(request, "仙石不足");
    switch (change) {
        case TrialChange::NewOffer:
            // Won and abandoned trials open again, and the first moves to the end of the list. A
            // running trial is not disturbed, since end() looks for its difficulty and category
            // and not its position.
            for (AthlTypeInfo& trial : trials.athlTypeInfoList) trial.state = Open;
            std::ranges::rotate(trials.athlTypeInfoList, std::next(trials.athlTypeInfoList.begin()));
            break;
        case TrialChange::NewOpponents:
            trials.drawOpponents(request.player.character().level);
            break;
        case TrialChange::Abandoned:
            trials.end(Abandoned);
            break;
        case TrialChange::CoolDownCleared:
            // The wait between trial fights is the one cleared here; that between duels stays.
            request.player.of<Ranking>().nextTrialFight = 0;
            break;
        case TrialChange::Stamina:
            ++trials.athlPhy;
            break;
    }
    request.answer(replies::trialsChanged(change, trials));
    if (change == TrialChange::Abandoned) tellTrials(request);
}

// Each entry is a message number, for some with a second number that tells its requests apart, and
// the handler. 199 has no second number here, because changeTrials() reads the kind of change
// itself.
const on handlers[] = {
    {197, tellState},      {198, 1, duel},          {198, 2, fightOpponent},  {198, 3, fightAllOpponents},
    {199, changeTrials},   {200, 0, takeRankAward}, {200, 1, takeTrialAward}, {201, 0, flip<-1>},
    {201, 1, chooseTrial}, {201, 2, flip<1>},
};

}  // namespace

std::vector<ArenaInfo> firstDuellists(Player& player, int count) {
    // The result is a copy, so later duels do not alter it. A count above 200 gives the whole
    // ladder; it must not be negative.
    const auto& ladder = player.of<Ranking>().ladder;
    return {ladder.begin(), ladder.begin() + std::min(count, int(ladder.size()))};
}

// Sends the battle as it was stored at the duel and fights nothing anew.
bool replayDuel(Request& request, std::uint32_t reportId) {
    const auto& battles = request.player.of<Ranking>().battles;
    const auto battle = battles.find(reportId);
    if (battle == battles.end()) return false;
    request.answer(replies::battle(reportId, battle->second));
    return true;
}

}  // namespace devserver
