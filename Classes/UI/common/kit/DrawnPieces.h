#pragma once
#include <optional>
#include <string>

#include "base/Geometry.h"

class Layer;
class Node;

// Numbers drawn from digit pictures. All sizes in points.
struct DigitLook {
    std::string sheet;   // "zzz/num.plist"
    std::string format;  // "num_yellow_%d.png"
    Size cell;
    // Cells of the row, 0 for as many as there are digits. Digits fill them from the right.
    int cells = 0;
    // From one digit to the next, 0 for the width of a cell.
    float step = 0;
    // The row's size, 0 for that of its cells, and the empty space on its right.
    Size size = {};
    float margin = 0;
    // A frame for the place to the left of the digits.
    std::string sign = {};
    bool showsZero = true;
};
// The absolute value. The digits, from the last to the first, and the sign are the children.
Layer* digitRow(long long number, const DigitLook& look);
int digitCount(long long number);

// Width: one scale, by the width, with two points to spare on each side. Both: each axis apart, to the edge.
enum class Fit { Width, Both };
// A picture of size 0 gets the scale 1.
void fitInto(Node* picture, Size box, Fit fit = Fit::Width);

// The pictures of a frame in eight pieces: top, top_left, top_right, left, right, bottom, bottom_left, bottom_right.
struct FrameLook {
    std::string folder;  // "common/frame/1/"
    float corner = 0;    // corners are square
    float edge = 0;      // the length of an edge's picture
    std::optional<Colour> fill;
};
void frameBox(Node* node, const Rect& rect, const FrameLook& look);
