/*
 * Finds the row of an acupoint for one stage, which takes two columns and therefore a walk through
 * the table.
 */
#include "config/AcupointConfig.h"

#include "config/ConfigManager.h"

AcupointInfo AcupointConfig::getAcupointByIdAndClass(int id, unsigned char cls) const {
    AcupointInfo point;
    point.id = id;
    point.stage = cls;
    for (Row row : file_) {
        // The class is cut to a byte like the argument, so the two compare alike. The first row
        // that matches wins.
        if (row.integer("id") != id || std::uint8_t(row.integer("class")) != cls) continue;
        point.name = row.text("name");
        point.level = std::uint16_t(row.integer("level"));
        point.exp = row.integer("exp");
        point.maxsoul = std::uint16_t(row.integer("maxsoul"));
        point.maxexp = row.integer("maxexp");
        point.plus = row.integer("plus");
        break;
    }
    return point;
}

AcupointConfig* ConfigManager::getAcupointConfig(std::string cacheKey) {
    return cached<AcupointConfig>(cacheKey, "getAcupointConfig");
}
