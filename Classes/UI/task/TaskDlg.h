#pragma once
#include "UI/common/base/Dialog.h"

// The list of tasks.
class TaskDlg : public Dialog {
public:
    static TaskDlg* create(Node* parent);
};
