/*
 * Answers what the market dialogs need: what a listing holds, which listings are the player's and
 * what the bag has to sell. Listings come from two stores in the model, the last answer with its
 * order and the known ones with their content, joined by id. For selling, kindOf() assigns item
 * types to tabs, and sellable() gathers single pieces and split piles in two passes with a ranking
 * of their own. The lists are copies and do not follow later changes of the model.
 */
#include "logic/rules/TradeRules.h"

#include <algorithm>
#include <map>
#include <optional>
#include <ranges>
#include <tuple>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Pack.h"
#include "logic/records/Player.h"
#include "logic/records/Trade.h"

namespace TradeRules {

bool isPiece(const ItemStruct& offered) {
    return offered.itemId >= Bag::firstPiece;
}

// For a piece, itemId holds the running number, so the item id has to come from its equipment
// data.
int itemOf(const ItemStruct& offered) {
    return isPiece(offered) ? offered.eq.eqId : int(offered.itemId);
}

Blocks blocksOf(int eqId) {
    const auto within = [eqId](int first, int last) { return eqId >= first && eqId <= last; };
    const int type = tables().getItemConfig()->getItemInfo(eqId).type;
    return {.trump = ItemType::isTrump(type) && type != ItemType::Implement,
            // Unlike in other messages, the item's id decides about these two blocks of a listing.
            .soul = within(1750, 1799) || within(2544, 3499) || within(4101, 4432) || within(4997, 4999),
            .artefact = within(3500, 3521)};
}

bool isOwn(const TradeSaleListStruct& listing) {
    return listing.name == model().getUser().name;
}

std::vector<TradeSaleListStruct> currentListings() {
    const auto& known = model().getTradeSaleLists();
    std::vector<TradeSaleListStruct> listings;
    // Walking the answer instead of the store keeps the server's order; the store just supplies
    // the content.
    for (const TradeSaleListStruct& named : model().getCurrentTradeSaleList())
        if (const auto whole = known.find(named.id); whole != known.end()) listings.push_back(whole->second);
    return listings;
}

std::vector<TradeSaleListStruct> ownListings(bool hasServerAnswered) {
    std::vector<TradeSaleListStruct> listings;
    if (hasServerAnswered)
        listings = currentListings();
    else
        std::ranges::copy(std::views::values(model().getTradeSaleLists()), std::back_inserter(listings));
    std::erase_if(listings, std::not_fn(isOwn));
    std::ranges::sort(listings, {}, &TradeSaleListStruct::id);
    return listings;
}

namespace {

std::optional<Kind> kindOf(int type) {
    using namespace ItemType;
    // The order of these checks counts: trumps and artefacts have to be recognised before the
    // plain number ranges below can claim their types.
    if (isTrump(type) || type == TrumpMaterial) return Kind::Trump;
    if (type == Artefact || type == ArtefactMaterial) return Kind::Artefact;
    if (type >= 0 && type <= 19) return Kind::Equipment;
    if ((type >= 20 && type <= 28) || isMaterial(type)) return Kind::Ordinary;
    if (isFormation(type)) return Kind::Formation;
    if (isBook(type)) return Kind::Book;
    if (isGem(type)) return Kind::Gem;
    if (isSoul(type)) return Kind::Soul;
    if (isPrimalSpirit(type)) return Kind::PrimalSpirit;
    return std::nullopt;
}

// An item type that is called 法宝, though no rule takes it for a trump.
constexpr int otherTrump = 10;

// All gear competes by level, quality and enhancement, and so do the other trumps among themselves, which came with the
// game. Otherwise the type decides.
using Rank = std::tuple<int, int, int, bool, int>;
Rank rankOf(const Equipment& piece, const ItemInfo& item) {
    const bool gear = ItemType::isGear(item.type);
    if (!gear && item.type != otherTrump) return {item.type, 0, 0, false, 0};
    // Gear shares one type in first place, so a level 60 ring of colour 3 precedes a level 50
    // weapon of colour 5. The real type at the end merely breaks ties, and enhancement counts as
    // yes or no, not by its level.
    return {gear ? ItemType::Weapon : item.type, item.level, item.color, piece.enhanceLevel != 0, item.type};
}

void addPieces(std::vector<Sellable>& cells, Kind kind) {
    std::multimap<Rank, Sellable, std::greater<>> pieces;
    for (const auto& [number, piece] : model().getEquipments()) {
        const ItemInfo item = tables().getItemConfig()->getItemInfo(piece.eqId);
        // Pieces of equal rank keep the order of the bag, because a multimap puts a new entry
        // behind those with the same key.
        if (piece.binding != 1 && kindOf(item.type) == kind)
            pieces.emplace(rankOf(piece, item), Sellable{piece.eqId, 1, piece.itemId});
    }
    for (const auto& [rank, cell] : pieces) cells.push_back(cell);
}

void addPiles(std::vector<Sellable>& cells, Kind kind) {
    std::multimap<int, Sellable, std::greater<>> byQuality;
    for (const auto& [itemId, stack] : model().getItems()) {
        const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
        if (kindOf(item.type) != kind) continue;
        const int pile = item.pile > 0 ? item.pile : stack.unbindingNum;
        // With a pile size of 99, 250 unbound items become cells of 99, 99 and 52. Without a pile
        // size the whole stack is one cell, and a stack with nothing unbound yields none.
        for (int left = stack.unbindingNum; left > 0; left -= pile)
            byQuality.emplace(item.color, Sellable{itemId, std::min(left, pile)});
    }
    for (const auto& [quality, cell] : byQuality) cells.push_back(cell);
}

}  // namespace

std::vector<Sellable> sellable(Kind kind) {
    std::vector<Sellable> cells;
    if (kind == Kind::Equipment || kind == Kind::Trump || kind == Kind::Artefact) addPieces(cells, kind);
    // Trumps and artefacts also have materials, which lie in piles, so these two kinds go through
    // both passes.
    if (kind != Kind::Equipment) addPiles(cells, kind);
    return cells;
}

}  // namespace TradeRules
