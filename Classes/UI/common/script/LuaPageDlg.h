#pragma once
#include <map>

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "config/LuaPageConfig.h"

class LuaPage;

// A dialog whose tabs are a group of the script page table, for instance the shop, group 1.
class LuaPageDlg : public Dialog, public TabListPageDelegate, public EventHandler {
public:
    // Tab 0 is the first one.
    static LuaPageDlg* create(Node* parent, int groupId, int selectedTabId = 0) {
        return built(new LuaPageDlg(parent, groupId, selectedTabId));
    }
    void init() override;
    void refreshPage();
    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    LuaPageDlg(Node* parent, int groupId, int selectedTabId);
    void initTab();

    int groupId_, selectedTabId_;
    std::map<int, LuaPageInfo> tabs_;
    WeakPtr<LuaPage> page_;
    WeakPtr<TabListPage> strip_;
};
