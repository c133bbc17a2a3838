#include "logic/rules/PackRules.h"

#include <algorithm>
#include <array>
#include <functional>
#include <map>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Pack.h"
#include "logic/rules/GemRules.h"
#include "logic/rules/MeltRules.h"

namespace PackRules {
namespace {

// Gems from this level on have to be taken out first.
constexpr int highGem = 5;

ItemInfo itemOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId);
}

// An item that the table lacks has a negative pile.
int placesOfHalf(int count, int pile) {
    return pile < 1 ? count > 0 : (count + pile - 1) / pile;
}

void addHalf(std::vector<Cell>& cells, int itemId, int count, bool bound, int pile) {
    for (int left = placesOfHalf(count, pile); left > 0; --left, count -= pile)
        cells.push_back({itemId, left > 1 ? pile : count, bound});
}

// All gear counts as one type, and so do the carried trumps; only among those do level and colour matter.
using Rank = std::array<int, 5>;
Rank rankOf(const Equipment& piece, const ItemInfo& item) {
    const bool isGear = ItemType::isGear(item.type);
    if (!isGear && !ItemType::isCarriedTrump(item.type)) return {item.type};
    return {isGear ? ItemType::Weapon : ItemType::UniqueTrump, item.level, item.color, piece.enhanceLevel != 0,
            item.type};
}

int highestGem(const Equipment& piece) {
    int highest = 0;
    for (int gem : piece.jewelIds) {
        // What the client does not know as a gem counts by its last digit, which is the level of most.
        const int level = GemRules::level(gem);
        highest = std::max(highest, level ? level : gem % 10);
    }
    return highest;
}

}  // namespace

// Types without a name go by their numbers. 19 is on two tabs.
bool shows(Tab tab, int type) {
    const auto within = [type](int first, int last) { return type >= first && type <= last; };
    switch (tab) {
        case Tab::Common:
            return within(19, 28) || ItemType::isMaterial(type);
        case Tab::Gear:
            return within(0, 10) || within(13, 15) || type == 19;
        case Tab::Trumps:
            return ItemType::isTrump(type) || type == ItemType::TrumpMaterial;
        case Tab::Formations:
            return ItemType::isFormation(type);
        case Tab::Books:
            return ItemType::isBook(type);
        case Tab::Gems:
            return ItemType::isGem(type);
        case Tab::Souls:
            return ItemType::isSoul(type);
        case Tab::Spirits:
            return ItemType::isPrimalSpirit(type);
        case Tab::Artefacts:
            return type == ItemType::Artefact || type == ItemType::ArtefactMaterial;
    }
    return false;
}

int places(const PileItem& stack) {
    const int pile = itemOf(stack.itemId).pile;
    return placesOfHalf(stack.bindingNum, pile) + placesOfHalf(stack.unbindingNum, pile);
}

std::vector<Cell> cells(Tab tab) {
    std::vector<Cell> cells;
    for (const auto& [id, stack] : model().getItems()) {
        const ItemInfo item = itemOf(id);
        if (!shows(tab, item.type)) continue;
        addHalf(cells, id, stack.bindingNum, true, item.pile);
        addHalf(cells, id, stack.unbindingNum, false, item.pile);
    }
    if (tab != Tab::Gear && tab != Tab::Trumps && tab != Tab::Artefacts) return cells;

    // Equals stay in the order of their numbers.
    std::multimap<Rank, Cell, std::greater<>> pieces;
    for (const auto& [number, piece] : model().getEquipments()) {
        const ItemInfo item = itemOf(piece.eqId);
        if (!piece.eqId || !shows(tab, item.type)) continue;
        pieces.emplace(rankOf(piece, item), Cell{piece.eqId, 1, piece.binding != 0, piece.itemId, piece.enhanceLevel});
    }
    for (const auto& [rank, cell] : pieces) cells.push_back(cell);
    return cells;
}

Risk riskOf(const Equipment& piece) {
    const ItemInfo item = itemOf(piece.eqId);
    if (item.type == ItemType::Artefact) return Risk::Artefact;
    if (ItemType::isTrump(item.type))
        return MeltRules::needsConfirmation(piece, item) ? Risk::EnhancedTrump : Risk::None;

    const int gem = highestGem(piece);
    const Soul& soul = piece.soul;
    // Souls have no effect in gear below orange.
    const bool hasSoul = item.color >= 5 && (soul.soul1 || soul.soul2 || soul.soul3 || soul.soul4);
    if (gem >= highGem) return Risk::HighGems;
    const bool isUnsealed = piece.exProps.size() > 2;  // a third attribute takes a stone
    if (piece.enhanceLevel || isUnsealed || hasSoul) return Risk::EnhancedGear;
    return gem ? Risk::Gems : Risk::None;
}

Risk riskOf(const Cell& cell) {
    const Equipment* piece = cell.number ? model().findEquipment(cell.number) : nullptr;
    return piece ? riskOf(*piece) : Risk::None;
}

Batch batch(const std::vector<Cell>& selection) {
    if (selection.size() == 1) return {selection};
    Batch batch;
    for (const Cell& cell : selection) {
        const Risk risk = riskOf(cell);
        if (risk == Risk::None)
            batch.cells.push_back(cell);
        else if (batch.leftOut != Risk::EnhancedGear && batch.leftOut != Risk::EnhancedTrump)
            batch.leftOut = risk;  // gems are told only if nothing enhanced stays behind
    }
    return batch;
}

}  // namespace PackRules
