#pragma once
#include <map>
#include <string>

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "config/LuaPageConfig.h"

class LuaPage;

// The market, whose tabs are script pages.
class LuaMarketDlg : public Dialog, public TabListPageDelegate {
public:
    static LuaMarketDlg* create(Node* parent) { return built(new LuaMarketDlg(parent)); }
    void init() override;
    void onTabListPageChanged(int key) override;

private:
    explicit LuaMarketDlg(Node* parent);
    void refreshPage();

    int selectedTabId_ = 1;
    std::map<int, LuaPageInfo> tabs_;
    WeakPtr<LuaPage> page_;
};

// The market's data as texts for its scripts.
class LuaMarketDlgDataSender {
public:
    // "7,1,3,300,0,1;9,2,1,50,1,0": for each offer the five numbers that MarketPage.lua names, and one that it ignores.
    static std::string getMarketSalesItemsDataString();
    // "2;5;9"
    static std::string getAvailableItemsIdString();
};
