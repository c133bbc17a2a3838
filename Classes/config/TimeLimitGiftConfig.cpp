/*
 * Finds a gift by id and splits its bonus text into a map from the first number of each pair to
 * the second.
 */
#include "config/TimeLimitGiftConfig.h"

#include "config/ConfigManager.h"
#include "config/ListText.h"

TimeLimitGiftInfo TimeLimitGiftConfig::getTimeGiftInfoById(int id) const {
    Row row = file_.find("id", id);
    if (!row) return {};
    TimeLimitGiftInfo gift{id, row.text("script"), row.text("model"), {}};
    initInfoMap(row.text("bonus"), gift.bonus);
    return gift;
}

void TimeLimitGiftConfig::initInfoMap(std::string text, std::map<int, int>& bonus) {
    // A number that comes twice keeps its last value: "1001,2;1001,5" leaves 5 for 1001, not 7.
    for (const ListText::Entry& entry : ListText::entries(text, ";"))
        if (entry.parts == 2) bonus[ListText::integer(entry.key)] = ListText::integer(entry.value);
}

TimeLimitGiftConfig* ConfigManager::getTimeLimitGiftConfig(std::string cacheKey) {
    return cached<TimeLimitGiftConfig>(cacheKey, "getTimeLimitGiftConfig");
}
