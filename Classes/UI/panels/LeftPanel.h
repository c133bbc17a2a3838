#pragma once
#include "UI/panels/FeatureButtonPanel.h"

class Countdown;
class Label;

// Shortcuts along the left edge of the home map, among them the gift that can be bought for a while.
class LeftPanel : public FeatureButtonPanel {
public:
    static LeftPanel* create(Node* parent) { return built(new LeftPanel(parent)); }
    std::string getKey() override { return "leftPanel"; }
    void onEventFired(EventType type, IPair* payload) override;
    // Buttons may stand outside the panel's own box.
    bool onTouchBegan(Touch& touch) override { return touchList().began(touch); }

private:
    explicit LeftPanel(Node* parent);
    void init();
    void refreshUI();
    void refreshGift();
    void updateTimeGift(int seconds);
    void onBtnClanClick();

    std::vector<Feature> features_;
    Label* giftTime_ = nullptr;
    Countdown* countdown_ = nullptr;
};
