#include "UI/form/LuaExpeditionDlg.h"

#include "UI/common/base/NotBuilt.h"

LuaExpeditionDlg* LuaExpeditionDlg::create(Node*) {
    return notBuilt("LuaExpeditionDlg");
}
