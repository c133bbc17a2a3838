#pragma once
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

// One step that a battle figure performs when an effect hits it: an operation of BattleRules.cpp, and its picture,
// model or name.
struct effectInfo {
    int doType = 0;
    int imageId = 0;
};

class BattleBuffConfig : public Config {
public:
    std::vector<effectInfo> getEffectInfoByEffectType1Index(int kind);

private:
    TableReader file_{"config/BattleBuffConfig.xml"};
    CachedTable<std::vector<effectInfo>> kinds_;
};
