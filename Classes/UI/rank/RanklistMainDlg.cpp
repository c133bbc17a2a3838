#include "UI/rank/RanklistMainDlg.h"

#include "UI/common/base/NotBuilt.h"

RanklistMainDlg* RanklistMainDlg::create(Node*, int) {
    return notBuilt("RanklistMainDlg");
}
