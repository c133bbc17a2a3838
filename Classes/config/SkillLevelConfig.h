#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct SkillLevelInfo {
    int level = 0;     // the full skill id
    int apradio = 0;   // nothing reads it
    int duration = 0;  // likewise
    int cool = 0;      // rounds until it can be used again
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
