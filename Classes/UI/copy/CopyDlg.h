#pragma once
#include "UI/common/base/Dialog.h"

// The entrance of a dungeon: the picture of its last floor, and on that the details.
class CopyDlg : public Dialog {
public:
    // Takes the place of one that is open on that parent.
    static CopyDlg* create(Node* parent, int copyId);

private:
    // The dungeon's windows and those of the team stand over each other: -150, -151, -152.
    explicit CopyDlg(Node* parent) : Dialog(parent, Level{.z = 100, .priority = -150}) {}
};
