/*
 * Reads a mind art either by its level id or by its skill. Both lookups share readCitta for the
 * plain columns, and only the one by level id goes on to the attribute values.
 */
#include "config/CittaConfig.h"

#include "config/ConfigManager.h"

namespace {
// In the order of qv::BASIC_ATTRIBUTE_TYPE, by which "nn", "oo" and "pp" are soul, aura and the highest aura.
constexpr const char* columns[22] = {"str",   "phy",   "agi",     "int",     "wil",     "nn",     "oo",   "pp",
                                     "phy_a", "mag_a", "phy_def", "mag_def", "hp",      "perst",  "move", "hit",
                                     "avo",   "cri",   "cri_h",   "pierce",  "counter", "mag_res"};

// Fills the record by position and leaves the values at 0 for the caller.
CittaInfo readCitta(const Row& row) {
    return {row.integer("levelId"),
            row.integer("class"),
            row.text("name"),
            row.integer("needp"),
            row.integer("needsoul"),
            row.integer("skillId"),
            {}};
}
}  // namespace

CittaInfo CittaConfig::getCittaInfoByLevelId(int levelId) const {
    Row row = file_.find("levelId", levelId);
    CittaInfo citta = readCitta(row);
    // The position in columns is the attribute's index, so values[12] comes from "hp". Moving a
    // name would give its number to another attribute.
    for (std::size_t i = 0; i < citta.values.size(); ++i) citta.values[i] = row.decimal(columns[i]);
    return citta;
}

CittaInfo CittaConfig::getCittaInfoBySkillId(int skillId) const {
    return readCitta(file_.find("skillId", skillId));
}

CittaConfig* ConfigManager::getCittaConfig(std::string cacheKey) {
    return cached<CittaConfig>(cacheKey, "getCittaConfig");
}
