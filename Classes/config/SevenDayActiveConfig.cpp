/*
 * Looks up the text and the bonus of a day, searching the table anew at each call.
 */
#include "config/SevenDayActiveConfig.h"

#include "config/ConfigManager.h"

SevenDayActivity SevenDayActiveConfig::getSevenDayActivityByDay(int day) const {
    Row row = file_.find("day", day);
    return {row.integer("day"), row.text("text"), row.text("bonus")};
}

SevenDayActiveConfig* ConfigManager::getSevenDayActiveConfig(std::string cacheKey) {
    return cached<SevenDayActiveConfig>(cacheKey, "getSevenDayActiveConfig");
}
