#include "UI/form/ExpeditionMonsterFormDlg.h"

#include "UI/common/base/NotBuilt.h"

ExpeditionMonsterFormDlg* ExpeditionMonsterFormDlg::create(Node*, std::uint8_t, bool) {
    return notBuilt("ExpeditionMonsterFormDlg");
}
