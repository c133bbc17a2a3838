/*
 * Finds a buff by number although the table writes ids as hexadecimal text, so the rows are
 * converted and compared one by one.
 */
#include "config/BuffConfig.h"

#include <climits>

#include "config/ConfigManager.h"

BuffInfo BuffConfig::getBuffInfo(int id) const {
    for (Row row : file_)
        if (dig16StrToDig10(row.text("id")) == id)
            return {.name = row.text("name"), .imgsrc = row.text("imgsrc"), .desc = row.text("desc")};
    return {};
}

int BuffConfig::dig16StrToDig10(std::string text) {
    long long value = 0;
    for (const char& c : text) {
        if (!checkValidChar(&c)) return 0;
        // An "x" adds a 0 digit: "0x1F" runs through 0, 0, 1 and ends at 31.
        value = value * 16 + getNumByChar(c);
        // Tested after each digit, so the next multiplication by 16 cannot overflow the long long.
        if (value > INT_MAX) return 0;
    }
    return int(value);
}

bool BuffConfig::checkValidChar(const char* c) {
    // getNumByChar gives 0 for unknown characters as well, so the digit 0 needs a test of its own.
    return *c == 'x' || *c == '0' || getNumByChar(*c) > 0;
}

int BuffConfig::getNumByChar(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'A' && c <= 'F') return c - 'A' + 10;
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    return 0;
}

BuffConfig* ConfigManager::getBuffConfig(std::string cacheKey) {
    return cached<BuffConfig>(cacheKey, "getBuffConfig");
}
