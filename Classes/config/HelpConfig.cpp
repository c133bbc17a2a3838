/*
 * Gathers a topic's pages by scanning the table at each call. A match gets the map's size so far
 * plus 1 as its key, so file order gives 1, 2, 3, and an unknown topic gives an empty map.
 */
#include "config/HelpConfig.h"

#include "config/ConfigManager.h"

std::map<int, HelpInfo> HelpConfig::getHelpInfo(int id) const {
    std::map<int, HelpInfo> pages;
    for (Row row : file_)
        if (row.integer("id") == id) pages[int(pages.size()) + 1] = {id, row.text("title"), row.text("text")};
    return pages;
}

HelpConfig* ConfigManager::getHelpConfig(std::string cacheKey) {
    return cached<HelpConfig>(cacheKey, "getHelpConfig");
}
