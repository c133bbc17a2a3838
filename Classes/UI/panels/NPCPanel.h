#pragma once
#include "UI/panels/StripPanel.h"

// The talk with one NPC or monster of the city, whom the model's NpcDialog_Start names.
class NPCPanel : public StripPanel {
public:
    static NPCPanel* create(Node* parent);

    void RemoveSelfOnly();
    void onEventFired(EventType type, IPair* payload) override;

private:
    using StripPanel::StripPanel;
};
