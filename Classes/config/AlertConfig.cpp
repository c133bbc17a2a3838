/*
 * Looks up alerts by id through alerts_, with a function that builds the record from its row,
 * field by field in declared order.
 */
#include "config/AlertConfig.h"

#include "config/ConfigManager.h"

AlertInfo AlertConfig::GetAlertInfoById(int id) {
    return copyOr(alerts_.find(id, file_, "id", [](const Row& row) {
        return AlertInfo{row.integer("id"),   row.text("msg"),     row.integer("type"),
                         row.integer("btn1"), row.integer("btn2"), row.text("title")};
    }));
}

AlertConfig* ConfigManager::getAlertConfig(std::string cacheKey) {
    return cached<AlertConfig>(cacheKey, "getAlertConfig");
}
