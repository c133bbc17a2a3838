#pragma once
#include "UI/common/base/Dialog.h"

// Hands out the daily tasks.
class TaskOfficeDlg : public Dialog {
public:
    // Offices: 0 the sect, 1 the yamen.
    static TaskOfficeDlg* create(Node* parent, int office);
};
