#include "UI/practice/PracticingDlg.h"

#include "UI/common/base/NotBuilt.h"

PracticingDlg* PracticingDlg::create(Node*) {
    return notBuilt("PracticingDlg");
}
