#pragma once
#include <string>

// The text inside a JSON string, up to its end or the closing quotation mark. Empty when it is malformed. For scripts,
// which search an answer for a name and hand over what follows.
std::string decodeJsonString(const char* text);
