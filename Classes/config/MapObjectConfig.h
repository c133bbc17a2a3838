#pragma once
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

// Somebody who stands on the map.
struct MapObjectInfo {
    enum Type { Monster = 2, Person = 4, Boss = 6 };

    int id = 0;
    std::string name;
    int location = 0;  // the building where it stands
    int type = 0;
    int espType = 0;  // the service that a person offers
    std::string actiontype;
    int level = 0;
};

class MapObjectConfig : public Config {
public:
    MapObjectInfo GetMapObjectInfoById(int id) const;
    // Valid as long as the table.
    const std::vector<MapObjectInfo>& GetMapObjectInfoByBuildID(int location);

private:
    TableReader file_{"config/mapobject.xml"};
    CachedTable<std::vector<MapObjectInfo>> byBuilding_;
};
