#pragma once
#include "UI/common/base/Dialog.h"

class CountStepper;

// Sells speed-up talismans to a player who wants to use one and has none.
class PracticeBuyDlg : public Dialog {
public:
    static PracticeBuyDlg* create(Node* parent) { return built(new PracticeBuyDlg(parent)); }
    void init() override;

private:
    explicit PracticeBuyDlg(Node* parent) : Dialog(parent, Level{.z = 98, .priority = -133}) {}
    void buy();

    CountStepper* count_ = nullptr;
};
