#include "UI/shop/ShopDlg.h"

#include "UI/common/base/NotBuilt.h"

LuaPageDlg* ShopDlg::create(Node*, int) {
    return notBuilt("ShopDlg");
}
