#pragma once
#include <string>

#include "scene/Layer.h"

// A line near the top of the scene that grows, waits and goes.
class TopLog : public Layer {
public:
    static TopLog* create(Node* parent, const std::string& text);
    void onActionEndded() { removeFromParent(); }
};
