/*
 * Turns stage points into view points by mirroring y: on a stage 600 high, y 100 becomes 500.
 */
#include "input/TouchDelegate.h"

#include "scene/Stage.h"

namespace {
Point fromTop(Point point) {
    return {point.x, Stage::get().getSize().height - point.y};
}
}  // namespace

Point Touch::getViewStart() const {
    return fromTop(start);
}

Point Touch::getViewPrevious() const {
    return fromTop(previous);
}

Point Touch::getView() const {
    return fromTop(current);
}
