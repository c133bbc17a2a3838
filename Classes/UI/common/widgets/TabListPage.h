#pragma once
#include <list>
#include <map>
#include <string>

#include "UI/common/base/Page.h"
#include "core/EventManager.h"

class GuideSteps;
class ScrollView;
class TabButton;

class TabListPageDelegate {
public:
    virtual ~TabListPageDelegate() = default;
    virtual void onTabListPageChanged(int key) = 0;
};

// The row of tabs at the top of a dialog. It scrolls when they do not fit.
class TabListPage : public Page, public EventHandler {
public:
    // Titles by key. Width in design units, 0 for the usual one.
    static TabListPage* create(Dialog* dialog, TabListPageDelegate* delegate, const std::map<int, std::string>& titles,
                               int selectedKey, int width = 0);
    // For scripts: add the tabs, then call init(). The dialog hears of changes if it can.
    static TabListPage* create(Dialog* dialog, int selectedKey);

    void addTab(int key, const std::string& title);
    using Page::init;
    void init(int width);
    // Percents of the parent.
    void setPos(float x, float y);
    // Null for a key without a tab.
    TabButton* getTabBtnByKey(int key) const;
    // The tabs show the red points of their keys.
    void registerRedPointEvent();
    // Of all tabs but that of key 0, which keeps its place.
    void setOrders(const std::list<int>& keys);

    void onBtnTabClick(Node* sender);
    // Selects, and tells the delegate also when the tab was selected already.
    void onBtnTabMakeClick(int key);
    void onEventFired(EventType type, IPair* payload) override;
    void onExit() override;

private:
    TabListPage(Dialog* dialog, TabListPageDelegate* delegate, int selectedKey);
    void initStartTabPos();
    void select(int key);
    void showSelected();

    std::map<int, RefPtr<TabButton>> tabs_;
    WeakPtr<TabListPageDelegate> delegate_;
    int selectedKey_;
    WeakPtr<ScrollView> scrollView_;
    WeakPtr<GuideSteps> guide_;  // null once the strip has left the stage
};
