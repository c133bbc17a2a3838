#pragma once
#include "UI/common/base/Panel.h"
#include "core/EventManager.h"

class LateRefresh;

// The health of the world boss, while it is on the map.
class BossStatusPanel : public Panel, public EventHandler {
public:
    static BossStatusPanel* create(Node* parent) { return built(new BossStatusPanel(parent)); }

    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit BossStatusPanel(Node* parent) : Panel(parent) {}
    void init();
    void refreshUI();

    Node* bar_ = nullptr;
    LateRefresh* late_ = nullptr;
};
