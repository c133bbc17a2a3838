/*
 * Fills a dialog with a full frame and then two script pages, both created on the dialog itself,
 * lower page last, and each loaded from its own script.
 */
#include "UI/common/script/LuaVoyageDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/script/LuaContainers.h"

LuaVoyageDlg::LuaVoyageDlg(Node* parent) : Dialog(parent, Level::feature) {}

void LuaVoyageDlg::init() {
    DialogFrame::full(
        this, {.titlePicture = "common/title/voyage.png", .closeButtonOnBackground = true, .resizesDialog = false});
    LuaPage::create(this)->initByLua("VoyagePage.lua", "VoyagePage");
    LuaPage::create(this)->initByLua("VoyageLowerPage.lua", "VoyageLowerPage");
}
