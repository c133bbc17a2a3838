#pragma once
#include "scene/Layer.h"

// A small effect wherever the player touches.
class TouchPanel : public Layer {
public:
    static TouchPanel* create(Node* parent);

private:
    TouchPanel() = default;
};
