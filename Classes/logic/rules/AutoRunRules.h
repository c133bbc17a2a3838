#pragma once

#include <algorithm>

// In an automatic run the server fights a dungeon or a formation map for the player.
enum class AutoRun { Dungeon, Formation };

// What automatic runs and the hook, the endless fight against one monster, cost.
namespace AutoRunRules {

// In gold or coupons: an hour of the hook at once, a whole run, and the rest of one that is under way.
constexpr unsigned hurryPrice = 10, runPrice = 10, finishPrice = 10;
// In silver, for which a run can be had instead. The map's table has the full price; members of a high rank pay less.
constexpr int silverPrice(AutoRun run, int fullPrice, unsigned vipLevel) {
    constexpr int discount = 1000;
    return vipLevel >= (run == AutoRun::Dungeon ? 4 : 5) ? std::max(fullPrice - discount, 0) : fullPrice;
}

// Free places in the bag for what a run brings.
constexpr int slotsNeeded = 4, slotsAdvised = 20;

}  // namespace AutoRunRules
