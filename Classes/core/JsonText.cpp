#include "core/JsonText.h"

#include <cstring>

// Four digits; anything else counts as 0. False when the text ends before.
static bool readUnit(const char*& text, const char* end, unsigned& unit) {
    // On failure nothing has been consumed; on success the caller's pointer stands behind the four
    // digits.
    if (end - text < 4) return false;
    unit = 0;
    for (int i = 0; i < 4; ++i) {
        const char c = *text++;
        unsigned digit = 0;
        if (c >= '0' && c <= '9') digit = c - '0';
        if (c >= 'a' && c <= 'f') digit = c - 'a' + 10;
        if (c >= 'A' && c <= 'F') digit = c - 'A' + 10;
        unit = unit << 4 | digit;
    }
    return true;
}

// Also halves of pairs, which no proper encoder lets through.
static void append(std::string& text, unsigned c) {
    if (c < 0x80) {
        text += char(c);
    } else if (c < 0x800) {
        text += {char(0xC0 | c >> 6), char(0x80 | (c & 0x3F))};
    } else if (c < 0x10000) {
        // The shifts bind tighter than the bitwise or. For 0x20AC the three bytes are 0xE0 | 2,
        // 0x80 | 2 and 0x80 | 0x2C, which is E2 82 AC.
        text += {char(0xE0 | c >> 12), char(0x80 | (c >> 6 & 0x3F)), char(0x80 | (c & 0x3F))};
    } else if (c <= 0x10FFFF) {
        text += {char(0xF0 | c >> 18), char(0x80 | (c >> 12 & 0x3F)), char(0x80 | (c >> 6 & 0x3F)),
                 char(0x80 | (c & 0x3F))};
    }
}

std::string decodeJsonString(const char* text) {
    if (!text) return {};
    static const char escapes[] = "\"/\\bfnrt", meanings[] = "\"/\\\b\f\n\r\t";
    const char* end = text + std::strlen(text);
    std::string result;
    while (text < end && *text != '"') {
        if (*text != '\\') {
            result += *text++;
            continue;
        }
        // A backslash as the last character discards what was decoded so far, as do the other
        // malformed cases below.
        if (++text == end) return {};
        const char escape = *text++;
        if (const char* known = std::strchr(escapes, escape)) {
            result += meanings[known - escapes];
        } else if (escape == 'u') {
            unsigned unit, low;
            if (!readUnit(text, end, unit)) return {};
            if (unit >= 0xD800 && unit <= 0xDBFF) {
                if (end - text < 6 || text[0] != '\\' || text[1] != 'u') return {};
                text += 2;
                readUnit(text, end, low);
                // Each half carries ten bits. D83D and DE00 give 0x10000 + 0x3D * 1024 + 0x200 =
                // 0x1F600.
                unit = 0x10000 + (unit & 0x3FF) * 1024 + (low & 0x3FF);
            }
            append(result, unit);
        }
    }
    return result;
}
