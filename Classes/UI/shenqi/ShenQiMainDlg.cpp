/*
 * Assembles the artefact dialog: the list page, which stays, and one page on the right that is
 * replaced on each tab change. The two sides don't know each other and meet through
 * ShenQiInterData and its event.
 */
#include "UI/shenqi/ShenQiMainDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/shenqi/ShenQiEnhancePage.h"
#include "UI/shenqi/ShenQiInheritPage.h"
#include "UI/shenqi/ShenQiListPage.h"
#include "UI/shenqi/ShenQiSealSoulPage.h"
#include "UI/shenqi/ShenQiSmeltPage.h"

ShenQiMainDlg* ShenQiMainDlg::create(Node* parent, int tab) {
    auto* dialog = autoreleased(new ShenQiMainDlg(parent));
    DialogFrame::full(dialog, {.titlePicture = "home/flexmenu/shenqi.png", .closeButtonOnBackground = true});
    // Forgets the piece picked in an earlier dialog. The list page finds no 0 in its list and so
    // starts with the first artefact.
    ShenQiInterData::get()->select(0);
    // Before the other pages, so that it has settled the selection when they hear of a result.
    ShenQiListPage::create(dialog);
    TabListPage::create(dialog, dialog, {{Smelt, "熔炼"}, {Enhance, "强化"}, {Seal, "封灵"}, {Exchange, "传承"}}, tab)
        ->onBtnTabMakeClick(tab);
    return dialog;
}

void ShenQiMainDlg::onTabListPageChanged(int key) {
    removeChild(page_);
    page_ = autoreleased(createPage(key));
    // Called after construction, so that the page's own overrides are in force while it draws.
    page_->init();
    ui().setPosition(page_, 50, 2);
}

Page* ShenQiMainDlg::createPage(int tab) {
    switch (tab) {
        case Smelt:
            return new ShenQiSmeltPage(this);
        case Enhance:
            return new ShenQiEnhancePage(this);
        case Seal:
            return new ShenQiSealSoulPage(this);
        // Takes Exchange, and also any key that is not a tab.
        default:
            return new ShenQiInheritPage(this);
    }
}
