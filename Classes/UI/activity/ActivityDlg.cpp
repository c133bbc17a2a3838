#include "UI/activity/ActivityDlg.h"

#include "UI/common/base/NotBuilt.h"

ActivityDlg* ActivityDlg::create(Node*, int) {
    return notBuilt("ActivityDlg");
}
