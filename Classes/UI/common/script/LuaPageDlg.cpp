/*
 * Shows one group of script pages, chosen by its id, with a strip of tabs and one page at a time.
 * init() takes the group's tabs from the model, initTab() settles which tab is selected and builds
 * the strip, and refreshPage() makes the page for that tab. Later changes come from the strip or,
 * by way of it, from an event that carries a tab's id.
 */
#include "UI/common/script/LuaPageDlg.h"

#include <json/json.h>

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/RedPointManager.h"
#include "UI/common/script/LuaContainers.h"
#include "core/Account.h"
#include "core/CoreSlots.h"
#include "core/Pair.h"
#include "logic/DataManager.h"
#include "logic/NewbieLogic.h"

LuaPageDlg::LuaPageDlg(Node* parent, int groupId, int selectedTabId)
    : Dialog(parent, Level::feature), groupId_(groupId), selectedTabId_(selectedTabId) {
    slidesIn = true;
}

void LuaPageDlg::init() {
    registerEvent(EventType_PayRewardDlg);  // by which scripts lead to another tab
    const auto& groups = model().getLuaPageTabs();
    const auto group = groups.find(groupId_);
    // An unknown group leaves an empty frame, without a strip or a page.
    if (group == groups.end()) {
        DialogFrame::full(this);
        return;
    }
    tabs_ = group->second.tabs;
    DialogFrame::full(this, {.titlePicture = group->second.icon});
    initTab();
    slots::setShopSendFlag(1);  // the shop's scripts may ask the server
    refreshPage();
}

void LuaPageDlg::initTab() {
    std::map<int, std::string> titles;
    for (const auto& [id, tab] : tabs_) titles[id] = tab.tabName;
    // 0 means that the caller named no tab, so the one with the lowest id is taken.
    if (selectedTabId_ == 0 && !tabs_.empty()) {
        selectedTabId_ = tabs_.begin()->first;
        // The shop opens its later counters with 访仙, the search for immortals. Who names a tab sees them all.
        auto first = tabs_.find(1);
        // The erased range includes both ends, so the ids 12 to 15 go. Only the titles lose them;
        // tabs_ keeps them, and refreshPage() can still find them.
        if (first != tabs_.end() && first->second.moduleName == "ShopDiscount" &&
            !NewbieLogic::sharedNewbieLogic()->isFangXianMenuOpen())
            titles.erase(titles.lower_bound(12), titles.upper_bound(15));
    }
    strip_ = TabListPage::create(this, this, titles, selectedTabId_);
    strip_->registerRedPointEvent();

    // The type of a tab is the id of the activity that it shows.
    const auto& news = model().getActivityRed();
    for (const auto& [id, tab] : tabs_) {
        auto found = news.find(tab.type);
        if (found != news.end() && found->second == 1) RedPointManager::getInstance()->notify(id);
    }
}

void LuaPageDlg::refreshPage() {
    if (page_) page_->removeFromParent();
    // Empty names stand in for an unknown tab; initByLua() then refuses them and the page stays
    // blank.
    const auto found = tabs_.find(selectedTabId_);
    const LuaPageInfo tab = found == tabs_.end() ? LuaPageInfo() : found->second;

    LuaPage* page = LuaPage::create(this);
    page_ = page;
    for (const ActInfo& activity : model().getActs()) {
        // The first activity whose id equals the tab's type gives its data. Without a match the
        // page gets no "json_data".
        if (activity.id != tab.type) continue;
        page->setArgString("json_data", activity.data.toStyledString());
        break;
    }
    // Like the data above, this has to be set before initByLua(), which calls the script's init at
    // once.
    if (tab.luaName == "ShopCommon.lua") page->setArgInt("type", tab.id);
    page->initByLua(tab.luaName.c_str(), tab.moduleName.c_str());
}

void LuaPageDlg::onTabListPageChanged(int key) {
    selectedTabId_ = key;
    refreshPage();
}

void LuaPageDlg::onEventFired(EventType, IPair* payload) {
    // A missing payload counts as tab 0, which is ignored.
    const int tab = payload ? payload->getInt("tabID") : 0;
    // Goes through the strip and not straight to refreshPage(). With an unknown group there is no
    // strip, and the event does nothing.
    if (tab != 0 && strip_) strip_->onBtnTabMakeClick(tab);
}
