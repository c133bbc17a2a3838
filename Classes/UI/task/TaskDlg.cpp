#include "UI/task/TaskDlg.h"

#include "UI/common/base/NotBuilt.h"

TaskDlg* TaskDlg::create(Node*) {
    return notBuilt("TaskDlg");
}
