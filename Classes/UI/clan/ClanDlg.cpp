#include "UI/clan/ClanDlg.h"

#include "UI/clan/ClanListDlg.h"
#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/land/ClanLandPage.h"
#include "UI/clan/war/ClanWarJoinPage.h"
#include "UI/common/kit/DialogFrame.h"
#include "core/Account.h"
#include "core/Openers.h"
#include "logic/DataManager.h"

ClanDlg* ClanDlg::create(Node* parent) {
    auto* dialog = autoreleased(new ClanDlg(parent));
    dialog->init();
    return dialog;
}

static const OpenerEntry entry("ClanDlg", &ClanDlg::create);

void ClanDlg::init() {
    setTag(sceneTag);
    registerEvent(EventType_ClanQuit);
    DialogFrame::full(this, {.titlePicture = clan::emblem});

    std::map<int, std::string> titles{{InfoTab, "信息"},  {MatesTab, "成员"}, {ConstructTab, "建设"}, {WarTab, "帮战"},
                                      {DepotTab, "仓库"}, {LandTab, "领地"},  {MemoTab, "留言"}};
    if (model().getLoginVars().land.disable) titles.erase(LandTab);
    tabs_ = TabListPage::create(this, this, titles, InfoTab);
    InitializeState(InfoTab);
    // The answer says how many clans are ranked, for the screens that ask for all of them.
    clan::requestRanks(1);
}

void ClanDlg::InitializeState(int key) {
    if (tabs_) tabs_->onBtnTabMakeClick(key);
}

void ClanDlg::onTabListPageChanged(int key) {
    removePage();
    page_ = createPage(key);
    if (page_) ui().setPosition(page_, 0, 0);
}

Page* ClanDlg::createPage(int key) {
    switch (key) {
        case WarTab:
            return ClanWarJoinPage::create(this);
        case LandTab:
            return ClanLandPage::create(this);
        default:
            return nullptr;
    }
}

void ClanDlg::ChangeMatePage(int) {
    removePage();
}

void ClanDlg::removePage() {
    if (page_) page_->close();
    page_ = nullptr;
}

// The player has left the clan, or has been expelled.
void ClanDlg::onEventFired(EventType, IPair*) {
    ClanListDlg::create(getParent());
    close();
}
