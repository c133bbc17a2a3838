/*
 * Reads all layers into a map at construction and answers from it, without the file.
 */
#include "config/TowerConfig.h"

#include <climits>
#include <cstdlib>

#include "config/ConfigManager.h"
#include "config/TableReader.h"

namespace {
// Unlike other tables, this one reads a number with anything behind it as 0, which came with the game.
int strict(const std::string& text) {
    // Ends up at the first character that is no part of the number: "12" leaves nothing and gives
    // 12, "12a" leaves the "a" and gives 0. An empty text gives 0 too.
    char* end = nullptr;
    long value = std::strtol(text.c_str(), &end, 10);
    return *end || value < INT_MIN || value > INT_MAX ? 0 : int(value);
}
}  // namespace

TowerConfig::TowerConfig() {
    for (Row row : TableReader("config/towerCfg.xml")) {
        stTowerInfo layer{strict(row.text("level")), strict(row.text("monsterId")), strict(row.text("itemId")),
                          strict(row.text("itemNum"))};
        // emplace ignores a level that is already there, so its first row counts.
        layers_.emplace(layer.level, layer);
    }
}

int TowerConfig::getMaxTowerFloors() const {
    // Counts distinct levels: 1, 2 and 5 make 3.
    return int(layers_.size());
}

stTowerInfo TowerConfig::getTowerInfoByLayer(int layer) const {
    auto known = layers_.find(layer);
    return known == layers_.end() ? stTowerInfo() : known->second;
}

TowerConfig* ConfigManager::getTowerConfig(std::string cacheKey) {
    return cached<TowerConfig>(cacheKey, "getTowerConfig");
}
