#pragma once
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

// What all levels of one skill share.
struct SkillDataInfo {
    int id = 0;
    int type1 = 0;
    std::vector<std::string> specialbuff;
    std::string name;
    std::string rateInfo;
    std::string mainInfo;
    std::string moreInfo;
    std::string exclusiveInfo;

    bool isPeerless() const { return type1 == 2; }
};

class SkillDataConfig : public Config {
public:
    // The family of the skill; id 0 and type1 -1 without one.
    SkillDataInfo getSkillDataInfoBySkillId(int skillId) const;

private:
    TableReader file_{"config/skillData.xml"};
};
