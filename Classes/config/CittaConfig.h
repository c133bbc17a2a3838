#pragma once
#include <array>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// Only scripts ask for this table, and its columns keep their names. The game takes its mind arts from CittaNewConfig.
struct CittaInfo {
    int levelId = 0;
    int cittaClass = 0;
    std::string name;
    int needp = 0;
    int needsoul = 0;
    int skillId = 0;
    std::array<float, 22> values{};  // by qv::BASIC_ATTRIBUTE_TYPE
};

class CittaConfig : public Config {
public:
    CittaInfo getCittaInfoByLevelId(int levelId) const;
    // That it leaves the values at 0 came with the game.
    CittaInfo getCittaInfoBySkillId(int skillId) const;

private:
    TableReader file_{"config/citta.xml"};
};
