#pragma once
#include "UI/clan/ClanBrowser.h"

// The clans of both camps, for a member to look at.
class ClanListAllDlg : public ClanBrowser {
public:
    static ClanListAllDlg* create(Node* parent) { return built(new ClanListAllDlg(parent)); }

    void onTabListPageChanged(int key) override { showCamp(key - 1); }
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ClanBrowser::ClanBrowser;
    void init() override;
};
