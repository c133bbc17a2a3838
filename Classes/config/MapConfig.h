#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "config/Config.h"

// Positions are in percent of the map.
struct CityInfo {
    float x = 0;
    float y = 0;
    std::string name;
};

struct BuildingInfo {
    enum Type { ClanHall = 1, FormationMap, Dungeon, Port = 8, People };

    std::string name;
    int type = 0;
    int city = 0;
    float x = 0;
    float y = 0;
    std::uint8_t copyID = 0;  // the dungeon or formation map that is entered here
    int toBuildId = 0;        // where a port leads
    std::string image;
};

// Buildings that the game knows by their number.
namespace buildings {
constexpr int campGround = 1552, clanHall = 1811;
}

class MapConfig : public Config {
public:
    MapConfig();

    CityInfo getCityInfo(int cityId) const;
    std::vector<int> getCityIDs() const;

    BuildingInfo getBuildingInfo(int buildingId) const;
    std::vector<int> getBuildingIDs(int cityId) const;
    // -1 for an unknown building.
    int getCityIDByBuildingID(int buildingId) const;
    int getRandBuildingID() const;

    // A city is left through its ports. All answer 0 for a city without one.
    int getPortByCityID(int cityId) const;
    int getPortByDest(int cityId, int dest) const;  // the destination itself if it is a port
    int getPortByPath(int cityId, int dest) const;  // the one that leads there, or at least into its city

private:
    void initCityList();
    void initBuildingList();

    std::map<int, CityInfo> cities_;
    std::map<int, BuildingInfo> buildings_;
};
