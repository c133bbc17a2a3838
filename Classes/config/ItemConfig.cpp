/*
 * Answers questions about items: their data by id or name, the limits on wearing special gear, and
 * the fighter an artefact is bound to. The constructor loads the wearing limits, while item rows
 * are read on demand and kept. A search by name tries the kept items first and then an index of
 * names, which is built when it is first needed. Stored and searched names go through the same
 * encoding, without which they would not compare equal.
 */
#include "config/ItemConfig.h"

#include "config/ConfigManager.h"
#include "core/Lang.h"

namespace {
// What stands for an item that does not exist. That its type is 0 by id and -1 by name came with the game.
ItemInfo noItem(int type) {
    ItemInfo item;
    item.type = type;
    item.career = item.level = item.vlevel = item.price = item.color = item.pile = item.binding = item.energy = -1;
    item.trumpExp = item.propId = item.useable = -1;
    return item;
}

std::string shown(const std::string& text) {
    return Lang::sharedLang()->encode(text);
}

ItemInfo readItem(const Row& row) {
    ItemInfo item;
    item.id = row.integer("id");
    item.name = shown(row.text("name"));
    item.type = row.integer("type");
    item.career = row.integer("career");
    item.level = row.integer("level");
    item.vlevel = row.integer("vlevel");
    item.price = row.integer("price");
    item.color = row.integer("color");
    item.pile = row.integer("pile");
    item.binding = row.integer("binding");
    item.energy = row.integer("energy");
    item.trumpExp = row.integer("trumpExp");
    item.propId = row.integer("propId");
    item.useable = row.integer("useable");
    item.tips = shown(row.text("tips"));
    item.imageId = row.text("imageId");
    return item;
}
}  // namespace

ItemConfig::ItemConfig() {
    for (Row row : TableReader("config/onlyEq.xml")) single_.insert(row.integer("id"));
    // Maps an item to its group; a later row for the same id replaces the group.
    for (Row row : TableReader("config/onlyEq2.xml")) groups_[row.integer("id")] = row.integer("group");
}

ItemInfo ItemConfig::getItemInfo(int id) {
    return copyOr(items_.find(id, file_, "id", readItem), noItem(0));
}

ItemInfo ItemConfig::getItemInfoByName(std::string name) {
    // The player who names it may have simplified characters.
    name = shown(name);
    for (auto& [id, item] : items_.all())
        if (item.name == name) return item;
    // Chat lines with item links are rebuilt all the time, so the other names are read once.
    if (idsByName_.empty()) {
        std::set<int> seen;
        for (Row row : file_) {
            int id = row.integer("id");
            // The first row of an id decides its name, and the first id with a name keeps it. The
            // rows 5 "A", 5 "B", 6 "A" leave just "A" with id 5.
            if (seen.insert(id).second) idsByName_.emplace(shown(row.text("name")), id);
        }
    }
    auto known = idsByName_.find(name);
    // Fetching the item by id also keeps it, so the next search for this name ends in the loop
    // above.
    return known == idsByName_.end() ? noItem(-1) : getItemInfo(known->second);
}

bool ItemConfig::isOnlyEq(int id) const {
    return single_.count(id);
}

bool ItemConfig::isOnlyEq2(int id) const {
    return groups_.count(id);
}

bool ItemConfig::onlyEq2GroupSame(int a, int b) const {
    auto first = groups_.find(a), second = groups_.find(b);
    // An item without a group matches nothing, not even itself. The end checks must come before
    // the groups are read.
    return first != groups_.end() && second != groups_.end() && first->second == second->second;
}

int ItemConfig::getShenQiRestrictSanXianId(int itemId) {
    constexpr int artefact = 12;
    // An unknown item has type 0, so it leaves here with -1 too.
    if (getItemInfo(itemId).type != artefact) return -1;
    Row row = owners_.find("shenqi_id", itemId);
    return row ? row.integer("SanXianId") : -1;
}

ItemConfig* ConfigManager::getItemConfig(std::string cacheKey) {
    return cached<ItemConfig>(cacheKey, "getItemConfig");
}
