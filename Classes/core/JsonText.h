#pragma once
#include <string>

// The text inside a JSON string, up to its end or the closing quotation mark. Empty when it is malformed.
std::string decodeJsonString(const char* text);
