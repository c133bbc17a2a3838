#pragma once
#include <string>

#include "scene/Layer.h"

// A text that rises over the middle of the screen and fades. Queued by CommonUI::playTextAction; see notice().
class TextAction : public Layer {
public:
    static TextAction* create(Node* parent, const std::string& text, Colour colour, float fontSize, float unused,
                              int z);
    void onActionEndded() { removeFromParent(); }
};
