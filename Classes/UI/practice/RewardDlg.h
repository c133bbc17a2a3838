#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class Label;
class TextButton;

// The gift for time spent online.
class RewardDlg : public Dialog, public EventHandler {
public:
    static RewardDlg* create(Node* parent) { return built(new RewardDlg(parent)); }
    void init() override;
    void onEventFired(EventType, IPair*) override { refreshPage(); }

private:
    explicit RewardDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void refreshPage();
    void drawItemIcon();
    void drawRewardBottom(int secondsLeft);
    void onBtnRewardClick();

    // All that an answer of the server brings, and the next one replaces.
    Node* gift_ = nullptr;
    Label* wait_ = nullptr;
    TextButton* claim_ = nullptr;
};
