#pragma once
#include "UI/panels/FeatureButtonPanel.h"

// Shortcuts along the left edge of the home map.
class LeftPanel : public FeatureButtonPanel {
public:
    static LeftPanel* create(Node* parent);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using FeatureButtonPanel::FeatureButtonPanel;
};
