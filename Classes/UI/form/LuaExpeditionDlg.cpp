/*
 * Fills the dialog with a Lua page; an outside touch closes it.
 */
#include "UI/form/LuaExpeditionDlg.h"

#include "UI/common/script/LuaContainers.h"

void LuaExpeditionDlg::init() {
    closeByTouchOut = true;
    LuaPage::create(this)->initByLua("ExpeditionPage.lua", "ExpeditionPage");
}
