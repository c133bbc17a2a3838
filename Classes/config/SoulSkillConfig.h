/*
 * Describes one level of a soul skill and the table that finds it.
 */
#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// The lookup fills these fields by position, so their order matters.
struct SoulSkillConfigInfor {
    int id = 0;
    std::string title;
    int level = 0;
    int itemid = 0;   // what raises it
    float value = 0;  // what it adds
};

class SoulSkillConfig : public Config {
public:
    SoulSkillConfigInfor getSoulSkillConfigInforByIdAndLevel(int id, int level) const;

private:
    TableReader file_{"config/soulSkill.xml"};
};
