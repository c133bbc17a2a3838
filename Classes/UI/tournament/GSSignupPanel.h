/*
 * Shows how long signing up is possible and how many have done so, and lets the player join; the
 * server's answers drive every change after init().
 */
#pragma once
#include "UI/tournament/GSPanelBase.h"

// Signing up for the tournament, while there is time.
class GSSignupPanel : public GSPanelBase {
public:
    static GSSignupPanel* create(Node* parent) { return built(new GSSignupPanel(parent)); }
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit GSSignupPanel(Node* parent) : GSPanelBase(parent, GSPanel_Signup) {}
    void init();
    void refresh();
    Node* addSignupControl();
    void showTime(int seconds);
    void onTimeIsUp();

    Label *time_ = nullptr, *count_ = nullptr;
    // Replaced at each refresh(), unlike the two labels.
    Node *control_ = nullptr, *countdown_ = nullptr;
};
