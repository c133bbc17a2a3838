#pragma once
#include <set>

#include "config/Config.h"

class SkillFuWenConfig : public Config {
public:
    SkillFuWenConfig();
    bool isSkillCanEmbedFuWen(int id) const;

private:
    std::set<int> families_;
};
