#include "UI/task/TaskOfficeDlg.h"

#include "UI/common/base/NotBuilt.h"

TaskOfficeDlg* TaskOfficeDlg::create(Node*, int) {
    return notBuilt("TaskOfficeDlg");
}
