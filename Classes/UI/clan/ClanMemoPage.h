/*
 * Declares the message board's page, which listens to a single event and redraws the whole list
 * whenever it comes.
 */
#pragma once
#include "UI/clan/ClanPage.h"
#include "core/Account.h"

class MyTextField;

// The board on which members write to each other.
class ClanMemoPage : public ClanPage {
public:
    static ClanMemoPage* create(ClanDlg* dialog) { return built(new ClanMemoPage(dialog, {EventType_ClanMemo})); }
    void onEventFired(EventType type, IPair* payload) override;
    void onExit() override;

private:
    using ClanPage::ClanPage;
    void init() override;
    void showMemos();
    void drawMemo(Node* row, const ClanMemoInfo& memo);
    void startTyping();
    void post();
    void askToDelete(int memoId);

    // A copy, so that a row can vanish at once without changing the model. The next event
    // overwrites it.
    std::vector<ClanMemoInfo> memos_;
    RowList* list_ = nullptr;
    MyTextField* field_ = nullptr;
    // Weak because the dialog may destroy the lift first.
    WeakPtr<KeyboardLift> lift_;  // the dialog's child
};
