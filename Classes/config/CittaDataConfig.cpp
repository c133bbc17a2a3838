#include "config/CittaDataConfig.h"

#include "config/ConfigManager.h"

CittaDataInfor CittaDataConfig::getCittaDataInforById(int id) const {
    Row row = file_.find("id", id);
    if (!row) return {-1, "", -1, "", -1, -1};
    return {id,
            row.text("name"),
            row.integer("rateInfo"),
            row.text("moreInfo"),
            row.integer("degree"),
            row.integer("maxlevel")};
}

CittaDataConfig* ConfigManager::getCittaDataConfig(std::string cacheKey) {
    return cached<CittaDataConfig>(cacheKey, "getCittaDataConfig");
}
