#pragma once
#include "UI/panels/FeatureButtonPanel.h"

// The activities of the day on the clan land.
class ClanLandHotPanel : public FeatureButtonPanel {
public:
    static ClanLandHotPanel* create(Node* parent);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using FeatureButtonPanel::FeatureButtonPanel;
};
