#include "UI/arena/ArenaBattleReportDlg.h"

#include "UI/common/base/NotBuilt.h"

ArenaBattleReportDlg* ArenaBattleReportDlg::create(Node*, Callback, Pair&) {
    return notBuilt("ArenaBattleReportDlg");
}
