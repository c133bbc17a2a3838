#include "config/LuaMarketDlgConfig.h"

#include "config/ConfigManager.h"

std::map<int, LuaPageTab> LuaMarketDlgConfig::getLuaMarketDlgInfo() const {
    std::map<int, LuaPageTab> groups;
    for (Row row : file_) {
        LuaPageTab group;
        group.id = 1;
        group.icon = row.text("icon");
        for (Row child : row) {
            LuaPageInfo tab;
            tab.id = child.integer("id");
            tab.luaName = child.text("luaName");
            tab.moduleName = child.text("moduleName");
            tab.tabName = child.text("tabName");
            group.tabs[tab.id] = tab;
        }
        groups[1] = group;
    }
    return groups;
}

LuaMarketDlgConfig* ConfigManager::getLuaMarketDlgConfig(std::string cacheKey) {
    return cached<LuaMarketDlgConfig>(cacheKey, "getLuaMarketDlgConfig");
}
