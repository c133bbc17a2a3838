#include "UI/common/script/LuaVoyageDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/script/LuaContainers.h"

LuaVoyageDlg::LuaVoyageDlg(Node* parent) : Dialog(parent, Level::feature) {}

void LuaVoyageDlg::init() {
    // The dialog keeps the size that it begins with: by that the scripts place their pages.
    DialogFrame::full(this,
                      {.titlePicture = "common/title/voyage.png", .closeButtonOnBackground = true, .takesSize = false});
    LuaPage::create(this)->initByLua("VoyagePage.lua", "VoyagePage");
    LuaPage::create(this)->initByLua("VoyageLowerPage.lua", "VoyageLowerPage");
}
