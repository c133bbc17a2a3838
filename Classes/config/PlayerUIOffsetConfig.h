#pragma once
#include "config/Config.h"
#include "config/TableReader.h"

// How far the name and the health bar of a battle figure are moved, in points.
struct PlayerUIOffsetInfo {
    int x = 0;
    int y = 0;
};

class PlayerUIOffsetConfig : public Config {
public:
    PlayerUIOffsetInfo getPlayerUIOffsetInfo(int modelId) const;

private:
    TableReader file_{"config/playerUIOffsetConfig.xml"};
};
