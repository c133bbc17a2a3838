/*
 * Hands the wanted tab on to LuaPageDlg, both for direct callers and for those who go through the
 * registered opener.
 */
#include "UI/shop/ShopDlg.h"

#include "core/Openers.h"

static const Opens<&ShopDlg::create> opener(openers::shopDlg);

LuaPageDlg* ShopDlg::create(Node* parent, int tab) {
    constexpr int shopPages = 1;
    return LuaPageDlg::create(parent, shopPages, tab);
}
