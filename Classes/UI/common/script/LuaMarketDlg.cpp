/*
 * Shows the market as a strip of tabs over one script page. The tabs come from the configuration;
 * choosing one stores its id and replaces the page with a new one that runs that tab's script. The
 * data sender stands apart from the dialog and turns the offers and the item ids into texts.
 */
#include "UI/common/script/LuaMarketDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/script/LuaContainers.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/LuaMarketDlgConfig.h"
#include "config/MarketAvailableItemConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Trade.h"

LuaMarketDlg::LuaMarketDlg(Node* parent) : Dialog(parent, Level::feature) {
    slidesIn = true;
}

void LuaMarketDlg::init() {
    const auto groups = tables().getLuaMarketDlgConfig()->getLuaMarketDlgInfo();
    // Only the first group is used. If there is none, the empty one stands in for it, and the
    // dialog ends up as a bare frame.
    const LuaPageTab group = groups.empty() ? LuaPageTab() : groups.begin()->second;
    tabs_ = group.tabs;
    DialogFrame::full(this, {.titlePicture = group.icon, .closeButtonOnBackground = true, .resizesDialog = false});
    if (tabs_.empty()) return;

    std::map<int, std::string> titles;
    for (const auto& [id, tab] : tabs_) titles[id] = tab.tabName;
    TabListPage::create(this, this, titles, selectedTabId_);
    refreshPage();
}

void LuaMarketDlg::refreshPage() {
    if (page_) page_->removeFromParent();
    const auto found = tabs_.find(selectedTabId_);
    // An id without a tab gives empty names, which initByLua() logs and refuses, so the page stays
    // blank.
    const LuaPageInfo tab = found == tabs_.end() ? LuaPageInfo() : found->second;
    LuaPage* page = LuaPage::create(this);
    page_ = page;
    page->initByLua(tab.luaName.c_str(), tab.moduleName.c_str());
}

void LuaMarketDlg::onTabListPageChanged(int key) {
    // Stored first, because refreshPage() reads it.
    selectedTabId_ = key;
    refreshPage();
}

// Item, count, currency, price, whether it is sold, and a number that the page ignores.
std::string LuaMarketDlgDataSender::getMarketSalesItemsDataString() {
    // The semicolon goes before an offer, except the first, so the text never ends with one. No
    // offers give an empty text.
    std::string text;
    for (const MarketSalesItemData& sale : model().getMarketSalesItemsData())
        text += (text.empty() ? "" : ";") + format("%d,%d,%d,%d,%d,%d", int(sale.value1), sale.flag1, sale.flag2,
                                                   int(sale.value2), sale.buyState, sale.flag3);
    return text;
}

std::string LuaMarketDlgDataSender::getAvailableItemsIdString() {
    std::string text;
    for (int id : tables().getMarketAvailableItemConfig()->getAvailableItemsId())
        text += (text.empty() ? "" : ";") + std::to_string(id);
    return text;
}
