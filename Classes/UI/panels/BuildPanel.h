#pragma once
#include "UI/panels/StripPanel.h"

// Who stands at a building of the home map, and the next step with them.
class BuildPanel : public StripPanel {
public:
    static BuildPanel* create(Node* parent, int buildingId);

    void RemoveSelf();
    void onEventFired(EventType type, IPair* payload) override;

private:
    using StripPanel::StripPanel;
};
