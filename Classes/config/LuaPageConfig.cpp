/*
 * Reads the groups of script-filled tabs and writes them into the map that
 * ModelAccess::luaPageTabs hands out, keeping no copy here. While that hook is unset or gives
 * null, a refresh does nothing.
 */
#include "config/LuaPageConfig.h"

#include "config/ConfigManager.h"
#include "config/ListText.h"
#include "config/ModelAccess.h"

void LuaPageConfig::refreshLuaPageTabs() const {
    auto* groups = ModelAccess::luaPageTabs ? ModelAccess::luaPageTabs() : nullptr;
    if (!groups) return;
    for (Row row : file_) {
        // Each group is built from scratch and then replaces the one with its id, so tabs that the
        // file no longer has disappear with it.
        LuaPageTab group;
        group.id = row.integer("id");
        group.type = row.integer("type");
        group.btnNum = row.integer("btnNum");
        group.icon = row.text("icon");
        group.x = row.integer("x");
        group.y = row.integer("y");
        for (Row child : row) {
            LuaPageInfo tab;
            tab.id = child.integer("id");
            tab.type = child.integer("type");
            tab.tabName = child.text("tabName");
            tab.luaName = child.text("luaName");
            tab.moduleName = child.text("moduleName");
            SetValueTpyesSub(child.text("valueTypes"), tab.valueTypes);
            group.tabs[tab.id] = tab;
        }
        (*groups)[group.id] = group;
    }
}

void LuaPageConfig::SetValueTpyesSub(std::string text, std::map<std::string, std::string>& out) {
    // Splitting an empty text would still give one entry and so put an empty key into the map.
    if (text.empty()) return;
    // Keys already in the map are overwritten and the others stay. Entries without a comma share
    // the empty key, so the last of them wins.
    for (const ListText::Entry& entry : ListText::entries(text, "|")) out[entry.key] = entry.value;
}

LuaPageConfig* ConfigManager::getLuaPageConfig(std::string cacheKey) {
    return cached<LuaPageConfig>(cacheKey, "getLuaPageConfig");
}
