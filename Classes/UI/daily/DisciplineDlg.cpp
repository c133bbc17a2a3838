#include "UI/daily/DisciplineDlg.h"

#include "UI/common/base/NotBuilt.h"

DisciplineDlg* DisciplineDlg::create(Node*, int, bool) {
    return notBuilt("DisciplineDlg");
}
