/*
 * Reads all floors of the tower into a map when the table is made, with both item lists already
 * split into counts. Lookups then work on that map and hand out copies.
 */
#include "config/ClimbTowerConfig.h"

#include "config/ConfigManager.h"
#include "config/ListText.h"
#include "config/TableReader.h"

ClimbTowerConfig::ClimbTowerConfig() {
    init();
}

void ClimbTowerConfig::init() {
    for (Row row : TableReader("config/climbTower.xml")) {
        ClimbTowerInfo floor{row.integer("id"), row.integer("fighterID"), {}, {}};
        SetValueTpyesSub(row.text("item"), floor.item);
        SetValueTpyesSub(row.text("award"), floor.award);
        // Of two rows with the same id the later one stays, so getSize counts ids and not rows.
        floors_[floor.id] = floor;
    }
}

int ClimbTowerConfig::getSize() const {
    return int(floors_.size());
}

ClimbTowerInfo ClimbTowerConfig::getClimbTowerInfo(int id) const {
    auto known = floors_.find(id);
    return known == floors_.end() ? ClimbTowerInfo{-1, 0, {}, {}} : known->second;
}

void ClimbTowerConfig::SetValueTpyesSub(std::string text, std::map<int, int>& out) {
    // Entries are added to what out already holds, and a repeated item keeps its last count:
    // "1001,2|1001,5" leaves 5.
    for (const ListText::Entry& entry : ListText::entries(text, "|"))
        if (int item = ListText::integer(entry.key); item > 0) out[item] = ListText::integer(entry.value);
}

ClimbTowerConfig* ConfigManager::getClimbTowerConfig(std::string cacheKey) {
    return cached<ClimbTowerConfig>(cacheKey, "getClimbTowerConfig");
}
