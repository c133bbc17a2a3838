/*
 * Splits a text into lines by adding up the font's advances. When a character would pass the
 * width, the scan goes back to the last place where a break is allowed and starts the next line
 * there. The line breaks themselves belong to no line.
 */
#include "draw/TextLines.h"

#include "base/Utf8.h"
#include "draw/Font.h"

// Chinese characters and their punctuation.
static bool isWide(char32_t code) {
    return code >= 0x2E80;
}

static bool mayBreakBetween(char32_t before, char32_t after) {
    return (isWide(before) || isWide(after) || before == ' ') && !utf8::isClosing(after);
}

std::vector<TextLine> linesOf(const std::vector<char32_t>& text, Font& font, float width) {
    std::vector<TextLine> lines;
    TextLine line;
    size_t cut = 0;  // the last place where this line may end
    float x = 0;     // including spaces, which may stand over the edge
    for (size_t i = 0; i < text.size(); ++i) {
        char32_t code = text[i];
        if (code == '\n') {
            line.end = i;
            lines.push_back(line);
            line = {i + 1, i + 1};
            x = 0;
            continue;
        }
        // A cut left from an earlier line is not beyond line.first, so it needs no reset.
        if (i > line.first && mayBreakBetween(text[i - 1], code)) cut = i;
        float advance = font.getAdvance(code);
        if (width > 0 && x + advance > width && code != ' ' && i > line.first) {
            // With advances of 10 and a width of 50, "aaa bbb" overflows at index 5; the cut is 4,
            // the width without the space 30, and the scan resumes at 4.
            line.end = cut > line.first ? cut : i;
            line.width = 0;
            size_t last = line.end;
            while (last > line.first && text[last - 1] == ' ') --last;
            for (size_t k = line.first; k < last; ++k) line.width += font.getAdvance(text[k]);
            lines.push_back(line);
            i = line.end - 1;
            line = {line.end, line.end};
            x = 0;
            continue;
        }
        x += advance;
        line.width = x;
    }
    line.end = text.size();
    lines.push_back(line);
    return lines;
}
