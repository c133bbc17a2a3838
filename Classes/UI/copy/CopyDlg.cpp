#include "UI/copy/CopyDlg.h"

#include "UI/common/base/NotBuilt.h"

CopyDlg* CopyDlg::create(Node*, int) {
    return notBuilt("CopyDlg");
}
