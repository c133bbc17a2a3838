#include <algorithm>
#include <optional>

#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Day.h"
#include "devserver/messages/Pack.h"
#include "devserver/replies/Bag.h"
#include "logic/rules/CauldronRules.h"

// The cauldron. It counts no time: the client does, and is believed when it claims the reward.
namespace devserver {
namespace {

constexpr int full = 10000, worthOfItem = 100;

constexpr CTCurrentDanDingInfo plainFire{0, 2, 2, 31};
// By CauldronRules::Fire. Every prayer is heard, whatever its chance.
constexpr CTCurrentDanDingInfo fires[] = {{4, 3, 3, 515}, {3, 3, 1, 509}, {5, 4, 1, 507}, {6, 5, 2, 9123}};

struct Cauldron {
    CTCurrentDanDingInfo fire = plainFire;
    std::optional<int> value;
};

// With the switch cauldron=N it is that full at first.
int& valueOf(Request& request) {
    std::optional<int>& value = request.player.of<Cauldron>().value;
    if (!value) value = request.world.setting("cauldron", 9000);
    return *value;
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
    request.answer(replies::cauldronFed(false));
}

void pray(Request& request) {
    CTCurrentDanDingInfo& fire = request.player.of<Cauldron>().fire;
    request.body.readByte();
    const int first = request.body.readInt(), second = request.body.readInt();
    const CauldronRules::Prospect prospect = CauldronRules::prospectOf(first, second);
    if (prospect.chance && held(request.player, first) && take(request, second, 1) && take(request, first, 1))
        fire = fires[prospect.fire];
    request.answer(replies::newFire(fire));
}

void claimReward(Request& request) {
    const CTCurrentDanDingInfo& fire = request.player.of<Cauldron>().fire;
    give(request, int(fire.item_id), fire.item_count);
    valueOf(request) = 0;
    countDeed(request.player, ActivityRules::Brew);
    tell(request);
}

const on handlers[] = {{193, feed}, {206, 0, tell}, {206, 1, pray}, {206, 2, claimReward}};

}  // namespace
}  // namespace devserver
