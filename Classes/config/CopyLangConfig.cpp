/*
 * Finds a dungeon text by its number, searching the table on every call; an unknown number gives
 * empty text.
 */
#include "config/CopyLangConfig.h"

#include "config/ConfigManager.h"

CopyLangInfo CopyLangConfig::GetCopyLangInfoById(int id) const {
    Row row = file_.find("id", id);
    return {row.integer("id"), row.text("txt")};
}

CopyLangConfig* ConfigManager::getCopyLangConfig(std::string cacheKey) {
    return cached<CopyLangConfig>(cacheKey, "getCopyLangConfig");
}
