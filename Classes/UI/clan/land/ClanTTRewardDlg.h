/*
 * Shows the awards as a row of cards and claims them with a single button.
 */
#pragma once
#include "UI/common/base/Dialog.h"

class RowList;
struct TurnTableAward;

// The reward of the clan land's gathering array.
class ClanTTRewardDlg : public Dialog {
public:
    static ClanTTRewardDlg* create(Node* parent) { return built(new ClanTTRewardDlg(parent)); }

private:
    explicit ClanTTRewardDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void drawAward(Node* cell, const TurnTableAward& award);
    void claim();

    // Null until init() has built the list; drawAward() relies on it.
    RowList* awards_ = nullptr;
};
