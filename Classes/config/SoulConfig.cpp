/*
 * Answers from two kinds of rows in one file, told apart by element name, so both lookups walk the
 * rows instead of using the index by attribute.
 */
#include "config/SoulConfig.h"

#include "config/ConfigManager.h"

int SoulConfig::getLevelupValueByLevel(int level) const {
    for (Row row : file_)
        if (row.name() == "item" && row.integer("level") == level) return row.integer("value");
    return 0;
}

SoulConfigAttribute SoulConfig::getSoulConfigAttributeByClass(int soulClass) const {
    SoulConfigAttribute soul;
    for (Row row : file_) {
        if (row.name() != "soul" || row.integer("class") != soulClass) continue;
        // The walk goes on after a match, so the last row of a class counts.
        soul = {row.integer("li"),  row.integer("nai"), row.integer("min"),
                row.integer("zhi"), row.integer("yi"),  row.text("name")};
    }
    return soul;
}

SoulConfig* ConfigManager::getSoulConfig(std::string cacheKey) {
    return cached<SoulConfig>(cacheKey, "getSoulConfig");
}
