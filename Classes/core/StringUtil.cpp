/*
 * Cuts texts in two ways: string_split at any single character of a set, splitStringByString at a
 * whole separator. With ",", "a,,b" gives "a", "" and "b"; skipEmpty drops the middle one.
 */
#include "core/StringUtil.h"

bool is_null_or_empty(const char* text) {
    return !text || !*text;
}

int string_split(const char* text, const char* delimiters, std::vector<std::string>& pieces, int skipEmpty) {
    if (is_null_or_empty(text)) return 0;
    const std::string whole = text;
    for (std::size_t start = 0;;) {
        // Null delimiters count as an empty set: nothing is found and the whole text is one piece.
        const std::size_t end = whole.find_first_of(delimiters ? delimiters : "", start);
        std::string piece = whole.substr(start, end == std::string::npos ? end : end - start);
        if (!skipEmpty || !piece.empty()) pieces.push_back(std::move(piece));
        if (end == std::string::npos) return int(pieces.size());
        start = end + 1;
    }
}

std::list<std::string> StringUtility::splitStringByString(const std::string& text, const std::string& separator) {
    // An empty separator would be found at every start without moving it on, and the loop would
    // not end.
    if (separator.empty()) return {text};
    std::list<std::string> pieces;
    for (std::size_t start = 0;;) {
        const std::size_t end = text.find(separator, start);
        pieces.push_back(text.substr(start, end == std::string::npos ? end : end - start));
        if (end == std::string::npos) return pieces;
        start = end + separator.size();
    }
}
