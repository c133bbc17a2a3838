#pragma once
#include "UI/upgrade/UpgradePage.h"

// Rerolls the extra attributes of a piece, except the locked ones, and opens its empty slots.
class UpgradePurifyDlg : public UpgradePage {
public:
    using UpgradePage::UpgradePage;
    void init() override;
    void onRepRecv(EventType type, IPair* result) override;
    void onBtnItemChoose(int itemId) override;

private:
    void addAttributes();
    void createTalentIcon(int slot, const ExProp& attribute);
    void addEmptySlot(int slot);
    void addCharm(int itemId, const std::string& name, const std::string& hint, float x);
    // A trump has to be melted up first. If it is not, the player is told.
    bool isRipe() const;
    void onBtnLockTouch(int slot, Node* overlay);
    void onBtnEqPurify();
    void onBtnEqActivate();

    int attributeCount_ = 0;
};
