#pragma once
#include <string>
#include <vector>

#include "base/Geometry.h"
#include "scene/Motion.h"

class Label;

// Types the label's text letter by letter on the node that runs this, and then fades it.
class Subtitle : public Motion {
public:
    static Subtitle* create(Label* label, float secondsPerLetter, Point place);
    void start(Node* node) override;
    void update(float share) override;

private:
    Subtitle(Label* label, std::vector<std::string> letters, float secondsPerLetter, Point place);

    RefPtr<Label> label_;
    std::vector<std::string> letters_;
    float secondsPerLetter_;
    Point place_;
    int shown_ = -1;
    bool fading_ = false;
};
