#pragma once
#include "config/Config.h"

// The chance in percent that an artefact's skill level rises, by its level and that of the material artefact.
class ShenQiSkillUpgradeConfig : public Config {
public:
    // -1 outside the table.
    int getRatio(int skillLevel, int materialLevel) const;

private:
    static const int _t[8][9];
};
