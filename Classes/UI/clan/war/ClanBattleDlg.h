/*
 * Declares the dialog in which battlefields are manned before a round is fought. Tab changes and
 * game events reach it through its two public overrides, and it keeps the members of one field at
 * a time. ClanFightingDlg opens it when the round turns out to be still in preparation.
 */
#pragma once
#include <array>
#include <vector>

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"
#include "logic/records/Clan.h"

class Label;
class RowList;

// The clan war between sign-up and fighting: who stands on which battlefield. The leaders arrange that here.
class ClanBattleDlg : public Dialog, public EventHandler, public TabListPageDelegate {
public:
    static ClanBattleDlg* create(Node* parent) { return built(new ClanBattleDlg(parent)); }

    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit ClanBattleDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void putBattlefields();
    void showWaiting(const std::array<const char*, 3>& lines, Colour colour);
    void showRound();
    void showOpponent();
    void showLineUp();
    void showCountdown();

    void chooseToken(int slot);
    void markToken(int slot, bool chosen);
    void swapTokens(int first, int second);
    void moveToField(int field);

    void onNewPhase();
    void onRoundState();
    void onRoundNews(int news);

    // No valid index is -1, so chosen_ needs no second flag to say that nothing is chosen.
    static constexpr int none = -1;
    int field_ = 0;
    std::vector<ClanWarSignInfo> members_;  // of that field
    int chosen_ = none;
    bool movePending_ = false;

    RowList* tokens_ = nullptr;
    std::vector<Label*> counters_;
    // The braces make the three pointers null; without them they would start with indeterminate
    // values.
    std::array<Label*, 3> waiting_{};
    Label *countdown_ = nullptr, *opponent_ = nullptr;  // once the war has begun
};
