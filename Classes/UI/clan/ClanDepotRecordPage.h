#pragma once
#include "UI/clan/ClanPage.h"

// Who has been given what from the depot, the newest first.
class ClanDepotRecordPage : public ClanPage {
public:
    static ClanDepotRecordPage* create(ClanDlg* dialog) {
        return built(new ClanDepotRecordPage(dialog, {EventType_ClanDepotRecordArrived}));
    }
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ClanPage::ClanPage;
    void init() override;

    RowList* list_ = nullptr;
};
