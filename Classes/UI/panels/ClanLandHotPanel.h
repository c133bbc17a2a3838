#pragma once
#include "UI/panels/HotButtonPanel.h"

// The activities of the day, down the left edge of the clan land.
class ClanLandHotPanel : public HotButtonPanel {
public:
    static ClanLandHotPanel* create(Node* parent);

protected:
    void refreshUI() override;

private:
    explicit ClanLandHotPanel(Node* parent);

    std::vector<Feature> features_;
};
