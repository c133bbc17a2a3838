#include "config/ActiveAwardConfig.h"

#include <algorithm>

#include "config/ConfigManager.h"
#include "config/ListText.h"

ActiveAwardInfo ActiveAwardConfig::GetActiveAwardInfoById(int id) const {
    Row row = file_.find("id", id);
    if (!row) return {};
    ActiveAwardInfo award;
    award.id = id;
    award.needScore = row.integer("needScore");
    // Both lists get this length, so a wrong one is held to bounds.
    award.num = std::clamp(row.integer("num"), 0, 255);
    award.item = ListText::lastPiece(row.text("item"));  // nothing reads this one and the next
    award.itemNum = ListText::lastPiece(row.text("itemNum"));
    award.itemList = ListText::numbers(row.text("item"), std::size_t(award.num));
    award.itemNumList = ListText::numbers(row.text("itemNum"), std::size_t(award.num));
    return award;
}

ActiveAwardConfig* ConfigManager::getActiveAwardConfig(std::string cacheKey) {
    return cached<ActiveAwardConfig>(cacheKey, "getActiveAwardConfig");
}
