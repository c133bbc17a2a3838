#pragma once
#include "config/Config.h"
#include "config/TableReader.h"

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
