#include "UI/shenqi/ShenQiMainDlg.h"

#include "UI/common/base/NotBuilt.h"

ShenQiMainDlg* ShenQiMainDlg::create(Node*, int) {
    return notBuilt("ShenQiMainDlg");
}
