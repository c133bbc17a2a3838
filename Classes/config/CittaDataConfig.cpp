/*
 * Looks up what the levels of a mind art share.
 */
#include "config/CittaDataConfig.h"

#include "config/ConfigManager.h"

CittaDataInfor CittaDataConfig::getCittaDataInforById(int cittaClass) const {
    Row row = file_.find("id", cittaClass);
    // Returned early, so that a class without a row is told by -1 and not by empty columns.
    if (!row) return {-1, "", -1, "", -1, -1};
    return {cittaClass,           row.text("name"),      row.integer("rateInfo"),
            row.text("moreInfo"), row.integer("degree"), row.integer("maxlevel")};
}

CittaDataConfig* ConfigManager::getCittaDataConfig(std::string cacheKey) {
    return cached<CittaDataConfig>(cacheKey, "getCittaDataConfig");
}
