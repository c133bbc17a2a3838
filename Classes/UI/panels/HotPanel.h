#pragma once
#include "UI/panels/FeatureButtonPanel.h"

// The activities of the day, in the upper right corner of the home map.
class HotPanel : public FeatureButtonPanel {
public:
    static HotPanel* create(Node* parent);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using FeatureButtonPanel::FeatureButtonPanel;
};
