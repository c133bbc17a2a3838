/*
 * Tells which gems fit a piece of gear, which of them the bag holds or can combine, and what
 * punching a hole takes. Gem ids are built from the kind: ten times the kind plus the level, with
 * offsets for the top levels and the second set. The kinds of an item type are what offers takes
 * to build its list, and bag counts are read on each call.
 */
#include "logic/rules/EmbedRules.h"

#include <algorithm>

#include "config/ScreenTables.h"
#include "logic/Bag.h"
#include "logic/records/ItemKinds.h"
#include "logic/rules/ComposeRules.h"

namespace {

// By item type, laid out like their titles in ScreenTables. 0 ends a row.
constexpr int m_nEmbedJewl[8][10] = {
    {500, 501, 502, 504, 503, 505, 506, 508, 512}, {500, 501, 502, 504, 503, 505, 507, 508},
    {500, 501, 502, 504, 503, 505, 507, 509, 514}, {500, 501, 502, 504, 503, 505, 507, 509, 514},
    {500, 501, 502, 504, 503, 505, 507, 513},      {500, 501, 502, 504, 503, 505, 507, 510, 513},
    {500, 501, 502, 504, 503, 505, 510, 511, 513}, {500, 501, 502, 504, 503, 505, 506, 511, 512, 513}};

// From a kind's ids to those of its levels 11 and 12, and to a second set of the same gems, which cannot be combined.
constexpr int toTopLevels = 500, toSecondSet = 200;

// Kind 500 gives 5001 to 5010, then 5501 and 5502.
std::vector<int> levelsOf(int kind) {
    std::vector<int> gems;
    for (int level = 1; level <= 10; ++level) gems.push_back(kind * 10 + level);
    if (kind <= 507 || kind == 513)  // the others end at level 10
        for (int level : {1, 2}) gems.push_back(kind * 10 + toTopLevels + level);
    return gems;
}

bool isHeld(int gem) {
    return Bag::count(gem) > 0;
}

}  // namespace

// Two holes in a row share a stone: holes 0 and 1 take 510, 2 and 3 take 511, 4 and 5 take 512. A
// number outside is treated as the nearest hole.
EmbedRules::Punch EmbedRules::punch(int hole) {
    static constexpr Punch punches[] = {{.stone = 510, .name = "初级打孔石", .chance = 100},
                                        {.stone = 511, .name = "中级打孔石", .chance = 50},
                                        {.stone = 512, .name = "高级打孔石", .chance = 40}};
    return punches[std::clamp(hole, 0, holes - 1) / 2];
}

// Only last digits 1 to 3 within 5001 to 5153 give false, so 5013 does and 5014 does not. Level 10
// ends in 0, and the top levels and the second set lie above the range; all of these count as
// over.
bool EmbedRules::isOverDegreeThreeJewl(int gem) {
    return gem < 5001 || gem > 5153 || gem % 10 < 1 || gem % 10 > 3;
}

std::vector<int> EmbedRules::kinds(int itemType) {
    if (!ItemType::isGear(itemType)) return {};
    const auto& row = m_nEmbedJewl[itemType - 1];
    // A full row has no 0; the search then ends at the row's end, and all ten kinds are returned.
    return {std::begin(row), std::ranges::find(row, 0)};
}

std::string EmbedRules::kindTitle(int itemType, int kind) {
    const std::vector<int> row = kinds(itemType);
    // The title is found by the kind's position, so the rows here and in ScreenTables must keep
    // the same order.
    return ScreenTables::at(ScreenTables::m_szEmbedJewlTabs, itemType - 1, std::ranges::find(row, kind) - row.begin());
}

// Gems of the second set do not count here, although offers lists them.
bool EmbedRules::holdsKind(int kind) {
    return std::ranges::any_of(levelsOf(kind), isHeld);
}

// Levels 1, 10 and 11 are not made here.
bool EmbedRules::isJewlCombine(int gem) {
    return gem % 10 > 1 && !isHeld(gem) && Bag::count(gem - 1) >= ComposeRules::gemsForOne;
}

std::vector<EmbedRules::Offer> EmbedRules::offers(const std::vector<int>& kinds) {
    std::vector<Offer> all;
    for (int kind : kinds) {
        for (int gem : levelsOf(kind))
            if (isHeld(gem) || isJewlCombine(gem)) all.push_back({gem, !isHeld(gem)});
        for (int level = 1; level <= 10; ++level)
            if (const int gem = kind * 10 + toSecondSet + level; isHeld(gem)) all.push_back({gem, false});
    }
    // Gems were added kind by kind, with 5501 ahead of 5203, so the order by id has to be made
    // here.
    std::ranges::sort(all, {}, &Offer::gem);
    return all;
}
