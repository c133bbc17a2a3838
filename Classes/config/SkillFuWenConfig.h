/*
 * Tells by set lookup whether a skill class takes runes.
 */
#pragma once
#include <set>

#include "config/Config.h"

class SkillFuWenConfig : public Config {
public:
    SkillFuWenConfig();
    bool isSkillCanEmbedFuWen(int skillClass) const;

private:
    std::set<int> classes_;
};
