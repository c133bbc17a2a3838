/*
 * Converts between UTF-8 and code points. All reading goes through take, which uses up at least
 * one byte each time, so the loops over it end on any input. Writing goes through append, which
 * puts U+FFFD in place of codes that UTF-8 cannot carry.
 */
#include "base/Utf8.h"

namespace {
constexpr char32_t broken = 0xFFFD;

// Takes the first code point off the text, which is not empty.
char32_t take(std::string_view& text) {
    auto first = static_cast<unsigned char>(text[0]);
    // Bytes that cannot begin a code point, such as 0x80 or 0xC0, get length 0.
    size_t length = first < 0x80                    ? 1
                    : first >= 0xC2 && first < 0xE0 ? 2
                    : first >= 0xE0 && first < 0xF0 ? 3
                    : first >= 0xF0 && first < 0xF5 ? 4
                                                    : 0;
    // The mask keeps the lead byte's own bits: E4 B8 AD starts as 4, then grows to 0x138 and
    // 0x4E2D.
    char32_t code = length == 1 ? first : length ? first & (0x7F >> length) : broken;
    size_t used = 1;
    // Stops before a byte that does not continue the sequence, which is then read afresh: E4 41
    // gives U+FFFD and A.
    for (; used < length && used < text.size() && (text[used] & 0xC0) == 0x80; ++used)
        code = code << 6 | (text[used] & 0x3F);
    // The smallest code for each length, so that overlong spellings are refused: E0 80 80 would be
    // 0.
    static constexpr char32_t least[] = {0, 0, 0x80, 0x800, 0x10000};
    bool whole =
        length && used == length && code >= least[length] && code <= 0x10FFFF && (code < 0xD800 || code > 0xDFFF);
    text.remove_prefix(used);
    return whole ? code : broken;
}
}  // namespace

std::vector<char32_t> utf8::decode(std::string_view text) {
    std::vector<char32_t> result;
    result.reserve(text.size());
    while (!text.empty()) result.push_back(take(text));
    return result;
}

void utf8::append(std::string& text, char32_t code) {
    if (code > 0x10FFFF || (code >= 0xD800 && code <= 0xDFFF)) code = broken;
    auto tail = [&](int shift) { text += char(0x80 | (code >> shift & 0x3F)); };
    if (code < 0x80) {
        text += char(code);
    } else if (code < 0x800) {
        text += char(0xC0 | code >> 6);
        tail(0);
    } else if (code < 0x10000) {
        text += char(0xE0 | code >> 12);
        tail(6);
        tail(0);
    } else {
        // U+1F600 becomes F0 9F 98 80.
        text += char(0xF0 | code >> 18);
        tail(12);
        tail(6);
        tail(0);
    }
}

std::string utf8::encode(const std::vector<char32_t>& text) {
    std::string result;
    for (char32_t code : text) append(result, code);
    return result;
}

std::vector<std::string> utf8::split(std::string_view text) {
    std::vector<std::string> result;
    while (!text.empty()) append(result.emplace_back(), take(text));
    return result;
}

// Each broken sequence counts as one, just as decode yields it.
int utf8::length(std::string_view text) {
    int count = 0;
    for (; !text.empty(); ++count) take(text);
    return count;
}

bool utf8::isClosing(char32_t codePoint) {
    return std::u32string_view(U"，。！？：；、）」》】”…～,.!?:;)]%~").find(codePoint) != std::u32string_view::npos;
}
