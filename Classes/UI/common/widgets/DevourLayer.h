#pragma once
#include <string>

#include "scene/Layer.h"

class FightingPlayer;

// An invisible square over a figure. A tap makes the figure attack once; then it rests for a moment. It hears touches
// before every screen and swallows none. The caller adds it.
class DevourLayer : public Layer {
public:
    static DevourLayer* create(Node* unused, Size size, FightingPlayer* figure);

    // The square's lower-left corner on the stage. Without one no touch is taken.
    void setRectPosition(Point corner);
    // Where the figure is put when tapped, in percents of its parent.
    void setNextPos(Point percents) { nextPosition_ = percents; }
    // A name that the owner may give it; the square has no use for it itself.
    void setId(const std::string& id) { id_ = id; }
    void ChangeFlag(float = 0) { ready_ = true; }

    bool onTouchBegan(Touch& touch) override;
    void onExit() override;

private:
    DevourLayer(Size size, FightingPlayer* figure);

    Rect square_;
    WeakPtr<FightingPlayer> figure_;
    bool ready_ = true;
    std::string id_ = "-1";
    Point nextPosition_{46, 44};
};
