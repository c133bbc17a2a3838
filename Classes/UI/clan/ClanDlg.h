#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"

// The player's own clan: a strip of tabs and one page.
class ClanDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    enum Tab { InfoTab = 1, MatesTab, ConstructTab, WarTab, DepotTab, LandTab, MemoTab };
    // Pages that lead to each other under one tab.
    enum MatePage { Mates, Applications, Depot, DepotLog };
    // By it the home scene knows that a dialog of the clan is open, and opens no other when the war's state arrives.
    static constexpr int sceneTag = 3;

    static ClanDlg* create(Node* parent) { return built(new ClanDlg(parent)); }
    // For the dialogs of a player without a clan, when the server has told him of his own: it may say "none".
    static void replaceIfMember(Dialog* dialog);
    // Selects the tab with this key, if there is one.
    void InitializeState(int key);
    void ChangeMatePage(int which);

    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit ClanDlg(Node* parent) : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true) {}
    void init() override;
    Page* createPage(int key);
    Page* createMatePage(int which);
    void removePage();

    WeakPtr<TabListPage> tabs_;
    WeakPtr<Page> page_;
};
