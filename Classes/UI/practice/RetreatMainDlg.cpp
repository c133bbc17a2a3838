#include "UI/practice/RetreatMainDlg.h"

#include "UI/common/base/NotBuilt.h"

RetreatMainDlg* RetreatMainDlg::create(Node*) {
    return notBuilt("RetreatMainDlg");
}
