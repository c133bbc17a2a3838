#pragma once
#include <vector>

// Which pieces each way of upgrading accepts, and what the ways without rules of their own cost.
namespace UpgradeRules {

// The keys of the upgrade dialog's tabs.
enum Tab { Enhance = 1, Purify, Gems, Forge, Melt, Soul, Inherit, Transfer };
constexpr bool takesTwoPieces(int tab) {
    return tab == Inherit || tab == Transfer;
}

// Running numbers, ordered by what the pieces are. Fighter 0 stands for the bag and all fighters. For two pieces,
// `source` is the one chosen first.
std::vector<int> pieces(int tab, int fighterId, int source = 0);

constexpr int purifyCharm = 500, lockCharm = 501, unsealStone = 549, rankCrystal = 517, soulCharm = 548;
// Extra attributes that a piece has room for, and the rank up to which crystals raise a trump.
constexpr int attributeSlots = 3, highestRank = 9;
// For inheriting and transferring.
constexpr unsigned lowestVipLevel = 4;

struct Material {
    int itemId = 0, need = 0;
    bool operator==(const Material&) const = default;
};
struct Recipe {
    std::vector<Material> materials;
    // False when they end at an entry that cannot be read.
    bool isWhole = true;
};
Recipe forgeRecipe(int eqId);

}  // namespace UpgradeRules
