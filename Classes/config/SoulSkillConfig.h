#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct SoulSkillConfigInfor {
    int id = 0;
    std::string title;
    int level = 0;
    int itemid = 0;
    float value = 0;
};

class SoulSkillConfig : public Config {
public:
    SoulSkillConfigInfor getSoulSkillConfigInforByIdAndLevel(int id, int level) const;

private:
    TableReader file_{"config/soulSkill.xml"};
};
