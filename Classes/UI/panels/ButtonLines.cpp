#include "UI/panels/ButtonLines.h"

#include <algorithm>

#include "UI/common/kit/ScreenKit.h"
#include "scene/Stage.h"

std::vector<Point> lineUp(const Node* panel, size_t count, const ButtonLine& line, const std::vector<Rect>& taken) {
    // A point less on each side, since neighbours touch.
    const float side = line.step.length() - 2;
    // By the panel's place alone: in a scene that a script has scaled to nothing, a line would never leave the window.
    const Point corner = panel->convertToWorld({}) - Point(side, side) * 0.5f;
    const auto boxAt = [&](Point at) { return Rect(corner + at, {side, side}); };
    const auto isInWindow = [&](Point at) {
        const Rect box = boxAt(at), window({}, Stage::get().getSize());
        return window.contains(box.origin()) && window.contains({box.right(), box.top()});
    };

    std::vector<Point> places;
    for (Point start = line.first; places.size() < count && isInWindow(start); start = start + line.nextLine)
        for (Point at = start; places.size() < count && isInWindow(at); at = at + line.step)
            if (std::ranges::none_of(taken, [&](const Rect& box) { return box.intersects(boxAt(at)); }))
                places.push_back(at);
    // More than the whole window holds.
    places.resize(count, line.first);
    return places;
}

static Rect atLeftEdge(float y, Size size) {
    return {0, y, ui().getSize(ui().getNotachRect().x) + size.width, size.height};
}

Rect takenBy::profileCard() {
    const Size size = ui().getSize(232, 84);
    return atLeftEdge(Stage::get().getSize().height - size.height, size);
}

Rect takenBy::chatButton() {
    return atLeftEdge(0, ui().getSize(40, 40));
}

Rect takenBy::topBar() {
    const Size window = Stage::get().getSize();
    const float height = ui().getSize(89);
    return {0, window.height - height, window.width, height};
}
