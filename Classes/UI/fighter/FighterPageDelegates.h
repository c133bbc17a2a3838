#pragma once

// How the pages of the fighter dialog ask it for another page of the same tab.

struct FighterAttributePageDelegate {
    virtual ~FighterAttributePageDelegate() = default;
    virtual void onFighterAttributePageShowPills() = 0;
};

struct FighterPillsPageDelegate {
    virtual ~FighterPillsPageDelegate() = default;
    virtual void onFighterPillsPageShowAttribute() = 0;
};

struct SoulInforPageDelegate {
    virtual ~SoulInforPageDelegate() = default;
    virtual void onBtnSoulEnhancePageOpen() = 0;
    virtual void onBtnSoulSkillPageOpen(int row) = 0;
};

struct SoulSkillPageDelegate {
    virtual ~SoulSkillPageDelegate() = default;
    virtual void onBtnSoulSkillPageReturnClick() = 0;
};

struct SoulEnhancePageDelegate {
    virtual ~SoulEnhancePageDelegate() = default;
    virtual void onBtnSoulEnhancePageReturnClick() = 0;
};
