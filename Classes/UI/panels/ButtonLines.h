#pragma once
#include <vector>

#include "base/Geometry.h"

class Node;

// A row or column of square buttons on a map, in points of its panel.
struct ButtonLine {
    Point first;     // the middle of the first button
    Point step;      // to the next one; its length is a button's side
    Point nextLine;  // from a line to the one in which it goes on
};

// The places of so many buttons, in points of the panel. A line leaves out what is taken (boxes on the stage), and at
// the window's edge it goes on in a further one.
std::vector<Point> lineUp(const Node* panel, size_t count, const ButtonLine& line, const std::vector<Rect>& taken);

// What the lines have to leave free.
namespace takenBy {
// With the buttons that hang on its lower edge.
Rect profileCard();
Rect chatButton();
// The activities and, below them, the task tracker.
Rect topBar();
}  // namespace takenBy
