/*
 * Looks up a task by its id in the table; the braces fill ActiveTaskInfo by position, in its field
 * order.
 */
#include "config/ActiveTaskConfig.h"

#include "config/ConfigManager.h"

ActiveTaskInfo ActiveTaskConfig::GetActiveTaskInfoById(int id) const {
    Row row = file_.find("id", id);
    return {row.integer("id"), row.text("name"), row.integer("activeScore"), row.text("tips")};
}

ActiveTaskConfig* ConfigManager::getActiveTaskConfig(std::string cacheKey) {
    return cached<ActiveTaskConfig>(cacheKey, "getActiveTaskConfig");
}
