#pragma once
#include "UI/clan/ClanPage.h"

// What the depot holds, for the leader to hand out.
class ClanDepotPage : public ClanPage {
public:
    static ClanDepotPage* create(ClanDlg* dialog) {
        return built(new ClanDepotPage(dialog, {EventType_ClanDepotArrived}));
    }
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ClanPage::ClanPage;
    void init() override;
    void showItems();
    void chooseItem(int itemId);

    RowList* grid_ = nullptr;
    Label* capacity_ = nullptr;
};
