#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"
#include "logic/Bag.h"

class CountStepper;

// Asks how many of a cell's crystals are to be melted, and answers with "itemId", "binding" and "num".
class UpgradeMeltSelectDlg : public Dialog {
public:
    static UpgradeMeltSelectDlg* create(Node* parent, const Bag::Cell& cell, Callback answer) {
        return built(new UpgradeMeltSelectDlg(parent, cell, std::move(answer)));
    }
    void init() override;

private:
    UpgradeMeltSelectDlg(Node* parent, const Bag::Cell& cell, Callback answer);
    void onBtnMeltConfirmClick();

    Bag::Cell cell_;
    Callback answer_;
    CountStepper* count_ = nullptr;
};
