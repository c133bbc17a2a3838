#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "UI/trade/TradeSearch.h"

// The market where players buy from each other.
class TradeDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    // It always opens on the offers of others. The tab, which is not used, came with the game.
    static TradeDlg* create(Node* parent, int tab);
    void init() override;
    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    enum Tab { Market = 1, OwnListings };

    explicit TradeDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void refreshPage(bool isAnswered);
    void requestList(int start);

    int tab_ = Market;
    TradeSearch search_;
    Page* page_ = nullptr;  // none before the first answer
};
