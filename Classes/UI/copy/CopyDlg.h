#pragma once
#include "UI/common/base/Dialog.h"

// The entrance of a dungeon.
class CopyDlg : public Dialog {
public:
    static CopyDlg* create(Node* parent, int copyId);
};
