/*
 * Gathers artefacts and the bag's materials for working on them, and judges growth, chances and
 * exchanges. It reads the model for what the player owns and the item tables for types and
 * colours, and changes neither. The entries of enhanceMaterials carry what enhanceChance needs, so
 * one list serves both the choice and its odds.
 */
#include "logic/rules/ArtefactRules.h"

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ScreenTables.h"
#include "config/ShenQiEmConfig.h"
#include "config/ShenQiSkillUpgradeConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Pack.h"

namespace {

ItemInfo itemOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId);
}

// A stack of 3 bound and 2 unbound items gives two cells. An empty half gives none, so no cell has
// a count of zero.
std::vector<Bag::Cell> halves(bool (*isMeant)(int itemId)) {
    std::vector<Bag::Cell> cells;
    for (const auto& [itemId, stack] : model().getItems()) {
        if (!isMeant(itemId)) continue;
        if (stack.bindingNum > 0) cells.push_back({itemId, stack.bindingNum, true});
        if (stack.unbindingNum > 0) cells.push_back({itemId, stack.unbindingNum, false});
    }
    return cells;
}

}  // namespace

std::vector<int> ArtefactRules::artefacts(int fighterId) {
    std::vector<int> numbers;
    for (const auto& [id, fighter] : model().getFighters()) {
        // A worn record whose eqId is 0 counts as an empty slot, just like a missing one.
        const Equipment* worn = model().findWorn(id, WornSlot::Artefact);
        if (worn && worn->eqId && (!fighterId || id == fighterId)) numbers.push_back(int(worn->itemId));
    }
    if (fighterId) return numbers;
    for (const auto& [number, piece] : model().getEquipments())
        if (itemOf(piece.eqId).type == ItemType::Artefact) numbers.push_back(number);
    return numbers;
}

std::vector<Bag::Cell> ArtefactRules::fragments() {
    return halves([](int itemId) { return itemOf(itemId).type == ItemType::ArtefactMaterial; });
}

std::vector<Bag::Cell> ArtefactRules::sealMaterials() {
    return halves([](int itemId) { return tables().getShenQiEmConfig()->getInfoByID(itemId) != nullptr; });
}

std::vector<ArtefactRules::Material> ArtefactRules::enhanceMaterials(const Equipment& artefact) {
    std::vector<Material> materials;
    // Iron keeps the defaults number 0 and skillLevel -1, which makes Material::id() fall back to
    // the item id.
    for (const Bag::Cell& iron : halves([](int itemId) { return itemId == starIron || itemId == divineStarIron; }))
        materials.push_back({iron});
    if (itemOf(artefact.eqId).type != ItemType::Artefact) return materials;
    // Twins share the eqId. Comparing itemId keeps the artefact from being offered as material for
    // itself.
    for (const auto& [number, twin] : model().getEquipments())
        if (twin.eqId == artefact.eqId && twin.itemId != artefact.itemId)
            materials.push_back({{twin.eqId, 1, twin.binding != 0}, number, twin.god_weapon.current_skill_Level});
    return materials;
}

double ArtefactRules::growth(const god_weapon_info& artefact, int colour) {
    constexpr int purple = 4, orange = 5;
    // Stored level 4 counts as 5: orange gives 0.008 * 25 = 0.2, purple 0.005 * 25 = 0.125.
    const int level = artefact.currentLevel + 1;
    return (colour == orange ? 0.008 : colour == purple ? 0.005 : 0) * level * level;
}

int ArtefactRules::enhanceChance(int skillLevel, const Material& material) {
    // Asked before the material, so that even divine star iron gives -1 at the top level.
    if (skillLevel >= topSkillLevel) return -1;
    if (material.cell.itemId == starIron) return 20;
    if (material.cell.itemId == divineStarIron) return 100;
    return tables().getShenQiSkillUpgradeConfig()->getRatio(skillLevel, material.skillLevel);
}

InheritRules::State ArtefactRules::exchange(Option option, int sourceId, int targetId) {
    using InheritRules::Refused;
    namespace texts = ScreenTables::artefactExchange;
    // Counted as stored: an orange target needs a source of level 2, which is shown as 3.
    constexpr int orange = 5, lowestForOrange = 2;
    const Equipment* source = model().findEquipment(std::uint32_t(sourceId));
    const Equipment* target = model().findEquipment(std::uint32_t(targetId));
    if (!source || !target) return {Refused, texts::notTwo};
    // Seals and smelting need only a seal on the source; the skill comparisons below don't apply
    // to them.
    if (option == SealsAndSmelting)
        return source->god_weapon.mosaicInfos.empty() ? InheritRules::State{Refused, texts::noSeals}
                                                      : InheritRules::State{};
    const int skill = source->god_weapon.current_skill_Level;
    if (skill <= target->god_weapon.current_skill_Level) return {Refused, texts::skillNotHigher};
    if (skill < lowestForOrange && itemOf(target->eqId).color == orange) return {Refused, texts::skillTooLowForOrange};
    return {};
}

int ArtefactRules::shownTargetSkill(const Equipment& source, const Equipment& target) {
    // Levels are shown from 1. That a target of a higher colour shows one less came with the game.
    const bool isFiner = itemOf(target.eqId).color > itemOf(source.eqId).color;
    // Stored level 3 is shown as 4, or as 3 on a finer target; the cap is 9.
    return std::min(target.god_weapon.current_skill_Level + 1 - isFiner, topSkillLevel + 1);
}
