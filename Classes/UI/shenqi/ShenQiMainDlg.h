#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"

// The player's artefacts on the left, and on the right what can be done with the one he picks.
class ShenQiMainDlg : public Dialog, public TabListPageDelegate {
public:
    // With any other tab the right half is empty at first.
    enum Tab { Smelt = 1, Enhance, Seal, Exchange };
    static ShenQiMainDlg* create(Node* parent, int tab);

    void onTabListPageChanged(int key) override;

private:
    explicit ShenQiMainDlg(Node* parent) : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true) {}
    Page* createPage(int tab);

    Page* page_ = nullptr;
};
