#include "devserver/messages/Copy.h"

#include <algorithm>

#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/replies/BattleRecord.h"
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

Reply fight(Player& player) {
    return replies::attack(120, {{502, 2}},
                           replies::sampleBattle(player.user.name, player.server, player.character().id));
}

// The free ones go first.
struct Entries {
    int free, paid, used;

    int freeUsed() const { return std::min(used, free); }
    int paidUsed() const { return std::clamp(used - free, 0, paid); }
    unsigned dailyPrice() const { return 20 * unsigned(paidUsed() + 1); }
    bool payForNext(Request& request, unsigned price) const {
        return used < free || (paidUsed() < paid && pay(request, Money::Gold, price));
    }
};

std::uint8_t halves(int paid, int free) {
    return std::uint8_t(paid << 4 | free);
}

// --- Dungeons

struct Dungeon {
    int entered = 0;
    int floor = 0, figure = 0;  // of the run that is under way
    CopyProgressInfo progress;
};
using Dungeons = std::map<int, Dungeon>;

bool needsNormalPass(Player& player, int copy) {
    return copy == CopyRules::hardModeOf(101) && !progressIn(player, 101).isPass0;
}

void playDungeon(Request& request) {
    constexpr int floors = 2, figuresOfFloor = 2, weeklyPrice = 200;
    enum { Entered, Refused, NormalFirst };
    const int action = request.body.readByte(), copy = request.body.readByte();
    Dungeon& run = request.player.of<Dungeons>()[copy];
    const bool isWeekly = CopyRules::isWeekly(copy);
    const Entries entries{isWeekly ? 1 : 2, isWeekly ? 1 : 3, run.entered + request.world.setting("copy.used")};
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
                if (!entries.payForNext(request, isWeekly ? weeklyPrice : entries.dailyPrice()))
                    return request.answer(replies::dungeonEntry(copy, Refused));
                ++run.entered;
                run.floor = run.figure = 1;
            }
            request.answer(replies::dungeonPosition(copy, run.floor, run.figure));
            return request.answer(replies::dungeonEntry(copy, Entered));
        case Reset:
            run.floor = run.figure = 0;
            return request.answer(replies::plain(148, replies::fields(2_1, std::uint8_t(copy), 0_1)));
        case Attack:
            request.answer(fight(request.player));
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

struct Formation {
    int entered = 0;
    std::list<FormationFlagInfo> flags;  // of a map that is begun
};
using Formations = std::map<int, Formation>;

// Two flags: the second one wakes when the first has fallen.
void playFormation(Request& request) {
    constexpr std::uint8_t waiting = 255, gone = 0, target = 1;
    constexpr int floating = 16;
    const int action = request.body.readByte();
    const std::uint8_t id = request.body.readByte();
    Formation& map = request.player.of<Formations>()[id];
    const Entries entries{2, std::min(vipRank(request.player), 3), map.entered + request.world.setting("copy.used")};
    switch (action) {
        case Look: {
            const std::uint8_t left = halves(entries.paid - entries.paidUsed(), entries.free - entries.freeUsed());
            return request.answer(replies::formation({.formationID = id, .leftTime = left, .FlagInfos = map.flags}));
        }
        case Enter:
            if (map.flags.empty()) {
                if (!entries.payForNext(request, entries.dailyPrice()))
                    return request.answer(replies::notice(floating, "仙石不足，无法进入阵图"));
                ++map.entered;
                map.flags = {{1, target}, {2, waiting}};
            }
            return request.answer(replies::formationEntered({.formationID = id, .FlagInfos = map.flags}));
        case Reset:
            map.flags.clear();
            return request.answer(replies::plain(149, replies::fields(2_1, id, 0_1)));
        case Attack:
            request.answer(fight(request.player));
            if (request.body.readByte() != 1) {
                clearFormation(request.player, id);
                return request.answer(replies::formationPassed(id));
            }
            map.flags = {{1, gone}, {2, target}};
            for (const auto& [flag, state] : map.flags) request.answer(replies::formationFlag(id, flag, state));
    }
}

const startsWith firstCleared("tao", [](Player& player) { clearDungeon(player, 1); });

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
}

void clearFormation(Player& player, int mapId) {
    player.of<Formations>()[mapId].flags.clear();
}

int vipRank(const Player& player) {
    return GameLogic::sharedGameLogic()->getVipLevelByVipValue(player.user.vipValue);
}

}  // namespace devserver
