#include "UI/form/LuaExpeditionDlg.h"

#include "UI/common/script/LuaContainers.h"

LuaExpeditionDlg* LuaExpeditionDlg::create(Node* parent) {
    auto* dialog = autoreleased(new LuaExpeditionDlg(parent));
    dialog->init();
    return dialog;
}

void LuaExpeditionDlg::init() {
    closeByTouchOut = true;
    LuaPage::create(this)->initByLua("ExpeditionPage.lua", "ExpeditionPage");
}
