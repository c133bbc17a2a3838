/*
 * Holds the one manager and the map of tables behind its getters. Tables that leave the map are
 * autoreleased rather than deleted.
 */
#include "config/ConfigManager.h"

ConfigManager* ConfigManager::sharedConfigManager() {
    static ConfigManager* shared = new ConfigManager;
    return shared;
}

void ConfigManager::init() {
    std::map<std::string, Config*> dropped;
    // The map is emptied first, so a lookup from here on makes a new table.
    dropped.swap(tables_);
    for (auto& [key, table] : dropped)
        if (table) table->autorelease();
}

Config* ConfigManager::getObject(const std::string& key) const {
    auto known = tables_.find(key);
    return known == tables_.end() ? nullptr : known->second;
}

Config* ConfigManager::createObj(const std::string& key, Config* table) {
    Config*& place = tables_[key];
    if (place) place->autorelease();
    return place = table;
}
