/*
 * Plays finger 0 of a player: a gesture is a touch begun, moved and ended through touches, with
 * frames passing in between so that the program can react to it. Each press notes its place in
 * `last`, where release() then ends the touch.
 */
#include "app/Hand.h"

#include "app/Frames.h"
#include "input/Touches.h"
#include "time/FrameLoop.h"

namespace hand {

void wait(int count) {
    for (; count > 0 && !FrameLoop::get().hasEnded(); --count) frames::next();
}

static Point last;

static void pressAtOnce(Point at) {
    touches::began(0, last = at);
}

static void release() {
    wait(1);
    touches::ended(0, last);
    wait(1);
}

void press(Point at) {
    while (touches::isResting(at) && !FrameLoop::get().hasEnded()) wait(1);
    pressAtOnce(at);
}

void tap(Point at) {
    press(at);
    release();
}

void quickTap(Point at) {
    pressAtOnce(at);
    release();
}

Point lastPlace() {
    return last;
}

void drag(Point from, Point to) {
    constexpr int steps = 10;
    press(from);
    for (int i = 1; i <= steps; ++i) {
        wait(1);
        // From x 0 to 100 the third step lies at 30; the tenth has factor 1 and lands on `to`.
        touches::moved(0, from + (to - from) * (float(i) / steps));
    }
    // Rests before it lets go, so that nothing glides on.
    wait(10);
    touches::ended(0, to);
    wait(1);
}

Node* find(const std::string& text) {
    return Target{text}.find();
}

bool tap(const std::string& text) {
    Node* node = find(text);
    if (node) tap(middleOf(node));
    return node;
}

}  // namespace hand
