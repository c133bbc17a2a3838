#include "UI/pack/DanDingMainDlg.h"

#include "UI/common/base/NotBuilt.h"

DanDingMainDlg* DanDingMainDlg::create(Node*) {
    return notBuilt("DanDingMainDlg");
}
