/*
 * Looks up an effect's offset by id. An unknown id gives 0 for x, y and id, so a nonzero id marks
 * a found row.
 */
#include "config/MagicOffsetConfig.h"

#include "config/ConfigManager.h"

MagicOffsetInfo MagicOffsetConfig::getMagicOffsetInfoById(int id) {
    return copyOr(effects_.find(id, file_, "id", [](const Row& row) {
        return MagicOffsetInfo{row.integer("id"), row.decimal("x"), row.decimal("y")};
    }));
}

MagicOffsetConfig* ConfigManager::getMagicOffsetConfig(std::string cacheKey) {
    return cached<MagicOffsetConfig>(cacheKey, "getMagicOffsetConfig");
}
