/*
 * Declares the dialog that shows one duel page at a time, replaces it on refresh and counts as
 * busy while a challenge on it is under way.
 */
#pragma once
#include "UI/arena/ArenaDlg.h"

class ArenaRivalDetailPage;

// The duel ranking.
class ArenaRivalDlg : public ArenaDlg {
public:
    static ArenaRivalDlg* create(Node* parent) { return built(new ArenaRivalDlg(parent)); }

    void refreshPage() override;
    void showReports();
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ArenaDlg::ArenaDlg;
    void init() override;
    bool isPageBusy() const override;

    ArenaRivalDetailPage* page_ = nullptr;
    bool reportsOpen_ = false;
};
