#pragma once
#include "UI/common/Panel.h"
#include "core/EventManager.h"
#include "logic/records/NpcObject.h"

// The window of the idle hook, in which the player fights one monster for hours, online or not.
class AutoFightPanel : public Panel, public EventHandler {
public:
    // Switches the model's hooking flag on.
    static AutoFightPanel* create(Node* parent, const NpcObject& npc);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Panel::Panel;
};
