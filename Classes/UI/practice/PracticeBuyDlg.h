#pragma once
#include "UI/common/base/Dialog.h"

class CountStepper;

// Sells speed-up talismans to a player who wants to use one and has none.
class PracticeBuyDlg : public Dialog {
public:
    static PracticeBuyDlg* create(Node* parent) { return built(new PracticeBuyDlg(parent)); }
    void init() override;

private:
    // On the practising dialog: over its parts, and touched before them.
    explicit PracticeBuyDlg(Node* parent)
        : Dialog(parent, Level{.z = Level::feature.z, .priority = Level::secondPopUp.priority}) {}
    void buy();

    CountStepper* count_ = nullptr;
};
