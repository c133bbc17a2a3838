#pragma once
#include <string>
#include <vector>

#include "UI/common/base/Palette.h"

// One entry in the list of an information window. Lengths are design units.
struct DetailLine {
    static constexpr float margin = 10, indent = 20;

    std::string text;
    Colour colour = Colour::white;
    float size = 10;
    float x = margin;
    float gapAbove = 2, gapBelow = 0;
};
using DetailLines = std::vector<DetailLine>;

inline DetailLines& operator+=(DetailLines& lines, const DetailLines& more) {
    lines.insert(lines.end(), more.begin(), more.end());
    return lines;
}

// The lines with some room after them, if there are any.
inline DetailLines setOff(DetailLines lines) {
    if (!lines.empty()) lines.back().gapBelow = 5;
    return lines;
}

// The colours of the lists.
namespace ink {
using palette::green, palette::blue, palette::yellow, palette::orange, palette::red;
constexpr Colour light = palette::beige, purple{228, 80, 254};
}  // namespace ink
