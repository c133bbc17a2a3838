#pragma once
#include <cstdint>

struct Skill {
    std::uint8_t idx = 0;  // place in its line
    std::uint32_t skillid = 0;
};

// The rune of one skill of a fighter. Its balls are unsealed one by one, and then lit by experience.
struct FuWenInfo {
    std::int32_t fuwenId = 0;  // the skill's class, and the rune's level in the last two digits
    std::uint32_t attrA = 0;   // experience that lights the next ball
    std::uint32_t attrB = 0;   // experience gathered
    std::uint8_t flagA = 0;    // balls lit, which is the tier
    std::uint8_t flagB = 0;    // balls unsealed, lit or not
};
