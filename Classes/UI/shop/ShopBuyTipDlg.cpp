#include "UI/shop/ShopBuyTipDlg.h"

#include "UI/common/base/NotBuilt.h"

ShopBuyTipDlg* ShopBuyTipDlg::create(Node*, Callback, Pair&) {
    return notBuilt("ShopBuyTipDlg");
}
