#include "app/Hand.h"

#include "app/Frames.h"
#include "input/Touches.h"
#include "scene/Scene.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"

namespace hand {

void wait(int count) {
    for (; count > 0 && !FrameLoop::get().hasEnded(); --count) frames::next();
}

void tap(Point at) {
    touches::began(0, at);
    wait(1);
    touches::ended(0, at);
    wait(1);
}

void drag(Point from, Point to) {
    constexpr int steps = 10;
    touches::began(0, from);
    for (int i = 1; i <= steps; ++i) {
        wait(1);
        touches::moved(0, from + (to - from) * (float(i) / steps));
    }
    // Rests before it lets go, so that nothing glides on.
    wait(10);
    touches::ended(0, to);
    wait(1);
}

namespace {
struct Found {
    Node *exact = nullptr, *partly = nullptr;
};

void search(Node* node, const std::string& text, Found& found) {
    if (!node->isVisible()) return;
    std::string shown = node->getShownText();
    if (shown.find(text) != std::string::npos && node->getOpacity() > 0 &&
        Rect({}, Stage::get().getSize()).contains(middleOf(node)) && node->hit(middleOf(node)))
        (shown == text ? found.exact : found.partly) = node;
    for (const auto& child : node->getChildren()) search(child, text, found);
}
}  // namespace

Node* find(const std::string& text) {
    Found found;
    if (Scene* scene = Stage::get().getScene(); scene && !text.empty()) search(scene, text, found);
    return found.exact ? found.exact : found.partly;
}

Point middleOf(const Node* node) {
    return node->getWorldBox().centre();
}

bool tap(const std::string& text) {
    Node* node = find(text);
    if (node) tap(middleOf(node));
    return node;
}

}  // namespace hand
