#include "UI/copy/FormationDlg.h"

#include "UI/common/base/NotBuilt.h"

FormationDlg* FormationDlg::create(Node*) {
    return notBuilt("FormationDlg");
}
