#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// A tier that a soul reaches by its strength.
struct SoulStrengthConfigInfor {
    std::string title;
    std::string color;
    int power = 0;       // what it adds to the limit of spirit power
    float addition = 0;  // by which the soul's attributes are multiplied
    int need = 0;        // the strength from which it counts
};

class SoulStrengthConfig : public Config {
public:
    // The tier that the strength has reached, or the one after it when next is not 0.
    SoulStrengthConfigInfor getSoulStrengthConfigInforByNeed(int value, int next) const;

private:
    TableReader file_{"config/soulStrength.xml"};
};
