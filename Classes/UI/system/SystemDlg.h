#pragma once
#include "UI/common/base/Dialog.h"

class Page;

// The settings: switches, policies, account.
class SystemDlg : public Dialog {
public:
    static SystemDlg* create(Node* parent) {
        return built(new SystemDlg(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true));
    }
    void init() override;

private:
    using Dialog::Dialog;
    void showList();
    void showAccount();
    void showPage(Page* page);
    void onBtnFeedbackClick();

    Page* page_ = nullptr;
};

// The older list of settings. It came with the game, and no screen shows it.
Page* createSystemLockPage(Dialog* dialog);
