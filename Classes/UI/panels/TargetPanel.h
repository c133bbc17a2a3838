#pragma once
#include <string>

#include "UI/common/base/Panel.h"
#include "base/Handler.h"

class FightingPlayer;
class Sprite;

// An opponent on a map: a figure in a dungeon, a flag on a formation map. It is grey, or the current target, which has
// an arrow above it and can be tapped.
class TargetPanel : public Panel {
public:
    static TargetPanel* create(Node* parent, Handler<TargetPanel*> tapped);

    // What setPosition places: the middle, the middle of the lower edge, or the lower-left corner.
    enum PositionMode : int { Centre = 0, BottomMiddle = 1, BottomLeft = 2 };
    int positionMode = Centre;
    // In percents of the map, of whose width only the middle 960 points count.
    void setPosition(float x, float y);

    void setSprite(Sprite* flag);
    // The name changes nothing.
    void setFightingPlayer(FightingPlayer* child, const std::string& name = "");
    // Makes it the current target or not.
    void SetOnVisible(bool current);

    bool onTouchBegan(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onExit() override;

private:
    TargetPanel(Node* parent, Handler<TargetPanel*> tapped) : Panel(parent), tapped_(std::move(tapped)) {}
    void addArrow();

    Handler<TargetPanel*> tapped_;
    bool current_ = false, isFigure_ = false;
    float feetX_ = 0, scale_ = 1;
    // Above a flag it stands on the map, and goes with this panel.
    WeakPtr<Node> arrow_;
};
