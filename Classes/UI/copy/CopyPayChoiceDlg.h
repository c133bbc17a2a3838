#pragma once
#include "UI/common/base/Dialog.h"

// Silver or gold for the automatic run through a dungeon.
class CopyPayChoiceDlg : public Dialog {
public:
    static CopyPayChoiceDlg* create(Node* parent, int silver, int gold);
};
