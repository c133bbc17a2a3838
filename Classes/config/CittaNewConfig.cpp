/*
 * Looks up a mind art by its own id or by its effect, with one reader for both, so a miss looks
 * the same either way.
 */
#include "config/CittaNewConfig.h"

#include "config/ConfigManager.h"

namespace {
CittaNewInfor readCitta(const Row& row) {
    // A miss leaves fighterID at 0, so check id before reading it as open to any fighter.
    if (!row) return {-1, -1, "", -1, -1, -1, 0};
    return {row.integer("id"),   row.integer("level"),  row.text("name"),        row.integer("pexp"),
            row.integer("cost"), row.integer("effect"), row.integer("fighterID")};
}
}  // namespace

CittaNewInfor CittaNewConfig::getCittaNewInforById(int id) const {
    return readCitta(file_.find("id", id));
}

CittaNewInfor CittaNewConfig::getCittaNewInforByEffect(int effect) const {
    return readCitta(file_.find("effect", effect));
}

CittaNewConfig* ConfigManager::getCittaNewConfig(std::string cacheKey) {
    return cached<CittaNewConfig>(cacheKey, "getCittaNewConfig");
}
