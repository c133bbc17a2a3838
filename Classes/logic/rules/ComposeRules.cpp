/*
 * Works out what can be composed, which materials it takes and how many times the bag allows it.
 * Gems, souls and spirits follow from arithmetic on their ids, while the other kinds are looked up
 * in the upgrade table by the materials in the bag. A row of typeTitles is the filter for results,
 * and an id from there goes into recipe. Bag counts are read afresh on each call, so an earlier
 * answer goes stale once the bag changes.
 */
#include "logic/rules/ComposeRules.h"

#include <algorithm>
#include <cstdlib>
#include <set>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/ItemUpgradeConfig.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/records/ItemKinds.h"
#include "logic/records/Pack.h"
#include "logic/rules/GemRules.h"

namespace ComposeRules {

// -- Gems

// Ten ids a kind. Levels 11 and 12 lie apart, and few kinds have them.
constexpr int gemKinds = 15, lowGems = 5000, topGems = 5500, lastLowLevel = 10;
constexpr int kindsWithTopLevels[] = {0, 1, 2, 3, 4, 5, 6, 7, 13};
// The distance from a kind's level 10 to its level 11: 5501 - 5010 = 491.
constexpr int stepToTopLevels = topGems + 1 - (lowGems + lastLowLevel);

// Level 3 gives 5003, 5013 and so on up to 5143; level 11 gives 5501, 5511 and so on, ending with
// 5631 for kind 13. The level itself is not checked.
std::vector<int> gems(int level) {
    std::vector<int> gems;
    if (level > lastLowLevel)
        for (int kind : kindsWithTopLevels) gems.push_back(topGems + 10 * kind + level - lastLowLevel);
    else
        for (int kind = 0; kind < gemKinds; ++kind) gems.push_back(lowGems + 10 * kind + level);
    return gems;
}

// Only the step from level 11 down to 10 crosses the gap between the id ranges: 5501 becomes 5010,
// but 5502 becomes 5501.
int gemMaterial(int gem) {
    return gem - (GemRules::level(gem) == lastLowLevel + 1 ? stepToTopLevels : 1);
}

// Searches the next level for the gem whose material this is, instead of adding to the id. That
// way a level 10 gem of a kind without top levels, such as 5090, finds nothing and gives 0.
int gemAbove(int material) {
    const int level = GemRules::level(material);
    if (level < 1 || level == highestGemLevel) return 0;
    for (int gem : gems(level + 1))
        if (gemMaterial(gem) == material) return gem;
    return 0;
}

// Both "first" modes count the two stocks together, as they only set the order of spending.
int gemsHeld(int material, int binding) {
    return (binding == FreeGemsOnly ? 0 : Bag::bound(material)) +
           (binding == BoundGemsOnly ? 0 : Bag::unbound(material));
}

// With 4 free and 5 bound gems and a count of 2, 6 are needed: FreeGemsFirst takes 4 free and 2
// bound, BoundGemsFirst 5 bound and 1 free. Whatever the preferred stock cannot cover is put on
// the other one without a look at it, so the count must already fit gemsHeld.
Spent gemsSpent(int material, int binding, int count) {
    const int need = gemsForOne * count;
    const int free = binding == FreeGemsFirst    ? std::min(need, Bag::unbound(material))
                     : binding == BoundGemsFirst ? std::max(need - Bag::bound(material), 0)
                     : binding == FreeGemsOnly   ? need
                                                 : 0;
    return {free, need - free};
}

// -- The others

namespace {

constexpr int bookPage = 45, formationScroll = 35;
constexpr int mostOfSeveralMaterials = 99, mostInRequest = 0xFFFF;

ItemInfo itemOf(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId);
}

// Starts at level 2 because level 1 is not made from anything here. Level 20 reads as the second
// ten with an empty digit; the tables reach up to level 29.
std::vector<std::string> levelTitles(int count, const std::string& noun) {
    static const std::string digits[] = {"", "一", "二", "三", "四", "五", "六", "七", "八", "九"};
    static const std::string tens[] = {"", "十", "二十"};
    std::vector<std::string> titles;
    for (int level = 2; level < 2 + count; ++level)
        titles.push_back(tens[level / 10] + digits[level % 10] + "级" + noun);
    return titles;
}

int materialType(eComposeType kind) {
    if (kind == eComposeType_XinFa) return bookPage;
    if (kind == eComposeType_ZhenFa) return formationScroll;
    return kind == eComposeType_FaBao ? ItemType::TrumpMaterial : ItemType::ArtefactMaterial;
}

// Row 0 lets everything through. For books row 1 keeps those with a career and row 2 those
// without; kinds that have no further rows are not filtered.
bool isOfType(eComposeType kind, int typeRow, const ItemInfo& result) {
    if (typeRow == 0) return true;
    if (kind == eComposeType_XinFa) return (result.career != 0) == (typeRow == 1);
    if (kind == eComposeType_FaBao)
        return result.type == (typeRow == 1 ? ItemType::PassiveTrump : ItemType::UniqueTrump);
    return true;
}

// Goes from each material in the bag to what it makes. The set lists a result once even if several
// of its materials are held, and sorts the list by id.
std::vector<int> resultsOfBag(eComposeType kind, int typeRow) {
    std::set<int> results;
    for (const auto& [id, stack] : model().getItems()) {
        if (itemOf(id).type != materialType(kind)) continue;
        const ItemUpgradeInfo row = tables().getItemUpgradeConfig()->getItemUpgradeInfoByMaterial(id);
        // A row without a last material stands for no recipe.
        if (!row.over_id) continue;
        const ItemInfo result = itemOf(row.result_id);
        // That an unknown book ends the list, not only its own line, came with the game.
        if (kind == eComposeType_XinFa && !result.id) break;
        if (isOfType(kind, typeRow, result)) results.insert(row.result_id);
    }
    return {results.begin(), results.end()};
}

}  // namespace

// Does what gemsHeld does, but by the numbers of Binding: 1 is BoundOnly here and FreeGemsFirst
// there. Both take a plain int, so the compiler does not notice a mix-up.
int held(int itemId, int binding) {
    return (binding == FreeOnly ? 0 : Bag::bound(itemId)) + (binding == BoundOnly ? 0 : Bag::unbound(itemId));
}

// The position of a title is the typeRow that results expects. Souls and spirits have no row for
// everything; their row 0 is level 2.
std::vector<std::string> typeTitles(eComposeType kind) {
    switch (kind) {
        case eComposeType_XinFa:
            return {"全部", "技能心法", "增益心法"};
        case eComposeType_FaBao:
            return {"全部", "被动法宝", "无双法宝"};
        case eComposeType_HunPo:
            return levelTitles(19, "魂魄");
        case eComposeType_YuanShen:
            return levelTitles(4, "元神");
        default:
            return {"全部"};
    }
}

// Row 3 of the souls is level 5: 7005, 7105 and so on up to 7705. These lists are the same
// whatever the bag holds.
std::vector<int> results(eComposeType kind, int typeRow) {
    if (!goesByLevel(kind)) return resultsOfBag(kind, typeRow);
    std::vector<int> results;
    // Each family's ids go up with the level, of which row 0 is the second. Spirits have no families 4 and 10.
    if (kind == eComposeType_HunPo)
        for (int family = 0; family < 8; ++family) results.push_back(7002 + typeRow + 100 * family);
    else
        for (int family : {0, 1, 2, 3, 5, 6, 7, 8, 9, 11, 12, 13}) results.push_back(8501 + typeRow + 5 * family);
    return results;
}

Recipe recipe(eComposeType kind, int result, int binding) {
    if (!result) return {};
    if (goesByLevel(kind)) {
        // The level below has the id just before, which holds because results never lists a
        // family's first level.
        const int material = result - 1, owned = held(material, binding);
        const int need = kind == eComposeType_HunPo ? soulsForOne : spiritsForOne;
        return {material, {{material, owned, need}}, 1, owned / need};
    }

    // "5" asks for five of one material, "1,1,1" for one of each.
    const ItemUpgradeInfo row = tables().getItemUpgradeConfig()->getItemUpgradeInfoByResult(result);
    // Counting characters works for one-digit numbers between commas: "5" gives 1 frame, "1,1,1"
    // has 5 characters and gives 3. The limit starts at 99 and is only lowered when there are
    // several materials; a single one replaces it.
    Recipe recipe{.firstMaterial = row.start_id, .frames = int(row.num.size() + 1) / 2, .most = mostOfSeveralMaterials};
    const int need = recipe.frames == 1 ? std::atoi(row.num.c_str()) : 1;
    // The materials of a recipe are a run of consecutive ids. With several, the scarcest decides:
    // 7, 3 and 12 held allow 3 composes. With one, 17 held at 5 apiece also allow 3, and a text
    // that gives no positive number allows none instead of dividing by zero.
    for (int material = row.start_id; material <= row.over_id; ++material) {
        const int owned = held(material, binding);
        recipe.materials.push_back({material, owned, need});
        if (recipe.frames == 1)
            recipe.most = need > 0 ? std::min(owned / need, mostInRequest) : 0;
        else
            recipe.most = std::min(recipe.most, owned);
    }
    return recipe;
}

}  // namespace ComposeRules
