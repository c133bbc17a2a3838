#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// Blocks the screen until an event comes, and shows a spinner when that takes longer.
class PendingDlg : public Dialog, public EventHandler {
public:
    // One that expires gives up after 15 seconds and reports a lost connection.
    static PendingDlg* create(Node* parent, EventType event, float delay, bool expire);
    // Blocks for that time, also the chat, and shows nothing.
    static PendingDlg* create(Node* parent, float delay);

    void onLoadingDelayTime();
    void closeClick() { close(); }
    // Also tells who asks (EventType_QueryUIObject) that there is one already.
    void onEventFired(EventType type, IPair* payload) override;
    void update(float dt) override;

private:
    PendingDlg(Node* parent, Level level);

    float elapsed_ = 0;
    EventType awaited_{};
    bool expire_ = false;
};

// Blocks the screen for some seconds of real time, however fast battles play, and shows nothing.
class TimeoutPendingDlg : public Dialog {
public:
    static TimeoutPendingDlg* create(Node* parent, float seconds);
    void update(float dt) override;

private:
    TimeoutPendingDlg(Node* parent, float seconds);

    float elapsed_ = 0, timeout_;
};
