/*
 * Builds the market's page group from the table anew at each call, with its tabs keyed by their
 * ids. Fields that are not read here, such as a tab's type, keep their defaults.
 */
#include "config/LuaMarketDlgConfig.h"

#include "config/ConfigManager.h"

std::map<int, LuaPageTab> LuaMarketDlgConfig::getLuaMarketDlgInfo() const {
    constexpr int onlyGroup = 1;
    std::map<int, LuaPageTab> groups;
    for (Row row : file_) {
        LuaPageTab group;
        group.id = onlyGroup;
        group.icon = row.text("icon");
        for (Row child : row) {
            LuaPageInfo tab;
            tab.id = child.integer("id");
            tab.luaName = child.text("luaName");
            tab.moduleName = child.text("moduleName");
            tab.tabName = child.text("tabName");
            group.tabs[tab.id] = tab;
        }
        // Each row is written to the same key, so the last one replaces the others together with
        // their tabs. A table without rows gives an empty map.
        groups[onlyGroup] = group;
    }
    return groups;
}

LuaMarketDlgConfig* ConfigManager::getLuaMarketDlgConfig(std::string cacheKey) {
    return cached<LuaMarketDlgConfig>(cacheKey, "getLuaMarketDlgConfig");
}
