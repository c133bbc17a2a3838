#pragma once
#include "UI/clan/ClanBrowser.h"

// The clans of his camp, for a player who has none.
class ClanListDlg : public ClanBrowser {
public:
    static ClanListDlg* create(Node* parent) { return built(new ClanListDlg(parent)); }

    void onTabListPageChanged(int) override {}
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ClanBrowser::ClanBrowser;
    void init() override;
    void foundClan();
};
