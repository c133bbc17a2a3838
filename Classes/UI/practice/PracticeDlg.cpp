#include "UI/practice/PracticeDlg.h"

#include "UI/common/base/NotBuilt.h"

PracticeDlg* PracticeDlg::create(Node*) {
    return notBuilt("PracticeDlg");
}
