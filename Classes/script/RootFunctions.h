#pragma once
#include <cstdint>
#include <string>

// Functions that scripts call without a class. A parameter that is a reference comes back as a further result.

// "A" (65) is 10, and 65 again.
std::uint8_t fromHex(std::uint8_t& code);
std::uint8_t ToHex(std::uint8_t digit);

// Names with the tag of their server: "Bob\x05" is shown as "Bob.S5". The shown name comes back too.
std::string readUserName(const std::string& wire);
std::string writeUserName(std::string& shown);

// -1, 0 or 1. Up to four numbers between dots; a missing one is 0.
int compareVersion(const std::string& a, const std::string& b);
