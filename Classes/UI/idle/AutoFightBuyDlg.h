/*
 * Declares the dialog that sells one kind of speed charm, opened through create.
 */
#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/idle/SpeedCharms.h"

class CountStepper;

// Buys up to ten charms of one kind.
class AutoFightBuyDlg : public Dialog {
public:
    static AutoFightBuyDlg* create(Node* parent, const SpeedCharm& charm) {
        return built(new AutoFightBuyDlg(parent, charm));
    }

private:
    AutoFightBuyDlg(Node* parent, const SpeedCharm& charm) : Dialog(parent, Level::feature), charm_(charm) {}
    void init() override;
    void buy();

    // A copy, so the dialog doesn't depend on how long the caller's charm lives.
    SpeedCharm charm_;
    CountStepper* count_ = nullptr;
};
