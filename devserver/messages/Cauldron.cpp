#include <algorithm>
#include <utility>

#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Day.h"
#include "devserver/messages/Pack.h"
#include "devserver/replies/Bag.h"
#include "logic/GameLogic.h"
#include "logic/rules/CauldronRules.h"
#include "time/WallClock.h"

// The cauldron. It fills while the player is away, too.
namespace devserver {
namespace {

constexpr int full = 10000, worthOfItem = 100;

// Type, quality, and what it makes: how many of which item.
constexpr CTCurrentDanDingInfo plainFire{0, 2, 2, 31};
// By CauldronRules::Fire. Every prayer is heard, whatever its chance.
constexpr CTCurrentDanDingInfo fires[] = {{4, 3, 3, 515}, {3, 3, 1, 509}, {5, 4, 1, 507}, {6, 5, 2, 9123}};

struct Cauldron {
    CTCurrentDanDingInfo fire = plainFire;
    int value = 0;
    std::int64_t counted = 0;  // until this moment; 0 before the first look
};

int filledPerSecond(const Player& player) {
    const int vipLevel = GameLogic::sharedGameLogic()->getVipLevelByVipValue(player.user.vipValue);
    return CauldronRules::filledPerSecond(unsigned(vipLevel));
}

// With the switch cauldron=N it is that full at first.
int& valueOf(Request& request) {
    Cauldron& cauldron = request.player.of<Cauldron>();
    const std::int64_t now = wallClock::seconds(), before = std::exchange(cauldron.counted, now);
    if (!before) return cauldron.value = request.world.setting("cauldron", 9000);
    const std::int64_t gained = (now - before) * filledPerSecond(request.player);
    cauldron.value = int(std::min<std::int64_t>(cauldron.value + gained, full));
    return cauldron.value;
}

void tell(Request& request) {
    request.answer(replies::cauldron(request.player.of<Cauldron>().fire, full, valueOf(request)));
}

void feed(Request& request) {
    int& value = valueOf(request);
    if (value == full) refuse(request, "丹鼎已满");
    takeListed(
        request, [&](int) { return piecesToFill(full - value, worthOfItem); },
        [&](int, int count) { value = std::min(value + worthOfItem * count, full); });
    // Also when it was full: on this answer the client asks how full it is.
    request.answer(replies::cauldronFed(/*qualityChanged*/ false));
}

void pray(Request& request) {
    CTCurrentDanDingInfo& fire = request.player.of<Cauldron>().fire;
    request.body.readByte();  // always 2
    const int first = request.body.readInt(), second = request.body.readInt();
    const CauldronRules::Prospect prospect = CauldronRules::prospectOf(first, second);
    if (prospect.chance && held(request.player, first) && take(request, second, 1) && take(request, first, 1))
        fire = fires[prospect.fire];
    request.answer(replies::newFire(fire));
}

void claimReward(Request& request) {
    // The client counts its own seconds, and may be one ahead.
    int& value = valueOf(request);
    if (value + filledPerSecond(request.player) < full) return tell(request);
    const CTCurrentDanDingInfo& fire = request.player.of<Cauldron>().fire;
    give(request, int(fire.item_id), fire.item_count);
    value = 0;
    countDeed(request.player, ActivityRules::Brew);
    tell(request);
}

const on handlers[] = {{193, feed}, {206, 0, tell}, {206, 1, pray}, {206, 2, claimReward}};

}  // namespace
}  // namespace devserver
