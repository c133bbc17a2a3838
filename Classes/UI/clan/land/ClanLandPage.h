#pragma once
#include "UI/clan/ClanPage.h"

// The clan dialog's land tab: what the land offers, and the way there.
class ClanLandPage : public ClanPage {
public:
    static ClanLandPage* create(ClanDlg* dialog) { return built(new ClanLandPage(dialog, {})); }
    void onEventFired(EventType, IPair*) override {}

private:
    using ClanPage::ClanPage;
    void init() override;
};
