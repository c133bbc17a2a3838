#pragma once

class Pair;

// A choice goes from the picker to the page and from there to the dialog, which builds both anew. So whoever reports
// one has left the stage when the call returns.

class UpgradeItemPageDelegate {
public:
    virtual ~UpgradeItemPageDelegate() = default;
    virtual void onBtnFighterChoose(int fighterId) = 0;
    virtual void onBtnItemChoose(int itemId) = 0;
};

// Pages that move something from one piece to another add "itemId1" and "itemId2" to everything. They stay while the
// picker is built anew.
class UpgradeDelegate {
public:
    virtual ~UpgradeDelegate() = default;
    virtual void onBtnNameChoose(Pair& choice) = 0;  // "fighterId"
    virtual void onBtnItemChoose(Pair& choice) = 0;  // "itemId"
    virtual void onBtnStatePage(Pair& choice) = 0;   // "pageState", an UpgradeMeltDlg::State, and "itemId"
    virtual void onBtnItemDeselect(Pair& choice) = 0;
};
