/*
 * Loads all seal materials in the constructor and answers lookups from memory, so the table is
 * read only once for each object.
 */
#include "config/ShenQiEmConfig.h"

#include "config/ConfigManager.h"
#include "config/TableReader.h"

ShenQiEmConfig::ShenQiEmConfig() {
    for (Row row : TableReader("config/shenqi_em.xml")) {
        ShenQiEm material;
        material.goodId = row.integer("goodId");
        material.extra_type1 = row.integer("extra_type1");
        material.extra_type2 = row.integer("extra_type2");
        material.extra_type3 = row.integer("extra_type3");
        material.extra_value1 = row.integer("extra_value1");
        material.extra_value2 = row.integer("extra_value2");
        material.extra_value3 = row.integer("extra_value3");
        // emplace keeps the first entry, so a later row with the same goodId is ignored.
        materials_.emplace(material.goodId, material);
    }
}

const ShenQiEm* ShenQiEmConfig::getInfoByID(int goodId) const {
    auto known = materials_.find(goodId);
    // The address stays valid because nothing changes materials_ after the constructor.
    return known == materials_.end() ? nullptr : &known->second;
}

ShenQiEmConfig* ConfigManager::getShenQiEmConfig(std::string cacheKey) {
    return cached<ShenQiEmConfig>(cacheKey, "getShenQiEmConfig");
}
