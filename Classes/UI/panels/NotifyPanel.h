#pragma once
#include <string>

#include "scene/Layer.h"

// A notice of one line at the top of the window. There is one at a time. It is ready for use, though nothing in the
// game shows any so far.
class NotifyPanel : public Layer {
public:
    // 0 seconds is until hide().
    static NotifyPanel* create(Node* parent, const std::string& text, float seconds);
    static void hide();

private:
    NotifyPanel() = default;
};
