#pragma once
#include <list>
#include <string>
#include <vector>

bool is_null_or_empty(const char* text);
// Splits at any of the delimiter characters and appends the pieces. The result is how many there are then.
int string_split(const char* text, const char* delimiters, std::vector<std::string>& pieces, int skipEmpty = 0);

class StringUtility {
public:
    static std::list<std::string> splitStringByString(const std::string& text, const std::string& separator);
};
