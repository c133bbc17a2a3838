#pragma once
#include "UI/common/base/Panel.h"
#include "core/EventManager.h"

class LateRefresh;

// The world boss: how far it has gathered its souls, and then its hit points and the way to it. Another banner takes
// its place when something has changed.
class WorldBossPanel : public Panel, public EventHandler {
public:
    static WorldBossPanel* create(Node* parent) { return built(new WorldBossPanel(parent)); }
    // Also tells who asks (EventType_QueryUIObject) that there is one already.
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit WorldBossPanel(Node* parent);
    void init();
    void showBossHead();
    void showState();
    void showLight(Node* background);
    void moveToBoss(Node* background);
    void showRealBossState(Node* background);
    void rebuild();
    void onBtnCloseClick();

    LateRefresh* late_;
};
