/*
 * Selects the pieces that a tab of the upgrade dialog may offer and reads forging recipes from
 * their text form. pieces() walks the bag and the fighters, lets accepts() judge each piece by its
 * item row and the tab, and returns running numbers instead of pointers. For tabs that take two
 * pieces, the one chosen first narrows the choice of the second.
 */
#include "logic/rules/UpgradeRules.h"

#include <algorithm>
#include <cstdlib>
#include <sstream>

#include "config/ConfigManager.h"
#include "config/EvolutionStuffConfig.h"
#include "config/ItemConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Player.h"
#include "logic/rules/EnhanceRules.h"

using namespace UpgradeRules;

namespace {

constexpr int blue = 3, orange = 5;
// These take no souls.
constexpr int firstSoulless = 2688, lastSoulless = 2711;

ItemInfo itemOf(const Equipment& piece) {
    return tables().getItemConfig()->getItemInfo(piece.eqId);
}

bool accepts(int tab, const Equipment& piece, const Equipment* source) {
    const ItemInfo item = itemOf(piece);
    // Empty places, items without a row and artefacts are out for every tab, also for those that
    // the default below lets through.
    if (!piece.eqId || !item.id || item.type == ItemType::Artefact || item.type == ItemType::ArtefactMaterial)
        return false;
    const bool isTrump = ItemType::isTrump(item.type);
    switch (tab) {
        case Enhance:
            // Carried trumps may have any colour here, other gear has to be blue or better. The
            // highest level depends on the VIP level, so the same piece can become acceptable
            // again.
            return (ItemType::isCarriedTrump(item.type) || (!isTrump && item.color >= blue)) &&
                   piece.enhanceLevel < EnhanceRules::maxLevel(item.type, int(model().getUser().vipLevel));
        case Purify:
            return item.color >= blue;
        case Gems:
            return !isTrump;
        case Forge:
            return item.color >= blue && !tables().getEvolutionStuffConfig()->getStuffByEqid(piece.eqId).empty();
        case Melt:
            return isTrump;
        case UpgradeRules::Soul:
            return !isTrump && item.color >= orange && (piece.eqId < firstSoulless || piece.eqId > lastSoulless);
        case Inherit:
            // The first piece is told apart by its address, so `source` has to point into the same
            // stores that pieces() walks. The second must share its type; without a first one any
            // type up to the ring will do.
            return item.color >= orange && item.type <= ItemType::Ring && &piece != source &&
                   (!source || itemOf(*source).type == item.type);
        case Transfer:
            return item.type == ItemType::TransformTrump && &piece != source;
        default:
            return true;
    }
}

}  // namespace

std::vector<int> UpgradeRules::pieces(int tab, int fighterId, int source) {
    const Equipment* first = source ? model().findEquipment(std::uint32_t(source)) : nullptr;
    std::vector<const Equipment*> accepted;
    const auto collect = [&](const auto& place) {
        // The binding has to be a reference: the address of a copy would be invalid after its turn
        // of the loop.
        for (const auto& [key, piece] : place)
            if (accepts(tab, piece, first)) accepted.push_back(&piece);
    };
    if (!fighterId) collect(model().getEquipments());
    for (const auto& [id, fighter] : model().getFighters())
        if (!fighterId || id == fighterId) collect(fighter.equipments);
    // Being stable, the sort leaves pieces of the same item in the order of collection, those in
    // the bag before worn ones.
    std::ranges::stable_sort(accepted, {}, &Equipment::eqId);

    std::vector<int> numbers;
    for (const Equipment* piece : accepted) numbers.push_back(int(piece->itemId));
    return numbers;
}

// "502,2|503,1"
Recipe UpgradeRules::forgeRecipe(int eqId) {
    Recipe recipe;
    std::istringstream entries(tables().getEvolutionStuffConfig()->getStuffByEqid(eqId));
    for (std::string entry; recipe.isWhole && std::getline(entries, entry, '|');) {
        // An entry needs exactly one comma. "502,2|503|504,1" yields 502 twice, then stops with
        // isWhole false; an empty text yields a whole recipe without materials.
        recipe.isWhole = std::ranges::count(entry, ',') == 1;
        if (recipe.isWhole) recipe.materials.push_back({std::atoi(&entry[0]), std::atoi(&entry[entry.find(',') + 1])});
    }
    return recipe;
}
