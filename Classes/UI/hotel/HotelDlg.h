#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"

// The tavern, where fighters are recruited.
class HotelDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    static HotelDlg* create(Node* parent);
    void init() override;
    void onEventFired(EventType type, IPair* payload) override;
    void onTabListPageChanged(int key) override;

private:
    enum Tab { Hire = 1, Roster, Wishes };

    explicit HotelDlg(Node* parent) : Dialog(parent, 98, -131, true, true) {}
    void refreshPage();
    void onBtnLookFighter();
    void onOffer(int renewals);

    // A tapped card leads to the roster without the strip, so the two may differ.
    int selectedTab_ = Hire, shownTab_ = Hire;
    Node* page_ = nullptr;
    WeakPtr<Node> cardShow_;
};
