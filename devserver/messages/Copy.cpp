#include "devserver/messages/Copy.h"

#include <algorithm>
#include <array>

#include "devserver/Goods.h"
#include "devserver/Party.h"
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

enum Action { Look = 0, Enter = 1, Reset = 2, Attack = 4 };

void fight(Request& request) {
    Player& player = request.player;
    winFight(request, wonBattle(player), 120, {{502, 2}});
}

// The free ones go first.
struct Entries {
    int free, paid, used;

    int freeUsed() const { return std::min(used, free); }
    int paidUsed() const { return std::clamp(used - free, 0, paid); }
    unsigned dailyPrice() const { return unsigned(CopyRules::dailyPrices[std::min(paidUsed(), 2)]); }
    bool payForNext(Request& request, unsigned price) const {
        return used < free || (paidUsed() < paid && pay(request, Money::Gold, price));
    }
    EntryCounts counts() const {
        return {std::uint8_t(freeUsed() + paidUsed()), std::uint8_t(free), std::uint8_t(paid)};
    }
};

// All dungeons of a kind share their entries.
enum Kind { Common, Star, HardStar, FormationMap, kinds };
struct EntriesUsed {
    std::array<int, kinds> times{};
};

Kind kindOf(int copy) {
    return CopyRules::isWeekly(copy) ? HardStar : CopyRules::isStar(copy) ? Star : Common;
}

Entries entriesOf(Player& player, const World& world, Kind kind) {
    const int used = player.of<EntriesUsed>().times[kind] + world.setting("copy.used");
    if (kind == HardStar) return {1, 1, used};
    return {2, kind == FormationMap ? std::min(vipRank(player), 3) : 3, used};
}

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
    return std::uint8_t(paid << 4 | free);
}

// --- Dungeons

struct Dungeon {
    int floor = 0, figure = 0;  // of the run that is under way
    CopyProgressInfo progress;
};
using Dungeons = std::map<int, Dungeon>;

bool needsNormalPass(Player& player, int copy) {
    return copy == CopyRules::hardModeOf(101) && !progressIn(player, 101).isPass0;
}

void playDungeon(Request& request) {
    constexpr int floors = 2, figuresOfFloor = 2;
    enum { Entered, Refused, NormalFirst };
    const int action = request.body.readByte(), copy = request.body.readByte();
    Dungeon& run = request.player.of<Dungeons>()[copy];
    const Entries entries = entriesOf(request.player, request.world, kindOf(copy));
    switch (action) {
        case Look:
            return request.answer(replies::dungeon({.copyId = std::uint8_t(copy),
                                                    .floorId = std::uint8_t(run.floor),
                                                    .npcId = std::uint8_t(run.figure),
                                                    .useTime = halves(entries.paidUsed(), entries.freeUsed()),
                                                    .maxTime = halves(entries.paid, entries.free),
                                                    .needNormalPass = needsNormalPass(request.player, copy)}));
        case Enter:
            if (needsNormalPass(request.player, copy)) return request.answer(replies::dungeonEntry(copy, NormalFirst));
            if (!run.floor) {
                if (!entries.payForNext(request,
                                        CopyRules::isWeekly(copy) ? CopyRules::weeklyPrice : entries.dailyPrice()))
                    return request.answer(replies::dungeonEntry(copy, Refused));
                ++request.player.of<EntriesUsed>().times[kindOf(copy)];
                run.floor = run.figure = 1;
            }
            request.answer(replies::dungeonPosition(copy, run.floor, run.figure));
            return request.answer(replies::dungeonEntry(copy, Entered));
        case Reset:
            run.floor = run.figure = 0;
            return request.answer(replies::plain(148, replies::fields(2_1, std::uint8_t(copy), 0_1)));
        case Attack:
            fight(request);
            if (++run.figure > figuresOfFloor) {
                run.figure = 1;
                ++run.floor;
            }
            if (run.floor <= floors) return request.answer(replies::dungeonPosition(copy, run.floor, run.figure));
            clearDungeon(request.player, copy);
            return request.answer(replies::dungeonPassed());
    }
}

// --- Formation maps

// The flags of the maps that are begun.
using Formations = std::map<int, std::list<FormationFlagInfo>>;

// Two flags: the second one wakes when the first has fallen.
void playFormation(Request& request) {
    constexpr std::uint8_t waiting = 255, gone = 0, target = 1;
    constexpr int floating = 16;
    const int action = request.body.readByte();
    const std::uint8_t id = request.body.readByte();
    std::list<FormationFlagInfo>& flags = request.player.of<Formations>()[id];
    const Entries entries = entriesOf(request.player, request.world, FormationMap);
    switch (action) {
        case Look: {
            const std::uint8_t left = halves(entries.paid - entries.paidUsed(), entries.free - entries.freeUsed());
            return request.answer(replies::formation({.formationID = id, .leftTime = left, .FlagInfos = flags}));
        }
        case Enter:
            if (flags.empty()) {
                if (!entries.payForNext(request, entries.dailyPrice()))
                    return request.answer(replies::notice(floating, "仙石不足，无法进入阵图"));
                ++request.player.of<EntriesUsed>().times[FormationMap];
                flags = {{1, target}, {2, waiting}};
            }
            return request.answer(replies::formationEntered({.formationID = id, .FlagInfos = flags}));
        case Reset:
            flags.clear();
            return request.answer(replies::plain(149, replies::fields(2_1, id, 0_1)));
        case Attack:
            fight(request);
            if (request.body.readByte() != 1) {
                clearFormation(request.player, id);
                return request.answer(replies::formationPassed(id));
            }
            flags = {{1, gone}, {2, target}};
            for (const auto& [flag, state] : flags) request.answer(replies::formationFlag(id, flag, state));
    }
}

const startsWith firstCleared("tao", [](Player& player) { progressIn(player, 1).isPass0 = 1; });

const on handlers[] = {{148, playDungeon}, {149, playFormation}};

}  // namespace

CopyProgressInfo& progressIn(Player& player, int copyId) {
    CopyProgressInfo& progress = player.of<Dungeons>()[copyId].progress;
    progress.copyId = std::uint8_t(copyId);
    return progress;
}

void clearDungeon(Player& player, int copyId) {
    Dungeon& run = player.of<Dungeons>()[copyId];
    run.floor = run.figure = 0;
    run.progress.isPass0 = 1;
    countDeed(player, ActivityRules::Copy);
}

void clearFormation(Player& player, int mapId) {
    player.of<Formations>()[mapId].clear();
    countDeed(player, ActivityRules::Formation);
}

int vipRank(const Player& player) {
    return GameLogic::sharedGameLogic()->getVipLevelByVipValue(player.user.vipValue);
}

}  // namespace devserver
