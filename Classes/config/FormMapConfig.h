#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

// A place on the map with its monster.
struct FormFlagInfo {
    int id = 0;
    int spot = 0;
    std::string pos;
    std::vector<float> posValues;  // at least x and y
    float scale = 0;
    std::uint8_t count = 0;  // nothing reads it
    std::string imgName;
    int npcID = 0;
};

struct FormMapInfo {
    std::uint8_t id = 0;
    std::string name;
    int autocost = 0;  // of an auto run
    int enterlevel = 0;
    int buildId = 0;    // where it is entered; only in the list
    std::string goods;  // the ids of the items that may drop
    std::vector<float> goodsValues;
    std::map<int, FormFlagInfo> flags;  // keyed by spot
};

// The server names a formation map with one byte: there are none but 0 to 255.
class FormMapConfig : public Config {
public:
    FormMapInfo GetFormMapInfById(int id);
    // Fills id, enterlevel and buildId only.
    std::map<int, FormMapInfo> GetFormMapInfoList() const;

    static void SetGoodsSub(std::string text, std::vector<float>& numbers);

private:
    TableReader file_{"config/formMap.xml"};
    CachedTable<FormMapInfo> maps_;
};
