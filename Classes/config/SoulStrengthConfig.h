#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct SoulStrengthConfigInfor {
    std::string title;
    std::string color;
    int power = 0;
    float addition = 0;
    int need = 0;
};

class SoulStrengthConfig : public Config {
public:
    // The tier that the strength has reached, or the one after it when next is not 0.
    SoulStrengthConfigInfor getSoulStrengthConfigInforByNeed(int value, int next) const;

private:
    TableReader file_{"config/soulStrength.xml"};
};
