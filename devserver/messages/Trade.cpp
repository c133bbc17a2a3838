/*
 * Runs a player market for a single player. A new Market is filled with goods of invented sellers,
 * and the player can search it, put up his own things, buy and withdraw. Whose a listing is shows
 * only in its tagged seller name, which the search, the sale limit and deliver() compare with the
 * player's. Selling moves goods from the player into a listing; buying and withdrawing share
 * deliver(), which hands them out and erases the listing.
 */
#include "devserver/replies/Trade.h"

#include <algorithm>
#include <map>
#include <set>

#include "config/CittaIds.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "devserver/Goods.h"
#include "devserver/World.h"
#include "logic/GameLogic.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Trade.h"
#include "logic/rules/GemRules.h"
#include "logic/rules/SkillRules.h"
#include "logic/rules/SoulRules.h"
#include "logic/rules/TradeRules.h"

// The player market. --set trade.refuse=1 refuses to buy and withdraw, and names known listings by their id alone, so
// that the client shows the refused ones from memory.
namespace devserver {
namespace {

using Listing = TradeSaleListStruct;

// Piles and single pieces share one struct; deliver() tells them apart again by
// TradeRules::isPiece().
ItemStruct pile(int itemId, int count) {
    return {.itemId = std::uint32_t(itemId), .itemNums = std::uint32_t(count)};
}

ItemStruct single(const Equipment& piece) {
    return {.itemId = piece.itemId, .itemNums = 1, .eq = piece};
}

struct Market {
    explicit Market(const Player& player) {
        // One scratch player lends his name and server to each seller in turn, since add() takes
        // the seller's name from a Player.
        Player seller;
        const auto offer = [&](const char* name, int server, const ItemStruct& what, unsigned price) {
            seller.user.name = name;
            seller.server = server;
            add(seller, what, price);
        };
        const int home = player.server;
        offer("柳如烟", home, single({.eqId = 2600, .itemId = 39001, .enhanceLevel = 3, .jewelIds = {5001, 0}}), 360);
        offer("石敢当", home, pile(1204, 1), 80);
        offer("石敢当", home, single({.eqId = 2210, .itemId = 39004}), 150);
        offer("远山客", home + 1, single({.eqId = 3500, .itemId = 39002, .god_weapon = {.currentLevel = 1}}), 900);
        offer("柳如烟", home, single({.eqId = 1503, .itemId = 39003, .trump = {.currentLevel = 1}}), 240);
        // Item 503, for example, becomes a pile of 2 + 6 = 8 at a price of 20 + 53 = 73.
        for (int item : {503, 2601, 3001, 5002, 7002, 8401, 14,   31,   47,   49,  500,
                         501, 504,  505,  510,  513,  514,  1410, 2901, 3002, 7301})
            offer("石敢当", home, pile(item, 2 + item % 7), 20 + item % 90);
    }
    void add(const Player& seller, const ItemStruct& what, unsigned price) {
        listings[nextId] = {.id = nextId, .name = seller.taggedName(), .price = price, .is = what};
        ++nextId;
    }

    std::map<std::uint32_t, Listing> listings;
    std::uint32_t nextId = 9001;
    std::set<std::uint32_t> told;
};

// Of the two pieces only 30101 can be sold, as list() refuses a bound one.
const startsWith start("tao", [](Player& player) {
    stock(player, 502, 45);
    for (int item : {2901, 3001, 1410, 5001, 7001, 8401, 2601}) stock(player, item, 1);
    player.pieces.push_back({.eqId = 2200, .itemId = 30101});
    player.pieces.push_back({.eqId = 2200, .itemId = 30102, .binding = 1});
    player.of<Market>().add(player, pile(515, 3), 45);
    player.of<Market>().add(player, pile(7001, 2), 30);
});

// Otherwise trade.refuse would name listings by id alone to a client that may no longer remember
// them after a new login.
const atLogin forget([](Request& request) { request.player.of<Market>().told.clear(); });

// -- Searching

constexpr int ownCategory = 10;

// Both by the lists of the market's search, `saleMainTypes` and `saleSubTypes`.
int categoryOf(int type) {
    using namespace ItemType;
    // The first test that fits decides. 10 is never a result, because a search uses it to ask for
    // the player's own listings.
    if (isGear(type)) return 3;
    if (isBook(type)) return 4;
    if (isTrump(type) || type == TrumpMaterial) return 5;
    if (isFormation(type)) return 6;
    if (isGem(type)) return 7;
    if (isSoul(type)) return 8;
    if (isPrimalSpirit(type)) return 9;
    if (type == Artefact || type == ArtefactMaterial) return 11;
    return isMaterial(type) ? 2 : 1;
}

// No formation of the package is one of those that the list names.
int subCategoryOf(const ItemInfo& item) {
    using namespace ItemType;
    enum { SecondKind = 2, Pieces = 3 };
    if (isGear(item.type)) return item.type;
    if (isBook(item.type)) {
        const auto art = int(getCittaIDLevel1FromItemID(unsigned(item.id)));
        return art <= 0 ? Pieces : SkillRules::skillOfCitta(art) ? SecondKind : 1;
    }
    if (item.type == PassiveTrump || item.type == Artefact) return 1;
    if (item.type == UniqueTrump || item.type == ArtefactMaterial) return SecondKind;
    if (item.type == TrumpMaterial) return Pieces;
    if (isGem(item.type)) return GemRules::family(item.id) + 1;
    if (isSoul(item.type)) return item.type - 89;  // from 1 on
    if (isPrimalSpirit(item.type)) return SoulRules::skillRow(item.type) < 0 ? SecondKind : 1;
    // Such an item is found only if the search names no subcategory, which is 0 as well.
    return 0;
}

const on search(133, [](Request& request) {
    const int start = request.body.readUInt16(), pageSize = request.body.readUInt16();
    const std::string key = request.body.readString();
    const int category = request.body.readByte(), quality = request.body.readByte();
    const int career = request.body.readByte(), subCategory = request.body.readByte();
    const auto matches = [&](const Listing& listing) {
        // His own listings are shown whatever the other filters say.
        if (category == ownCategory) return listing.name == request.player.taggedName();
        const ItemInfo item = tables().getItemConfig()->getItemInfo(TradeRules::itemOf(listing.is));
        return (!category || category == categoryOf(item.type)) && (!quality || quality == item.color) &&
               (!subCategory || subCategory == subCategoryOf(item)) &&
               // Most things are for everybody.
               (!career || !item.career || career == item.career) && item.name.find(key) != std::string::npos;
    };

    Market& market = request.player.of<Market>();
    std::vector<Listing> page;
    int found = 0;
    for (const auto& [id, listing] : market.listings) {
        // The order counts: found rises for each match, also before start and beyond a full page,
        // so that the client learns the total. With 12 matches, start 10 and page size 5, two are
        // sent and found is 12.
        if (!matches(listing) || found++ < start || std::ssize(page) == pageSize) continue;
        page.push_back(listing);
        // The insertion fails for an id that is already there, so a listing is known from its
        // second showing on.
        const bool isKnown = !market.told.insert(id).second;
        page.back().hasNotify = isKnown && request.world.setting("trade.refuse");
    }
    request.answer(replies::listings(start, found, page));
});

// -- Selling, buying and withdrawing

using replies::Deal;

// The goods are looked up as a piece first and taken for an item id only if there is none. For a
// piece the count must be at least 1 but is otherwise ignored.
bool list(Request& request, std::uint32_t what, int count, unsigned price) {
    const auto isOwn = [&](const auto& listing) { return listing.second.name == request.player.taggedName(); };
    const auto own = std::ranges::count_if(request.player.of<Market>().listings, isOwn);
    const int vipLevel = GameLogic::sharedGameLogic()->getVipLevelByVipValue(request.player.user.vipValue);
    if (count < 1 || own >= TradeRules::getMaxSaleNumber(unsigned(vipLevel))) return false;
    const Equipment* piece = findPiece(request.player, what);
    const ItemStruct offered = piece ? single(*piece) : pile(int(what), count);
    // The goods must leave the player before add() offers them, or he would have them twice. The
    // offer is copied above because takePiece() removes what the pointer leads to.
    if (piece ? piece->binding || !takePiece(request, what) : !take(request, int(what), count, Half::Free))
        return false;
    request.player.of<Market>().add(request.player, offered, price);
    return true;
}

const on sell(134, [](Request& request) {
    request.body.readUInt16();  // how many listings follow
    const std::uint32_t what = request.body.readUInt();
    const int count = request.body.readUInt16();
    request.answer(replies::traded(Deal::Listed, list(request, what, count, request.body.readUInt())));
});

bool deliver(Request& request, std::uint32_t id, bool withdraws) {
    auto& listings = request.player.of<Market>().listings;
    const auto found = listings.find(id);
    if (found == listings.end() || request.world.setting("trade.refuse")) return false;
    const Listing& listing = found->second;
    const int item = TradeRules::itemOf(listing.is), count = int(listing.is.itemNums);
    // He can withdraw only what is his and buy only what is not. Room is checked before pay(), so
    // that he does not pay for what he cannot hold.
    if (withdraws != (listing.name == request.player.taggedName()) || !hasRoom(request.player, item, count))
        return false;
    if (!withdraws && !pay(request, Money::Gold, listing.price)) return false;
    // A piece is handed over with its own state, such as its enhancement; anything else is just an
    // item and a count.
    if (TradeRules::isPiece(listing.is))
        givePiece(request, listing.is.eq);
    else
        give(request, item, count);
    // Comes last, since listing refers to the entry that is erased.
    listings.erase(found);
    return true;
}

const on act(135, [](Request& request) {
    // Any byte but 1 means buying. It is read in a statement of its own because the id follows it
    // in the message.
    const bool withdraws = request.body.readByte() == 1;
    request.answer(replies::traded(withdraws ? Deal::Withdrawn : Deal::Bought,
                                   deliver(request, request.body.readUInt(), withdraws)));
});

}  // namespace
}  // namespace devserver
