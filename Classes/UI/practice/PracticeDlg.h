#pragma once
#include "UI/common/base/Dialog.h"

// The map of the practice sites.
class PracticeDlg : public Dialog {
public:
    static PracticeDlg* create(Node* parent);
};
