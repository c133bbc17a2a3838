#pragma once
#include <vector>

#include "UI/upgrade/UpgradePage.h"

class RowList;

// Ranks a trump up and melts others into it. To choose these, the page slides over the picker's place.
class UpgradeMeltDlg : public UpgradePage {
public:
    enum State { Picking, ChoosingMaterials };

    UpgradeMeltDlg(Dialog* dialog, UpgradeDelegate* delegate, int itemId, int pageState, Page* picker);
    void init() override;
    void onRepRecv(EventType type, IPair* result) override;

private:
    Node* addHalf(float x);
    void addTrump();
    void addProgress();
    void addButtons();
    void addMaterials();
    ItemCell* createTrumpCell(int itemId);
    ItemCell* createStackCell(const Bag::Cell& stack);

    void slideTo(State state);
    void onBtnMeltClick();
    void onBtnUpgradeClick();
    void onBtnMaterialClick(int itemId, Node* highlight);
    void onBtnMeltConfirmClick();

    const State state_;
    WeakPtr<Page> picker_;
    Node *left_ = nullptr, *right_ = nullptr;
    bool sliding_ = false;
    std::vector<int> chosen_;
};
