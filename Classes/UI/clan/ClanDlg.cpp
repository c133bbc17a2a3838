/*
 * Holds the clan's tabs and shows one page at a time. A tab leads through onTabListPageChanged to
 * createPage, while ChangeMatePage swaps the page and leaves the tabs as they are; both remove the
 * old page first and keep the new one in page_. When the player is out of the clan, the dialog
 * gives way to the list of clans.
 */
#include "UI/clan/ClanDlg.h"

#include "UI/clan/ClanApplyPage.h"
#include "UI/clan/ClanConstructPage.h"
#include "UI/clan/ClanDepotPage.h"
#include "UI/clan/ClanDepotRecordPage.h"
#include "UI/clan/ClanInfoPage.h"
#include "UI/clan/ClanListDlg.h"
#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanMatesPage.h"
#include "UI/clan/ClanMemoPage.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/land/ClanLandPage.h"
#include "UI/clan/war/ClanWarJoinPage.h"
#include "UI/common/kit/DialogFrame.h"
#include "core/Account.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/rules/ClanRules.h"

static const Opens<&ClanDlg::create> entry(openers::clanDlg);

void ClanDlg::replaceIfMember(Dialog* dialog) {
    // A player without a clan keeps the old dialog, so callers needn't check first. The new dialog
    // is made before the old one closes, since it needs the old one's parent.
    if (!ClanRules::isMember()) return;
    create(dialog->getParent());
    dialog->close();
}

void ClanDlg::init() {
    setTag(sceneTag);
    registerEvent(EventType_ClanQuit);
    DialogFrame::full(this, {.titlePicture = clan::emblem});

    std::map<int, std::string> titles{{InfoTab, "信息"},  {MatesTab, "成员"}, {ConstructTab, "建设"}, {WarTab, "帮战"},
                                      {DepotTab, "仓库"}, {LandTab, "领地"},  {MemoTab, "留言"}};
    // Only this tab depends on the login data; the others keep their keys without it.
    if (model().getLoginVars().land.disable) titles.erase(LandTab);
    tabs_ = TabListPage::create(this, this, titles, InfoTab);
    InitializeState(InfoTab);
    // The answer says how many clans are ranked, for the screens that ask for all of them.
    clan::requestRanks(1);
}

void ClanDlg::InitializeState(int key) {
    // tabs_ is null until init has made the tabs; a call before that does nothing.
    if (tabs_) tabs_->onBtnTabMakeClick(key);
}

void ClanDlg::onTabListPageChanged(int key) {
    removePage();
    page_ = createPage(key);
    // A key without a page gives null, and the dialog then shows none.
    if (page_) ui().setPosition(page_, 0, 0);
}

Page* ClanDlg::createPage(int key) {
    switch (key) {
        case InfoTab:
            return ClanInfoPage::create(this);
        case MatesTab:
            return ClanMatesPage::create(this);
        case ConstructTab:
            return ClanConstructPage::create(this);
        case WarTab:
            return ClanWarJoinPage::create(this);
        case DepotTab:
            return ClanDepotPage::create(this);
        case LandTab:
            return ClanLandPage::create(this);
        case MemoTab:
            return ClanMemoPage::create(this);
        default:
            return nullptr;
    }
}

void ClanDlg::ChangeMatePage(int which) {
    removePage();
    page_ = createMatePage(which);
}

// These numbers are apart from the tabs' keys. Mates and Depot give the same pages as their tabs;
// Applications and DepotLog have no tab of their own.
Page* ClanDlg::createMatePage(int which) {
    switch (which) {
        case Mates:
            return ClanMatesPage::create(this);
        case Applications:
            return ClanApplyPage::create(this);
        case Depot:
            return ClanDepotPage::create(this);
        case DepotLog:
            return ClanDepotRecordPage::create(this);
        default:
            return nullptr;
    }
}

void ClanDlg::removePage() {
    if (page_) page_->close();
    // Cleared so that a page is not closed twice, even if no new page follows it.
    page_ = nullptr;
}

// The player has left the clan, or has been expelled.
void ClanDlg::onEventFired(EventType, IPair*) {
    ClanListDlg::create(getParent());
    close();
}
