/*
 * Reads the objects that stand on the map, one by id or all of a building. The lookup by id
 * searches the table at each call; the list of a building is collected once and kept in
 * byBuilding_.
 */
#include "config/MapObjectConfig.h"

#include "config/ConfigManager.h"

namespace {
MapObjectInfo readObject(const Row& row) {
    // The values follow the order of the fields in MapObjectInfo, so both must change together.
    return {row.integer("id"),      row.text("name"),       row.integer("location"), row.integer("type"),
            row.integer("espType"), row.text("actiontype"), row.integer("level")};
}
}  // namespace

MapObjectInfo MapObjectConfig::GetMapObjectInfoById(int id) const {
    return readObject(file_.find("id", id));
}

const std::vector<MapObjectInfo>& MapObjectConfig::GetMapObjectInfoByBuildID(int location) {
    if (auto* known = byBuilding_.find(location)) return *known;
    std::vector<MapObjectInfo> objects;
    for (Row row : file_)
        if (row.integer("location") == location) objects.push_back(readObject(row));
    // An empty list is stored as well.
    return byBuilding_.store(location, objects);
}

MapObjectConfig* ConfigManager::getMapObjectConfig(std::string cacheKey) {
    return cached<MapObjectConfig>(cacheKey, "getMapObjectConfig");
}
