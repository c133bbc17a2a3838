#pragma once
#include <cstdint>
#include <string>

// A festive effect waiting to be played.
struct ShowLoveEntry {
    std::int32_t type = 0;  // 1 or 2
    std::string text;       // on the banner
};
