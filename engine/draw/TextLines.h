#pragma once
#include <cstddef>
#include <vector>

class Font;

// A line of a text, from its first character to before its end.
struct TextLine {
    std::size_t first = 0, end = 0;
    float width = 0;
};

// Cuts the text at its line breaks and, with a width, where it would grow wider.
std::vector<TextLine> linesOf(const std::vector<char32_t>& text, Font& font, float width);
