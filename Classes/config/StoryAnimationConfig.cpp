/*
 * Copies the scenes into a list at construction for callers that walk them all, while the lookup
 * by id goes back to the file.
 */
#include "config/StoryAnimationConfig.h"

#include "config/ConfigManager.h"

namespace {
StoryAnimationInfo readScene(const Row& row) {
    return {row.integer("id"), row.text("oldtarge"), row.integer("taskId"), row.integer("playCondition"),
            row.text("script")};
}
}  // namespace

StoryAnimationConfig::StoryAnimationConfig() {
    // A missing id reads as 0, so such rows stay out of the list.
    for (Row row : file_)
        if (row.integer("id") != 0) scenes_.push_back(readScene(row));
}

StoryAnimationInfo StoryAnimationConfig::GetStoryInfoById(int id) const {
    return readScene(file_.find("id", id));
}

StoryAnimationConfig* ConfigManager::getStoryAnimationConfig(std::string cacheKey) {
    return cached<StoryAnimationConfig>(cacheKey, "getStoryAnimationConfig");
}
