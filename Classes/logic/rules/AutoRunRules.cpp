/*
 * Takes a run's full silver price from the table of its kind and lowers it for higher VIP levels.
 */
#include "logic/rules/AutoRunRules.h"

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/FormMapConfig.h"

int AutoRunRules::silverPrice(AutoRun run, int map, unsigned vipLevel) {
    constexpr int discount = 1000;
    const bool isDungeon = run == AutoRun::Dungeon;
    const int price = isDungeon ? int(tables().getCopyConfig()->GetCopyInfoById(map).autocost)
                                : int(tables().getFormMapConfig()->GetFormMapInfById(map).autocost);
    // The floor of 0 turns a price of 600 into 0, not -400.
    return vipLevel >= (isDungeon ? 4u : 5u) ? std::max(price - discount, 0) : price;
}
