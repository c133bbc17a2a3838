/*
 * Finds the row of a VIP level, with its bonus left as the raw text; without one, viplv and need
 * are 0.
 */
#include "config/VipActiveConfig.h"

#include "config/ConfigManager.h"

VipActive VipActiveConfig::getVipActiveByViplv(int viplv) const {
    Row row = file_.find("viplv", viplv);
    if (!row) return {};
    return {viplv, row.integer("need"), row.text("text"), row.text("bonus")};
}

VipActiveConfig* ConfigManager::getVipActiveConfig(std::string cacheKey) {
    return cached<VipActiveConfig>(cacheKey, "getVipActiveConfig");
}
