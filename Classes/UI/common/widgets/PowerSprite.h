#pragma once
#include <vector>

#include "scene/Layer.h"

class Sprite;

// The change of the player's power in drawn numbers. It goes by itself after two seconds.
class PowerSprite : public Layer {
public:
    static PowerSprite* create(int oldPower, int newPower);

private:
    PowerSprite(int oldPower, int newPower) : old_(oldPower), new_(newPower) {}
    void showWord();
    void showNewValue();
    void showDifference();
    void fadeOut();
    // A row of digits, which then slides into its place.
    void showRow(Layer* row, float from, float to);

    int old_, new_;
    float valueX_ = 0;
    Sprite* word_ = nullptr;
    std::vector<Node*> fading_;
};
