#pragma once
#include "UI/panels/FeatureButtonPanel.h"

// The main menu of the maps, in the lower right corner: a row and a column of features, folded to the most used ones.
class FlexMenuPanel : public FeatureButtonPanel {
public:
    static FlexMenuPanel* create(Node* parent);
    void onEventFired(EventType type, IPair* payload) override;

private:
    using FeatureButtonPanel::FeatureButtonPanel;
};
