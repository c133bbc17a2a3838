/*
 * Answers the requests that use, sell or take apart what is in the bag or make it larger, and
 * keeps the effects of charms. Stacks go by their item id and pieces of equipment by an id of
 * their own, and takeListed tells the two apart for whoever reads a mixed list. An effect is
 * stored as the moment it ends, so nothing has to count down: the seconds left are worked out
 * whenever they are asked for. Whatever starts or ends an effect goes through setBuff, which also
 * tells the client.
 */
#include "devserver/messages/Pack.h"

#include <algorithm>
#include <limits>
#include <map>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/PackExtendConfig.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Bag.h"
#include "devserver/replies/Login.h"
#include "logic/Bag.h"
#include "logic/rules/CharmRules.h"
#include "time/WallClock.h"

// The bag: using, selling and taking apart, and more places.
namespace devserver {

void takeListed(Request& request, const std::function<int(int itemId)>& wanted,
                const std::function<void(int itemId, int count)>& taken) {
    // All three values are read before anything is decided, because an entry that is passed over
    // must still be consumed for the next one to start in the right place. For a piece the last
    // two mean nothing.
    readList(request.body, request.body.readUInt16(), [&](IPacket& in) {
        const std::uint32_t id = in.readUInt();
        const bool bound = in.readByte() != 0;
        const int offered = in.readUInt16();
        if (id < Bag::firstPiece) {
            // `wanted` is asked anew for each entry, after `taken` has heard of the earlier ones,
            // so a caller can lower its demand as the list goes on. If 5 are offered and 3 wanted,
            // 3 go.
            const int count = std::min(offered, wanted(int(id)));
            if (count && take(request, int(id), count, halfOf(bound))) taken(int(id), count);
        } else if (const Equipment* piece = findPiece(request.player, id)) {
            // Copied first, as the piece is no longer there to ask once it has been taken.
            const int item = piece->eqId;
            if (wanted(item) && takePiece(request, id)) taken(item, 1);
        }
    });
}

namespace {

constexpr int metal = 502;

void useItem(Request& request) {
    enum { Plainly, Compose, Split };
    Use use;
    use.item = request.body.readInt();
    // Kept as a number for compose, which takes more than a yes or no; the other two modes get it
    // as a bool.
    const int binding = request.body.readByte();
    use.bound = binding != 0;
    use.count = request.body.readUInt16();
    use.fighter = request.body.readInt();
    const int mode = request.body.readByte();
    // An unknown mode does nothing and counts as failed. The client gets its answer in either
    // case, but only a success counts as a deed.
    const bool isDone = mode == Plainly   ? useUp(request, use)
                        : mode == Compose ? compose(request, use.item, binding, use.count)
                                          : mode == Split && splitSouls(request, use.item, use.bound, use.count);
    if (isDone) countDeed(request.player, ActivityRules::UseBag);
    request.answer(replies::packUsed(use.item, mode, isDone));
}

int priceOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId).price;
}

void sell(Request& request) {
    unsigned silver = 0;
    // Wanting 0 of an item without a price leaves it in the bag; of the others everything offered
    // goes. The silver is added up and paid once: 3 items at 20 and one at 50 make 110.
    takeListed(
        request, [](int item) { return priceOf(item) > 0 ? std::numeric_limits<int>::max() : 0; },
        [&](int item, int count) { silver += unsigned(priceOf(item)) * unsigned(count); });
    earn(request, Money::Tael, silver);
}

void takeApart(Request& request) {
    request.body.readByte();  // always 0
    int pieces = 0;
    // An id that is not in the bag adds nothing, so the metal matches the pieces that are really
    // gone.
    readList(request.body, request.body.readUInt16(),
             [&](IPacket& in) { pieces += takePiece(request, in.readUInt()); });
    give(request, metal, pieces);
    request.answer(replies::takenApart(metal, pieces));
}

void extend(Request& request) {
    User& user = request.player.user;
    // The table is read by the present capacity and names the next one with its price. A capacity
    // of 0 there means that there is no further step, and it is checked before paying so that no
    // gold is lost.
    const PackExtendInfo next = tables().getPackExtendConfig()->getPackExtendInfo(user.capacity);
    if (next.capacity && pay(request, Money::Gold, unsigned(next.gold))) user.capacity = std::int16_t(next.capacity);
    request.answer(replies::packExtended(user.capacity));
}

const on handlers[] = {
    {192, [](Request& request) { request.answer(replies::pack(request.player.stacks, request.player.pieces)); }},
    {181, takeApart},
    {194, sell},
    {195, useItem},
    {196, extend},
};

// -- Charms

struct Charmed {
    std::map<int, std::int64_t> ends;  // by buff
};

std::uint32_t secondsLeft(Player& player, int buff) {
    // A buff that was never set gets an end of 0 here. Ends in the past give a negative
    // difference, which the signed type allows and the max turns into 0.
    return std::uint32_t(std::max<std::int64_t>(player.of<Charmed>().ends[buff] - wallClock::seconds(), 0));
}

bool useCharm(Request& request, const Use& use) {
    // find is not checked for null, so register useCharm for nothing but the ids from charmIds.
    const CharmRules::Charm& charm = *CharmRules::find(use.item);
    const std::uint32_t left = secondsLeft(request.player, charm.buff);
    // All or nothing: when only some of the charms would fit under the limit, none is used.
    if (CharmRules::usable(charm, use.count, left) < use.count) return refuse(request, "效果时间已达上限");
    for (int buff : charm.conflicts)
        if (secondsLeft(request.player, buff)) setBuff(request, buff, 0);
    // New time is added to what is left: with 600 seconds to go, two charms of one hour make 7800.
    setBuff(request, charm.buff, left + std::uint32_t(use.count * charm.hours * 3600));
    return true;
}

std::vector<int> charmIds() {
    std::vector<int> ids;
    for (const CharmRules::Charm& charm : CharmRules::all()) ids.push_back(charm.itemId);
    return ids;
}

const onUse charms(charmIds(), useCharm);

const atLogin tellBuffs([](Request& request) {
    for (const auto& [buff, left] : runningBuffs(request.player)) setBuff(request, buff, left);
});

// -- Pearls of experience, and gift boxes

constexpr int pearl = 14;

const onUse pearls({pearl}, [](Request& request, const Use& use) {
    constexpr std::uint64_t experience = 5000;
    return gainExperience(request, request.player.character(), experience * std::uint64_t(use.count)) ||
           refuse(request, "经验已满");
});

// Every kind of box holds the same, so three of them bring 3000 tael and 3 bound pearls.
const onUse boxes({22, 23, 24, 25, 9076, 9101, 9102, 9105, 9108, 9111, 9114}, [](Request& request, const Use& use) {
    earn(request, Money::Tael, 1000 * unsigned(use.count));
    give(request, pearl, use.count, /*bound*/ true);
    return true;
});

// -- Something for every tab, window and recipe

const startsWith start("tao", [](Player& player) {
    stock(player, pearl, 120);
    stock(player, metal, 45, /*bound*/ 3);
    stock(player, 5001, 4, /*bound*/ 5);
    stock(player, 7301, 12);
    stock(player, 8500, 8);
    stock(player, 2601, 20);
    for (int item : {1410, 1411, 2901, 2902}) stock(player, item, 10);
    for (int item : {9093, 9126, 9133, 9141, 9142, 9143, 30, 31, 47, 49, 50, 51, 3501, 3502, 3503})
        stock(player, item, 3);
    for (int item : {440, 513, 1200, 21001, 5010, 7302, 9076, 9301, 9302}) stock(player, item, 1);
    // Each itemId must be unique and not below Bag::firstPiece, or takeListed would take the piece
    // for a stack.
    player.pieces.insert(player.pieces.end(), {{.eqId = 2230, .itemId = 30011},
                                               {.eqId = 2231, .itemId = 30012},
                                               {.eqId = 2232, .itemId = 30013, .binding = 1},
                                               {.eqId = 2233, .itemId = 30014, .enhanceLevel = 3},
                                               {.eqId = 2234, .itemId = 30015, .jewelIds = {5002}},
                                               {.eqId = 2235, .itemId = 30016, .jewelIds = {5010}},
                                               {.eqId = 2236, .itemId = 30017},
                                               {.eqId = 2237, .itemId = 30018, .enhanceLevel = 2},
                                               {.eqId = 2238, .itemId = 30019}});
});

}  // namespace

// Replaces the time left instead of adding to it, and 0 seconds ends the effect at once.
void setBuff(Request& request, int buff, std::uint32_t seconds) {
    request.player.of<Charmed>().ends[buff] = wallClock::seconds() + seconds;
    request.answer(replies::userChange(firstBuffChange + buff, seconds));
}

std::map<int, std::uint32_t> runningBuffs(Player& player) {
    std::map<int, std::uint32_t> buffs;
    // Ends that have passed stay in the map and are left out here. The result is a copy, so the
    // login can call setBuff while walking through it.
    for (const auto& [buff, end] : player.of<Charmed>().ends)
        if (const std::uint32_t left = secondsLeft(player, buff)) buffs[buff] = left;
    return buffs;
}

}  // namespace devserver
