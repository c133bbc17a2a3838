#pragma once
#include "UI/clan/ClanPage.h"
#include "UI/clan/MateList.h"

// The members, and what the player's post lets him do about them.
class ClanMatesPage : public ClanPage {
public:
    static ClanMatesPage* create(ClanDlg* dialog);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using ClanPage::ClanPage;
    void init() override;
    MateList::Buttons buttonsFor(const ClanMateInfo& mate);
    void whisperTo(const std::string& name);
    void showCount();

    MateList* mates_ = nullptr;
    Label* count_ = nullptr;
    TextButton* applications_ = nullptr;
};
