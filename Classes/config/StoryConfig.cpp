/*
 * Turns the children of a story's row into numbered lines.
 */
#include "config/StoryConfig.h"

#include "config/ConfigManager.h"

std::map<int, StoryInfo> StoryConfig::getStoryTexts(int id) const {
    std::map<int, StoryInfo> lines;
    // The size is taken before the entry is added, so the keys run 1, 2, 3 in file order.
    for (Row line : file_.find("id", id)) lines[int(lines.size()) + 1] = {line.text("name"), line.text("content")};
    return lines;
}

StoryConfig* ConfigManager::getStoryConfig(std::string cacheKey) {
    return cached<StoryConfig>(cacheKey, "getStoryConfig");
}
