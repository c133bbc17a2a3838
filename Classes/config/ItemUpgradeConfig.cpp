/*
 * Finds upgrade recipes by their result, which are then kept, or by a material, which scans the
 * table at each call. Without a match the recipe has zeros and an empty num.
 */
#include "config/ItemUpgradeConfig.h"

#include "config/ConfigManager.h"

namespace {
ItemUpgradeInfo readRecipe(const Row& row) {
    return {row.integer("start_id"), row.integer("over_id"), row.integer("result_id"), row.text("num")};
}
}  // namespace

ItemUpgradeInfo ItemUpgradeConfig::getItemUpgradeInfoByResult(int resultId) {
    return copyOr(byResult_.find(resultId, file_, "result_id", readRecipe));
}

ItemUpgradeInfo ItemUpgradeConfig::getItemUpgradeInfoByMaterial(int itemId) const {
    // Both ends belong to the range: from 100 to 104, item 104 still matches. Where ranges
    // overlap, the first row in the file wins.
    for (Row row : file_)
        if (row.integer("start_id") <= itemId && itemId <= row.integer("over_id")) return readRecipe(row);
    return {};
}

ItemUpgradeConfig* ConfigManager::getItemUpgradeConfig(std::string cacheKey) {
    return cached<ItemUpgradeConfig>(cacheKey, "getItemUpgradeConfig");
}
