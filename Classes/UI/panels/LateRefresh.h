#pragma once
#include <functional>

#include "scene/Node.h"

// Gathers a burst of events into one refresh, half a second of real time after the first of them, or later, once no
// finger rests on the screen.
//   late_ = LateRefresh::create(this, [this] { refreshUI(); });
class LateRefresh : public Node {
public:
    // Child of the panel, which may remove itself while it refreshes.
    static LateRefresh* create(Node* panel, std::function<void()> refresh);

    void ask();
    // The panel has just refreshed by itself.
    void forget();

private:
    std::function<void()> refresh_;
    bool asked_ = false;
};
