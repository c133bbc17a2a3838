#pragma once
#include <array>
#include <vector>

#include "UI/common/base/Page.h"
#include "core/EventManager.h"
#include "logic/rules/CauldronRules.h"

class FighterFaceSprite;
class Label;
class Sprite;
class SpriteButton;

// Praying for a new fire: two of five materials, which stand in a ring around the present one.
class QihuoPage : public Page, public EventHandler {
public:
    static QihuoPage* create(Dialog* cauldron);

    void onEventFired(EventType type, IPair* payload) override;

private:
    static constexpr int ballCount = CauldronRules::materials, none = -1;

    using Page::Page;
    void init() override;
    void showCounts();
    void showFire();
    void onBallClick(int ball);
    void onQiFireClick();
    // In ascending order.
    std::vector<int> getChosen() const;

    struct Marker {
        Sprite* sprite = nullptr;
        int ball = none;
    };
    std::array<Marker, 2> markers_;
    std::array<SpriteButton*, ballCount> balls_{};
    std::array<Label*, ballCount> counts_{};
    SpriteButton* pray_ = nullptr;
    Label *name_ = nullptr, *hint_ = nullptr;
    FighterFaceSprite* fire_ = nullptr;
    int shownFire_ = 0;
};
