#pragma once
#include <string>

#include "base/Geometry.h"

class Label;

// Another player's text on one line, no wider than the room for it: what does not fit ends in "…". Sizes in points. The
// label has its natural size and stands on the middle of its left edge.
Label* cutLine(const std::string& text, float width, float fontSize, Colour colour = Colour::white);

// For a line that must be read to its end: one that is too wide becomes smaller.
void shrinkToWidth(Label* line, float width);
