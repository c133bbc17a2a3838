#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"

// Chooses what to put on the market, a tab for each kind of thing.
class TradeSellDlg : public Dialog, public TabListPageDelegate {
public:
    static TradeSellDlg* create(Node* parent) { return built(new TradeSellDlg(parent)); }
    void init() override;
    void onTabListPageChanged(int key) override;

private:
    explicit TradeSellDlg(Node* parent) : Dialog(parent, Level::secondPopUp) {}

    Page* page_ = nullptr;
};
