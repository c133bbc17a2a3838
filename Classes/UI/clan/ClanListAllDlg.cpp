/*
 * Lets a member browse the clans of both camps by tab, asking for the whole ranking as soon as it
 * opens.
 */
#include "UI/clan/ClanListAllDlg.h"

#include "UI/clan/ClanLook.h"
#include "UI/clan/ClanRequests.h"
#include "UI/clan/ClanSearchDlg.h"
#include "logic/DataManager.h"

void ClanListAllDlg::init() {
    // Until the answer, the model has the best clan only.
    showsRanks_ = false;
    registerEvent(EventType_ClanRanksArrived);
    clan::requestAllRanks();

    ClanBrowser::init();
    putButton(this, "帮派搜索", {this, [this] { ClanSearchDlg::create(getParent(), clan::bothCamps); }}, {26, 6.8f});
    putText(this, "你当前所属帮派 [" + model().getClanSelfInfo().name + "]", {75.4f, 6.8f},
            clan::centred(12, clan::green));
    constexpr int firstTab = 1;
    // Tab keys count from 1 and camps from 0: key 1 reaches onTabListPageChanged, which calls
    // showCamp(0).
    TabListPage::create(this, this, campTitles(), firstTab)->onBtnTabMakeClick(firstTab);
}

void ClanListAllDlg::onEventFired(EventType type, IPair* payload) {
    // Set before the base class handles the same event, so that it already finds the flag on.
    if (type == EventType_ClanRanksArrived) showsRanks_ = true;
    ClanBrowser::onEventFired(type, payload);
}
