#pragma once
#include "UI/panels/HotButtonPanel.h"

class Countdown;

// The activities of the day, in the upper right corner of the home map: a row that closes up to the right, the arena to
// the left of it and the gift for staying online below.
class HotPanel : public HotButtonPanel {
public:
    static HotPanel* create(Node* parent) { return built(new HotPanel(parent)); }
    std::string getKey() override { return "hotPanel"; }
    void onEventFired(EventType type, IPair* payload) override;
    // Buttons stand outside the panel's own box.
    bool onTouchBegan(Touch& touch) override { return touchList().began(touch); }

protected:
    void refreshUI() override;
    TouchDelegate* prepare(SpriteButton* button, const std::string& key) override;

private:
    explicit HotPanel(Node* parent);
    void init();
    void addDots();
    void place(const Keys& row, const std::vector<int>& litPlaces);
    void refreshCornerNumber();
    void refreshActivityRed();
    void refreshClimbTowerDot();
    void awaitGift(int seconds);

    std::vector<Feature> features_;
    int slots_ = 0;  // how many buttons the row holds
    NumberBadge* activityCount_ = nullptr;
    Countdown* giftTime_ = nullptr;
};
