#include "UI/campwar/CTWarDlg.h"

#include "UI/common/base/NotBuilt.h"

CTWarDlg* CTWarDlg::create(Node*) {
    return notBuilt("CTWarDlg");
}
