#pragma once
#include <string>
#include <vector>

// The keys of the compose dialog's tabs.
enum eComposeType {
    eComposeType_BaoShi,         // gems
    eComposeType_XingShiHeLian,  // star stones: this tab and the next are pages in Lua
    eComposeType_XingShiJingLian,
    eComposeType_XinFa,     // books
    eComposeType_ZhenFa,    // formations
    eComposeType_FaBao,     // trumps
    eComposeType_HunPo,     // souls for equipment
    eComposeType_YuanShen,  // primal spirits
    eComposeType_ShenQi,    // artefacts
};

// What can be made out of what, and how often with the player's bag.
namespace ComposeRules {

// -- Gems

constexpr int gemsForOne = 3, lowestGemLevel = 2, highestGemLevel = 12;

// One of each kind that has the level.
std::vector<int> gems(int level);
// The gem one level below.
int gemMaterial(int gem);
// The gem one level above, 0 where there is none.
int gemAbove(int material);

// Which gems are spent.
enum GemBinding { FreeGemsFirst = 1, BoundGemsFirst, FreeGemsOnly, BoundGemsOnly };
int gemsHeld(int material, int binding);
struct Spent {
    int free = 0, bound = 0;
    bool operator==(const Spent&) const = default;
};
// For `count` higher gems.
Spent gemsSpent(int material, int binding, int count);

// -- Books, formation items, trumps, souls, spirits and artefacts

constexpr int soulsForOne = 5, spiritsForOne = 4;

// Which materials are spent, by the numbers of the request.
enum Binding { FreeOnly, BoundOnly, BoundFirst };
int held(int itemId, int binding);

// Souls and spirits rise level by level and are always listed; the others follow from the materials in the bag.
constexpr bool goesByLevel(eComposeType kind) {
    return kind == eComposeType_HunPo || kind == eComposeType_YuanShen;
}
// The rows by which a kind's results are filtered.
std::vector<std::string> typeTitles(eComposeType kind);
std::vector<int> results(eComposeType kind, int typeRow);

struct Recipe {
    struct Material {
        int itemId, owned, need;
    };
    int firstMaterial = 0;  // by which the request names it
    std::vector<Material> materials = {};
    int frames = 0;  // places that the page shows for them, even empty
    int most = 0;    // composes that the bag allows
};
// Empty for result 0.
Recipe recipe(eComposeType kind, int result, int binding);

}  // namespace ComposeRules
