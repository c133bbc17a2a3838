#pragma once
#include <cstdint>

// What a retreat costs and what experience it brings.
namespace RetreatRules {

// As on the wire. The advanced ground is paid in gold, the normal one in taels.
enum Ground { Advanced, Normal };
constexpr int mostHours = 24;
// Gold for an hour less.
constexpr unsigned hurryPrice = 10;

constexpr unsigned pricePerHour(Ground ground) {
    return ground == Advanced ? 10 : 1000;
}
// A level outside 1 to 199 counts as the nearest.
int expPerHour(int level, Ground ground);
// What a running retreat will still bring. Any ground but 0 is the normal one.
int expectedExp(std::uint32_t secondsLeft, int ground);
// How far the bar of a fighter in retreat is filled, 0 to 1.
float expRatio(int level, std::uint64_t exp);

}  // namespace RetreatRules
