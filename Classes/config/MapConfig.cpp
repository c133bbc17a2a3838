/*
 * Holds the cities and buildings and answers which building lies in which city and which port
 * leads to a destination. The constructor loads both tables, and later calls just read the two
 * maps. These are ordered by id, so a search that stops at its first match finds the lowest id. A
 * missing port or random building is reported as 0, but the city of an unknown building as -1.
 */
#include "config/MapConfig.h"

#include <cstdlib>

#include "config/ConfigManager.h"
#include "config/TableReader.h"
#include "time/WallClock.h"

MapConfig::MapConfig() {
    initCityList();
    initBuildingList();
}

void MapConfig::initCityList() {
    for (Row row : TableReader("config/city.xml"))
        cities_[row.integer("id")] = {row.decimal("x"), row.decimal("y"), row.text("name")};
}

void MapConfig::initBuildingList() {
    for (Row row : TableReader("config/building.xml")) {
        BuildingInfo building;
        building.name = row.text("name");
        building.type = row.integer("type");
        building.city = row.integer("city");
        building.x = row.decimal("x");
        building.y = row.decimal("y");
        // Just 0 to 255 survive the cast to one byte.
        building.copyID = std::uint8_t(row.integer("copyID"));
        building.toBuildId = row.integer("toBuildId");
        building.image = row.text("image");
        buildings_[row.integer("id")] = building;
    }
}

CityInfo MapConfig::getCityInfo(int cityId) const {
    auto known = cities_.find(cityId);
    return known == cities_.end() ? CityInfo() : known->second;
}

std::vector<int> MapConfig::getCityIDs() const {
    std::vector<int> ids;
    for (auto& [id, city] : cities_) ids.push_back(id);
    return ids;
}

BuildingInfo MapConfig::getBuildingInfo(int buildingId) const {
    auto known = buildings_.find(buildingId);
    return known == buildings_.end() ? BuildingInfo() : known->second;
}

std::vector<int> MapConfig::getBuildingIDs(int cityId) const {
    std::vector<int> ids;
    for (auto& [id, building] : buildings_)
        if (building.city == cityId) ids.push_back(id);
    return ids;
}

int MapConfig::getCityIDByBuildingID(int buildingId) const {
    auto known = buildings_.find(buildingId);
    return known == buildings_.end() ? -1 : known->second.city;
}

int MapConfig::getRandBuildingID() const {
    std::vector<int> ids;
    for (auto& [id, building] : buildings_)
        if (building.type != BuildingInfo::Port) ids.push_back(id);
    // This must come before the remainder below, since dividing by a size of 0 is undefined.
    if (ids.empty()) return 0;
    // The generator is seeded before each pick, so calls that get the same number of seconds
    // choose the same building. It also restarts the sequence for other users of std::rand.
    std::srand(unsigned(wallClock::seconds()));
    return ids[std::size_t(std::rand()) % ids.size()];
}

int MapConfig::getPortByCityID(int cityId) const {
    for (auto& [id, building] : buildings_)
        if (building.type == BuildingInfo::Port && building.city == cityId) return id;
    return 0;
}

int MapConfig::getPortByDest(int cityId, int dest) const {
    // A destination that is a port is its own answer, whatever city it lies in.
    return getBuildingInfo(dest).type == BuildingInfo::Port ? dest : getPortByCityID(cityId);
}

int MapConfig::getPortByPath(int cityId, int dest) const {
    // 0 in sameCity means that no port to the destination's city has been seen yet.
    int destCity = getBuildingInfo(dest).city, sameCity = 0;
    for (auto& [id, building] : buildings_) {
        if (building.type != BuildingInfo::Port || building.city != cityId) continue;
        // An exact link wins even after a port to the right city was noted. Say port 10 leads to
        // building 20 and port 11 to building 21, both in city 2: for 21 the loop notes 10 but
        // returns 11, and for 22 in the same city it ends with 10.
        if (building.toBuildId == dest) return id;
        if (!sameCity && getBuildingInfo(building.toBuildId).city == destCity) sameCity = id;
    }
    // If no port leads to that city, the lowest port of the starting city is the last resort, or 0
    // if it has none.
    return sameCity ? sameCity : getPortByCityID(cityId);
}

MapConfig* ConfigManager::getMapConfig(std::string cacheKey) {
    return cached<MapConfig>(cacheKey, "getMapConfig");
}
