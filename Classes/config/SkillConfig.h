#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct SkillInfo {
    std::string name;
    // The name without its level, "剑诀" of "剑诀LV1"; empty for a name without one.
    std::string baseName;
    // Cooldown in rounds.
    int XXI = 0;
};

class SkillConfig : public Config {
public:
    SkillInfo getSkillInfo(int id);

private:
    TableReader file_{"config/skill.xml"};
    CachedTable<SkillInfo> skills_;
};
