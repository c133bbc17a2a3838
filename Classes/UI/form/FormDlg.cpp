#include "UI/form/FormDlg.h"

#include "UI/common/base/NotBuilt.h"

FormDlg* FormDlg::create(Node*, bool) {
    return notBuilt("FormDlg");
}
