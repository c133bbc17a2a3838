#pragma once
#include <string>
#include <vector>

#include "base/Geometry.h"

// A package of its own for each test program, with pictures painted in letters.
namespace pictures {
// Rows from the top: r, g, b, w (white), k (black), anything else is transparent. Each letter is a square of `cell`
// pixels.
void paint(const std::string& name, const std::vector<std::string>& rows, int cell = 10);
void write(const std::string& name, const std::string& text);

// The letter of the colour at a place on the stage, as drawn now; "?" for a mixture.
char at(Point onStage);
}  // namespace pictures
