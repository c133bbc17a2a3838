#pragma once

// The one that the tutorial has the player learn and equip. Gain arts are the mind arts that raise attributes and bring
// no skill.
constexpr int guidedGainArt = 41201;

// What the pages ask of the skill dialog. Each call but the last replaces the page that makes it.

class SkillAcupointPageDelegate {
public:
    virtual void onBtnSkillAcupointClick(int acupoint) = 0;

protected:
    ~SkillAcupointPageDelegate() = default;
};

class SkillDetailPageDelegate {
public:
    // The kind is one of SkillRules::CittaKind. Art 0 keeps the one that was chosen before.
    virtual void onBtnCittaSwitchClick(int kind, int cittaId) = 0;

protected:
    ~SkillDetailPageDelegate() = default;
};

class SkillCittaSwitchPageDelegate {
public:
    virtual void onBtnReturnClick() = 0;
    virtual void onBtnCittaChoose(int cittaId) = 0;
    virtual void onBtnCittaUpdateConfirm(int fighterId, int cittaId) = 0;

protected:
    ~SkillCittaSwitchPageDelegate() = default;
};
