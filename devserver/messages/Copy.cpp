/*
 * Plays dungeons (message 148) and formation maps (149) for a single player, with entries that are
 * free at first and then cost gold. RunsBegun holds the number of fights won on each map that is
 * begun, and EntriesUsed the entries by kind. fightsOf builds the ordered fights of a map from the
 * tables, nextFight picks one by the number already won, and winNextFight moves on or closes the
 * run. Entering has to come first, since it pays, counts the entry and begins the run. The
 * functions outside the unnamed namespace give other code the same view of a run.
 */
#include "devserver/messages/Copy.h"

#include <algorithm>
#include <array>
#include <cstdlib>

#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/CopyLangConfig.h"
#include "config/FormMapConfig.h"
#include "config/MonsterConfig.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Login.h"
#include "logic/GameLogic.h"
#include "logic/rules/CopyRules.h"

// Dungeons and formation maps, played alone.
//   copy.used=N   so many entries of each are used already
namespace devserver {
namespace {

using namespace replies::literals;

// The first byte of both messages.
enum Action { Look = 0, Enter = 1, Reset = 2, Attack = 4 };

// The free ones go first.
struct Entries {
    // used may exceed free and paid together, for instance through copy.used, so the functions
    // below limit it. With 2 free, 3 paid and 4 used, 2 free and 2 paid ones are gone.
    int free, paid, used;

    int freeUsed() const { return std::min(used, free); }
    int paidUsed() const { return std::clamp(used - free, 0, paid); }
    // The price rises with the paid entries used and stays at the third one from then on.
    unsigned dailyPrice() const { return unsigned(CopyRules::dailyPrices[std::min(paidUsed(), 2)]); }
    // Takes the gold but doesn't count the entry, which is left to the caller. With no entries
    // left it refuses without trying to charge.
    bool payForNext(Request& request, unsigned price) const {
        return used < free || (paidUsed() < paid && pay(request, Money::Gold, price));
    }
    EntryCounts counts() const {
        return {std::uint8_t(freeUsed() + paidUsed()), std::uint8_t(free), std::uint8_t(paid)};
    }
};

// All dungeons of a kind share their entries, which those of the hard stars have by the week.
enum Kind { Common, Star, HardStar, FormationMap, kinds };
struct EntriesUsed {
    void startDay() {
        // The count of the hard stars is set aside before everything is cleared, and put back only
        // within the same week. Clearing also renews the week.
        const int hardStars = week == gameWeek() ? times[HardStar] : 0;
        *this = {};
        times[HardStar] = hardStars;
    }
    std::array<int, kinds> times{};
    std::int64_t week = gameWeek();
};

Kind kindOf(int copy) {
    // Weekly ones are asked for first, so a dungeon that is both weekly and a star counts as
    // HardStar.
    return CopyRules::isWeekly(copy) ? HardStar : CopyRules::isStar(copy) ? Star : Common;
}

Entries entriesOf(Player& player, const World& world, Kind kind) {
    const int used = player.of<EntriesUsed>().times[kind] + world.setting("copy.used");
    if (kind == HardStar) return {1, 1, used};
    const BonusDay day = kind == FormationMap ? BonusDay::Formations : BonusDay::Dungeons;
    // A reward factor of 2 makes 4 free entries out of 2. Formation maps can be paid for as often
    // as the VIP level says, up to three times.
    return {2 * rewardFactor(world, day), kind == FormationMap ? std::min(vipLevel(player), 3) : 3, used};
}

// Fills the dungeon and formation counts of the daily data from the same entries that the
// entrances check, so both show the same numbers.
const inDay entries([](DailyData& day, Player& player, const World& world) {
    const auto counts = [&](Kind kind) { return entriesOf(player, world, kind).counts(); };
    const EntryCounts common = counts(Common), maps = counts(FormationMap);
    day.copyData = {{.curCount = common.curCount,
                     .freeCount = common.freeCount,
                     .payCount = common.payCount,
                     .normal = counts(Star),
                     .hard = counts(HardStar)}};
    day.rankData = {{.curCount = maps.curCount, .freeCount = maps.freeCount, .payCount = maps.payCount}};
});

std::uint8_t halves(int paid, int free) {
    // Paid in the upper half of the byte and free in the lower: 3 and 2 give 0x32. Neither may
    // exceed 15.
    return std::uint8_t(paid << 4 | free);
}

// --- The way through a map

// How many fights are won on the maps that are begun.
struct RunsBegun {
    // That a key exists means the run is begun, even at 0 wins. Clearing or resetting a map
    // removes the key.
    std::map<std::pair<AutoRun, int>, int> fights;
};

// A formation map has one floor.
std::vector<MapFight> fightsOf(AutoRun kind, int map, int earlierRuns = 0) {
    // Built anew from the tables on each call. The order has to be the same every time, as a run
    // is remembered only by the number of its wins.
    std::vector<MapFight> fights;
    std::vector<float> goods;
    int entryLevel = 0;
    if (kind == AutoRun::Formation) {
        const FormMapInfo row = tables().getFormMapConfig()->GetFormMapInfById(map);
        for (const auto& [spot, flag] : row.flags)
            fights.push_back({.floor = 1, .figure = spot, .foe = monsterFoe(flag.npcID)});
        goods = row.goodsValues;
        entryLevel = row.enterlevel;
    } else {
        const CopyInfo row = tables().getCopyConfig()->GetCopyInfoById(map);
        for (const auto& [level, floor] : row.floors)
            for (const auto& [id, npc] : floor.npcs) {
                const std::string name = tables().getCopyLangConfig()->GetCopyLangInfoById(npc.name).txt;
                const int rank = tables().getMonsterConfig()->getMonsterInfo(name).level;
                const auto portrait = std::uint16_t(std::atoi(npc.imgID.c_str()));
                fights.push_back({.floor = level, .figure = id, .foe = {name, rank, portrait}});
            }
        goods = row.goods5Values;  // goods6 is for teams
        entryLevel = row.enterlevel;
    }
    // Who may enter can get through.
    for (MapFight& fight : fights) fight.foe.level = std::min(fight.foe.level, entryLevel);
    // What the entrance announces, one after the other, through all runs of the day.
    const std::vector<int> items = CopyRules::drops(goods);
    // Each earlier run has used as many places in the list as there are fights. On a map of 4
    // fights with 3 items, the second run starts at place 4, and 4 % 3 = 1 is the second item.
    std::size_t item = fights.size() * std::size_t(earlierRuns);
    for (std::size_t i = 0; i < fights.size() && !items.empty(); ++i)
        fights[i].spoils = {{items[item++ % items.size()], 1}};
    // winNextFight closes the run at this mark.
    if (!fights.empty()) fights.back().isLast = true;
    return fights;
}

// True when that clears the map. Who has lost stands where he stood.
bool fightByHand(Request& request, AutoRun kind, int map) {
    // Fetched before the fight, because winNextFight changes which one is next. It is called for a
    // victory only, so a defeat leaves the run as it was.
    const MapFight next = nextFight(request.player, kind, map);
    const BattleRecord battle = hunt(request.player, next.foe);
    const BonusDay day = kind == AutoRun::Formation ? BonusDay::Formations : BonusDay::Dungeons;
    constexpr int usualExperience = 120;
    settle(request, battle, unsigned(usualExperience * rewardFactor(request.world, day)), next.spoils);
    return battle.isWonByA() && winNextFight(request.player, kind, map).isLast;
}

// --- Dungeons

using Dungeons = std::map<int, CopyProgressInfo>;

bool needsNormalPass(Player& player, int copy) {
    constexpr int starDungeon = 101;  // the only one of the sample package
    // Only the hard form of this dungeon asks for the normal one to be passed; all others are
    // open.
    return copy == CopyRules::hardModeOf(starDungeon) && !progressIn(player, starDungeon).isPass0;
}

void playDungeon(Request& request) {
    enum { Entered, Refused, NormalFirst };
    Player& player = request.player;
    const int action = request.body.readByte(), copy = request.body.readByte();
    auto& begun = player.of<RunsBegun>().fights;
    const std::pair run(AutoRun::Dungeon, copy);
    const Entries entries = entriesOf(player, request.world, kindOf(copy));
    // Looks up the next fight when it is called, so after an attack it tells the new position, or
    // the old one after a defeat.
    const auto tellPosition = [&] {
        const MapFight next = nextFight(player, AutoRun::Dungeon, copy);
        request.answer(replies::dungeonPosition(copy, next.floor, next.figure));
    };
    switch (action) {
        case Look:
            return request.answer(dungeonState(player, request.world, copy));
        case Enter:
            if (needsNormalPass(player, copy)) return request.answer(replies::dungeonEntry(copy, NormalFirst));
            // One that is entered at once has no dialog that could name a price, so it is free.
            if (!begun.count(run) && !CopyRules::isEnteredAtOnce(copy)) {
                // Gold is asked for only when no run is begun, so returning to a run costs
                // nothing. The entry is counted after the payment has gone through.
                if (!entries.payForNext(request,
                                        CopyRules::isWeekly(copy) ? CopyRules::weeklyPrice : entries.dailyPrice()))
                    return request.answer(replies::dungeonEntry(copy, Refused));
                ++player.of<EntriesUsed>().times[kindOf(copy)];
            }
            // emplace leaves a run that is already begun as it is, so entering again doesn't lose
            // its wins.
            begun.emplace(run, 0);
            tellPosition();
            return request.answer(replies::dungeonEntry(copy, Entered));
        case Reset:
            // Gives up the progress, not the entry: the next Enter has to use another one.
            begun.erase(run);
            return request.answer(replies::plain(148, replies::fields(u8(Reset), u8(copy), 0_1)));
        case Attack:
            if (fightByHand(request, AutoRun::Dungeon, copy)) return request.answer(replies::dungeonPassed());
            return tellPosition();
    }
}

// --- Formation maps

// The second flag wakes when the first has fallen.
std::list<FormationFlagInfo> flagsOf(Player& player, int map) {
    // Compares a flag's place with the wins. After one win the first flag is gone, the second is
    // the target and the rest wait. Without a run the list is empty.
    constexpr std::uint8_t waiting = 255, gone = 0, target = 1;
    const auto& begun = player.of<RunsBegun>().fights;
    const auto run = begun.find({AutoRun::Formation, map});
    std::list<FormationFlagInfo> flags;
    if (run == begun.end()) return flags;
    for (const MapFight& fight : fightsOf(AutoRun::Formation, map)) {
        const int before = int(flags.size());
        flags.push_back({std::uint8_t(fight.figure), before < run->second    ? gone
                                                     : before == run->second ? target
                                                                             : waiting});
    }
    return flags;
}

void playFormation(Request& request) {
    Player& player = request.player;
    const int action = request.body.readByte();
    const std::uint8_t id = request.body.readByte();
    auto& begun = player.of<RunsBegun>().fights;
    const std::pair run(AutoRun::Formation, int(id));
    const Entries entries = entriesOf(player, request.world, FormationMap);
    switch (action) {
        case Look: {
            // What is left, whereas dungeonState sends what is used along with the maximum.
            const std::uint8_t left = halves(entries.paid - entries.paidUsed(), entries.free - entries.freeUsed());
            return request.answer(
                replies::formation({.formationID = id, .leftTime = left, .FlagInfos = flagsOf(player, id)}));
        }
        case Enter:
            if (!begun.count(run)) {
                if (!entries.payForNext(request, entries.dailyPrice()))
                    return request.answer(replies::floating("仙石不足，无法进入阵图"));
                ++player.of<EntriesUsed>().times[FormationMap];
                // Begins the run, which flagsOf needs in order to list any flags for the answer.
                begun[run] = 0;
            }
            return request.answer(replies::formationEntered({.formationID = id, .FlagInfos = flagsOf(player, id)}));
        case Reset:
            begun.erase(run);
            return request.answer(replies::plain(149, replies::fields(u8(Reset), id, 0_1)));
        case Attack:
            if (fightByHand(request, AutoRun::Formation, id)) return request.answer(replies::formationPassed(id));
            // After a defeat, or a victory that leaves flags standing, every flag is sent with its
            // state.
            for (const auto& [flag, state] : flagsOf(player, id))
                request.answer(replies::formationFlag(id, flag, state));
    }
}

const startsWith firstCleared("tao", [](Player& player) { progressIn(player, 1).isPass0 = 1; });

// Registered without a second number, so both functions read the action from the body themselves.
const on handlers[] = {{148, playDungeon}, {149, playFormation}};

}  // namespace

CopyProgressInfo& progressIn(Player& player, int copyId) {
    // Creates the entry if the dungeon has none yet, so its id has to be filled in here. As the
    // entries live in a map, the reference stays valid when others are added.
    CopyProgressInfo& progress = player.of<Dungeons>()[copyId];
    progress.copyId = std::uint8_t(copyId);
    return progress;
}

Reply dungeonState(Player& player, const World& world, int copy) {
    const Entries entries = entriesOf(player, world, kindOf(copy));
    const bool isBegun = player.of<RunsBegun>().fights.contains({AutoRun::Dungeon, copy});
    // Without a run the position comes from an empty MapFight, not from the first fight.
    const MapFight next = isBegun ? nextFight(player, AutoRun::Dungeon, copy) : MapFight();
    return replies::dungeon({.copyId = std::uint8_t(copy),
                             .floorId = std::uint8_t(next.floor),
                             .npcId = std::uint8_t(next.figure),
                             .useTime = halves(entries.paidUsed(), entries.freeUsed()),
                             .maxTime = halves(entries.paid, entries.free),
                             .needNormalPass = needsNormalPass(player, copy)});
}

MapFight lastFight(AutoRun kind, int map) {
    const std::vector<MapFight> fights = fightsOf(kind, map);
    // A map without fights gives an empty one marked as last, as nextFight does past the end, so
    // callers needn't handle an empty list.
    return fights.empty() ? MapFight{.isLast = true} : fights.back();
}

MapFight nextFight(Player& player, AutoRun kind, int map) {
    const auto& begun = player.of<RunsBegun>().fights;
    const auto run = begun.find({kind, map});
    const int entries = player.of<EntriesUsed>().times[kind == AutoRun::Formation ? FormationMap : kindOf(map)];
    // The present run is already counted among the entries, hence one less: in the third run two
    // came before. The limit keeps 0 entries from becoming -1. Entries are shared by kind, so runs
    // on other maps of the kind move the spoils on too.
    const std::vector<MapFight> fights = fightsOf(kind, map, std::max(entries - 1, 0));
    const auto won = std::size_t(run == begun.end() ? 0 : run->second);
    return won < fights.size() ? fights[won] : MapFight{.isLast = true};
}

MapFight winNextFight(Player& player, AutoRun kind, int map) {
    const MapFight won = nextFight(player, kind, map);
    auto& begun = player.of<RunsBegun>().fights;
    // Before the last fight only the number of wins grows. The last one removes the run, marks a
    // dungeon as passed and counts the deed for the day's activity, so a cleared map has to be
    // entered anew.
    if (!won.isLast) {
        ++begun[{kind, map}];
        return won;
    }
    begun.erase({kind, map});
    if (kind == AutoRun::Dungeon) progressIn(player, map).isPass0 = 1;
    countDeed(player, kind == AutoRun::Dungeon ? ActivityRules::Copy : ActivityRules::Formation);
    return won;
}

int vipLevel(const Player& player) {
    return GameLogic::sharedGameLogic()->getVipLevelByVipValue(player.user.vipValue);
}

}  // namespace devserver
