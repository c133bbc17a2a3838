/*
 * Keeps a clan's depot for one player: its stacks, its log and whether he has signed in today.
 * Handing out shrinks a stack and logs who received it, while signing in earns contribution. Both
 * end with the depot's state, also when they were turned down, so that the client is up to date.
 */
#include <algorithm>

#include "base/Log.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "devserver/messages/Clan.h"
#include "devserver/replies/Clan.h"
#include "time/WallClock.h"

// The depot of a clan with its log, and the daily sign-in.
namespace devserver {
namespace {

struct Depot {
    void startDay() { signedIn = false; }

    // The size is read before each item is added, so the 20 stacks hold 10, 11 and so on up to 29
    // pieces. The log runs backwards in steps of 40000 seconds, which puts its newest line first.
    Depot() {
        for (int id : {14, 31, 55, 56, 57, 142, 143, 500, 501, 502, 503, 504, 505, 506, 507, 508, 509, 510, 511, 512})
            items.push_back({std::uint16_t(id), std::uint16_t(10 + items.size())});
        for (int i = 0; i < 12; ++i)
            log.push_back({.time = std::uint32_t(wallClock::seconds() - 40000 * (i + 1)),
                           .playerName = format("道友%02d", 3 + i),
                           .itemID = 500 + i,
                           .itemNum = 1 + i % 4});
    }

    std::vector<ClanDepotItem> items;
    std::vector<ClanDepotRecordItem> log;  // the newest first
    bool signedIn = false;
};

void tellState(Request& request) {
    const Depot& depot = request.player.of<Depot>();
    request.answer(replies::clanDepot(
        {.packMax = 60, .packCurr = std::uint16_t(depot.items.size()), .hasReward = !depot.signedIn}));
}

void tellItems(Request& request) {
    request.answer(replies::clanDepotItems(request.player.of<Depot>().items));
}

void handOut(Request& request) {
    Depot& depot = request.player.of<Depot>();
    const ClanMateInfo* mate = request.player.of<Clan>().member(request.body.readUInt64());
    // Recipient, item and count must be read in this order. The count may not exceed the stack, or
    // the 16-bit subtraction would wrap.
    const std::uint16_t id = request.body.readUInt16(), count = request.body.readUInt16();
    const auto item = std::ranges::find(depot.items, id, &ClanDepotItem::itemID);
    if (mate && item != depot.items.end() && count > 0 && count <= item->itemNum) {
        // Erasing invalidates the iterator, so from here on only id and count are used.
        if ((item->itemNum -= count) == 0) depot.items.erase(item);
        depot.log.insert(
            depot.log.begin(),
            {.time = std::uint32_t(wallClock::seconds()), .playerName = mate->name, .itemID = id, .itemNum = count});
        // Other members have no pack here; for them the log line is all that remains.
        if (mate->uId == request.player.fullId()) give(request, id, count);
        request.answer(replies::clanDepotTakenOut({id, count}));
    }
    tellState(request);
}

void signIn(Request& request) {
    // The setting is asked first, so a refusal does not use up the day's sign-in. The exchange
    // sets the flag and returns its old value, so a second try earns nothing.
    if (!request.world.setting("clanRefuses") && !std::exchange(request.player.of<Depot>().signedIn, true))
        earnContribution(request, 100);
    tellState(request);
}

void tellLog(Request& request) {
    const auto& log = request.player.of<Depot>().log;
    request.body.readUInt16();  // the first line, always 0
    // Asking for 50 lines of a log of 12 gives 12; the full length is sent beside them.
    const std::size_t count = std::min<std::size_t>(request.body.readByte(), log.size());
    request.answer(replies::clanDepotLog(int(log.size()), {log.begin(), log.begin() + long(count)}));
}

const on handlers[] = {{107, 0, tellState}, {107, 1, tellItems}, {107, 2, handOut}, {107, 3, signIn}, {108, tellLog}};

}  // namespace
}  // namespace devserver
