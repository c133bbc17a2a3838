#pragma once
#include "UI/common/base/Dialog.h"

// The entrance of a dungeon: the picture of its last floor, and on that the details.
class CopyDlg : public Dialog {
public:
    // Takes the place of one that is open on that parent.
    static CopyDlg* create(Node* parent, int copyId);

private:
    explicit CopyDlg(Node* parent) : Dialog(parent, Level::dungeon) {}
};
