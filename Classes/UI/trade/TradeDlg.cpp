#include "UI/trade/TradeDlg.h"

#include "UI/common/base/NotBuilt.h"

TradeDlg* TradeDlg::create(Node*, int) {
    return notBuilt("TradeDlg");
}
