#pragma once
#include "UI/panels/FeatureButtonPanel.h"

class LateRefresh;
class NumberBadge;
class Sprite;

// What the activity buttons of the home map and of the clan land have in common: a light that draws the eye to one of
// them, and on the button of the daily tasks a number and the head of the boss that is up.
class HotButtonPanel : public FeatureButtonPanel {
public:
    void onEventFired(EventType type, IPair* payload) override;

protected:
    explicit HotButtonPanel(Node* parent);

    virtual void refreshUI() = 0;
    // In place of a refresh that may be due.
    void refreshNow();

    void hideLight();
    void showLight(Point place);

    // Makes number and frame when the button is new. True then.
    bool addDailyMarks();
    void showDailyCount(int count);
    void showBossTip();
    // The frame as it is.
    void setBossTipVisible(bool visible);

private:
    LateRefresh* late_;
    Sprite* light_ = nullptr;
    NumberBadge* count_ = nullptr;
    Sprite *tipFrame_ = nullptr, *tipHead_ = nullptr;
};
