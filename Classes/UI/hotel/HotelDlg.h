/*
 * Declares a dialog that is also the listener for the tavern's events and for its tab strip, since
 * both decide which page stands.
 */
#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"

// The tavern, where fighters are recruited.
class HotelDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    static HotelDlg* create(Node* parent) { return built(new HotelDlg(parent)); }
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;
    void onTabListPageChanged(int key) override;

private:
    enum Tab { Hire = 1, Roster, Wishes };

    explicit HotelDlg(Node* parent) : Dialog(parent, Level::feature, /*sound*/ true, /*slidesIn*/ true) {}
    void refreshPage();
    void onOffer(int renewals);

    int tab_ = Hire;
    TabListPage* strip_ = nullptr;
    // Null until the first page is built. Each rebuild removes the old page before setting it
    // anew.
    Node* page_ = nullptr;
    WeakPtr<Node> cardShow_;
};
