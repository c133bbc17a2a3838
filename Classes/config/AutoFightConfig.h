#pragma once
#include "config/Config.h"
#include "config/TableReader.h"

class AutoFightConfig : public Config {
public:
    // The monster that the idle fight sends a player of this level to.
    int GetAutoFightID(int level) const;

private:
    TableReader file_{"config/autoFight.xml"};
};
