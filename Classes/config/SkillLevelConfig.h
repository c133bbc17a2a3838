#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct SkillLevelInfo {
    int level = 0;  // the full skill id
    int apradio = 0;
    int duration = 0;
    int cool = 0;
    // The numbers for the texts of SkillDataConfig: "120,3" are {0} and {1}.
    std::string rate;
    std::string main;
    std::string more;
};

class SkillLevelConfig : public Config {
public:
    SkillLevelInfo getSkillLevelInfoBySkillId(int skillId) const;

private:
    TableReader file_{"config/skillLevel.xml"};
};
