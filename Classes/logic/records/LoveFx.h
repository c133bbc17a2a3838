#pragma once
#include <cstdint>
#include <string>

// A festive effect waiting to be played.
struct ShowLoveEntry {
    std::int32_t type = 0;  // 1 roses, 2 Qixi
    std::string text;       // on the banner
};
