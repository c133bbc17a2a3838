#pragma once
#include "UI/common/base/Page.h"
#include "logic/rules/SoulRules.h"

// What a fighter's soul is and gives.
class SoulInforPage : public Page {
public:
    static float getExtraSoulAttributeFromSoulSkill(int attribute, const std::list<SoulSkillData>& skills) {
        return SoulRules::skillBonus(attribute, skills);
    }
};
