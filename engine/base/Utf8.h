#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// Text of any origin. Broken bytes read as U+FFFD and never throw.
namespace utf8 {
std::vector<char32_t> decode(std::string_view text);
void append(std::string& text, char32_t codePoint);
std::string encode(const std::vector<char32_t>& text);
// One string for each code point.
std::vector<std::string> split(std::string_view text);
int length(std::string_view text);
// Punctuation with which no line begins.
bool isClosing(char32_t codePoint);
}  // namespace utf8
