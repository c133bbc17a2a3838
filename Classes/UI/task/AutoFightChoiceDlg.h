#pragma once
#include "UI/common/base/Dialog.h"

// Chooses a charm that speeds up the idle fight.
class AutoFightChoiceDlg : public Dialog {
public:
    static AutoFightChoiceDlg* create(Node* parent);
};
