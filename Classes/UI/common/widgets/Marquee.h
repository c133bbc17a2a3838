#pragma once
#include <string>
#include <vector>

#include "base/Handler.h"
#include "scene/Node.h"

class Label;

// A strip in which texts run from right to left, one after the other. Its origin is its centre. Sizes in points.
class Marquee : public Node {
public:
    static Marquee* create(float width, float height, Colour background);

    void addItem(const std::string& text, Colour colour);
    // Passes over all texts; -1 for ever, 0 none.
    void setRepeatCount(int passes) { repeatCount_ = passes; }
    void setFinishCallback(Handler<> finished) { finished_ = std::move(finished); }
    // Once, after the texts have been added.
    void startScroll();
    void update(float dt) override;

    // Seconds for one text.
    float duration = 5;
    // How far a text runs: 0 through the whole strip, 1 as far as the strip is wide, 2 until it stands in the middle.
    int travelMode = 0;

private:
    struct marqueeItem {
        std::string text;
        Colour colour;
    };
    enum State { Idle, Scrolling, Finished };

    void showAt(float x);

    std::vector<marqueeItem> items_;
    Label* label_ = nullptr;
    float elapsed_ = 0, distance_ = 0, textWidth_ = 0;
    int repeatCount_ = -1, passes_ = 0, index_ = 0;
    State state_ = Idle;
    Handler<> finished_;
};
