/*
 * Offers a player the clans of his own camp to search, to apply to or to leave aside for founding
 * one, and gives way to ClanDlg once he proves to have a clan.
 */
#include "UI/clan/ClanListDlg.h"

#include "UI/clan/ClanCreateDlg.h"
#include "UI/clan/ClanDlg.h"
#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/ClanSearchDlg.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"

void ClanListDlg::init() {
    ClanBrowser::init();
    registerEvent(EventType_ClanSelfArrived);
    const int camp = model().getUser().country;
    std::map<int, std::string> titles = campTitles();
    // Tab keys are one above the camp numbers: for camp 1 only the tab with key 2 is kept.
    std::erase_if(titles, [camp](const auto& tab) { return tab.first != camp + 1; });
    TabListPage::create(this, this, titles, camp + 1);

    putButton(this, "帮派搜索", {this, [this, camp] { ClanSearchDlg::create(getParent(), camp); }}, {14.8f, 6.8f});
    putButton(this, "创建帮派", {this, &ClanListDlg::foundClan}, {37.2f, 6.8f});
    // Reads selectedId_ at the press, so it sends the selection of that moment.
    putButton(this, "申请加入", {this, [this] { clan::requestJoin(selectedId_); }}, {75.4f, 6.8f});
    // Called directly, because onTabListPageChanged does nothing in this dialog.
    showCamp(camp);
}

void ClanListDlg::foundClan() {
    ClanCreateDlg::create(getParent());
    close();
}

void ClanListDlg::onEventFired(EventType type, IPair* payload) {
    if (type == EventType_ClanSelfArrived) return ClanDlg::replaceIfMember(this);
    ClanBrowser::onEventFired(type, payload);
}
