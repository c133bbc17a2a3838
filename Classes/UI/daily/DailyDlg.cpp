#include "UI/daily/DailyDlg.h"

#include "UI/common/base/NotBuilt.h"

DailyDlg* DailyDlg::create(Node*, int) {
    return notBuilt("DailyDlg");
}
