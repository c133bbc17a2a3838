#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

// Asks for a number from 1 to "maxCount", and answers with "count".
class SelectCountDlg : public Dialog {
public:
    static SelectCountDlg* create(Node* parent, Pair& limits, Callback answer);

private:
    explicit SelectCountDlg(Node* parent) : Dialog(parent, Level::popUp) {}
    void build(int highest, Callback answer);
};
