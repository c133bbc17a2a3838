#pragma once

struct ItemInfo;

// What enhancing costs and gives.
namespace EnhanceRules {

constexpr int topLevel = 12, topTrumpLevel = 8;

// By which fraction a level raises attack or defence, and by which factor it gives the initial hit points. 0 outside
// the tables.
float ratio(int level);
float hpRatio(int level);
// Hit points of accessories, by who wears them and the item's level.
float initialHp(int fighterId, const ItemInfo& item);

// With the first material a failure lowers the level, with the second it does not.
struct Materials {
    int first = 0;
    int second = 0;
};
Materials materials(int itemType);
int maxLevel(int itemType, int vipLevel);

// The value shown at a level and at the next one.
struct Shown {
    int now = 0;
    int next = 0;
};
Shown shownAttribute(float base, int level);
Shown shownHp(int wearerId, const ItemInfo& item, int level);

}  // namespace EnhanceRules
