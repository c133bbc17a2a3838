#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// What a soul of one class gains per level in strength, endurance, agility, intellect and will.
struct SoulConfigAttribute {
    int li = 0;
    int nai = 0;
    int min = 0;
    int zhi = 0;
    int yi = 0;
    std::string name;
};

class SoulConfig : public Config {
public:
    // The cultivation that the next level costs.
    int getLevelupValueByLevel(int level) const;
    SoulConfigAttribute getSoulConfigAttributeByClass(int soulClass) const;

private:
    TableReader file_{"config/SoulConfig.xml"};
};
