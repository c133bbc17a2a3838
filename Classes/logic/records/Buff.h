#pragma once
#include <cstdint>

// Messages name a buff by the sum of its number and this.
constexpr int firstBuffChange = 64;

struct Buff {
    std::uint8_t buffId = 0;
    std::uint32_t timeLeft = 0;    // seconds
    std::uint32_t moneyArena = 0;  // known to scripts, but no message brings it
};
