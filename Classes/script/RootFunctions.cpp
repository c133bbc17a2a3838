/*
 * Converts hex digits, adds server tags to names and takes them off, and compares versions. The
 * names are left to ServerName. A version is first split into four numbers, so that 1.10 comes
 * after 1.9, which a comparison of the texts would get wrong.
 */
#include "script/RootFunctions.h"

#include <array>
#include <cstdlib>

#include "logic/ServerName.h"

std::uint8_t fromHex(std::uint8_t& code) {
    // "A" is 65 - 55 = 10. Only digits and capitals are provided for: "a" (97) would give 42.
    return std::uint8_t(code >= '0' && code <= '9' ? code - '0' : code - 55);
}

std::uint8_t ToHex(std::uint8_t digit) {
    return std::uint8_t(digit < 10 ? digit + '0' : digit + 55);
}

std::string readUserName(const std::string& wire) {
    return ServerName::withServer(wire);
}

std::string writeUserName(std::string& shown) {
    return ServerName::wire(shown);
}

namespace {
std::array<long, 4> numbersOf(std::string version) {
    std::array<long, 4> numbers{};
    for (long& number : numbers) {
        const auto dot = version.find('.');
        // A rest that begins or ends with a dot counts for nothing.
        if (dot == 0 || dot == version.size() - 1) break;
        number = std::strtol(version.c_str(), nullptr, 10);
        if (dot == std::string::npos) break;
        version.erase(0, dot + 1);
    }
    return numbers;
}
}  // namespace

int compareVersion(const std::string& a, const std::string& b) {
    const auto left = numbersOf(a), right = numbersOf(b);
    return left == right ? 0 : left < right ? -1 : 1;
}
