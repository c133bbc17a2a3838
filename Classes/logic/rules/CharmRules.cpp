/*
 * Holds the table of charms and works out how many more of one fit onto a running buff. The limits
 * count in hours while the time left comes in seconds, so both limit checks convert through
 * hoursBegun.
 */
#include "logic/rules/CharmRules.h"

#include <algorithm>

namespace CharmRules {
namespace {

constexpr int hour = 3600;  // in seconds
constexpr int year = 8760;  // in hours

// clang-format off
constexpr Charm charms[] = {
    // item, buff, hours, most hours, the buffs that it ends
    {  57, Practice,       1,   99, {BestPractice, HighPractice}},
    {9093, HighPractice,   1,   99, {BestPractice, Practice}},
    {9133, BestPractice, 100, year, {HighPractice, Practice}},
    {  55, Hook,           1,   99, {BestHook, HighHook}},
    {  56, HighHook,       1,   99, {BestHook, Hook}},
    {9126, BestHook,     100, year, {HighHook, Hook}},
    {9141, BestHook,       8, year, {HighHook, Hook}},
    {9142, BestHook,      16, year, {HighHook, Hook}},
    {9143, BestHook,      24, year, {HighHook, Hook}},
};
// clang-format on

int hoursBegun(std::uint32_t seconds) {
    // Rounds up: 3600 seconds are 1 hour, 3601 are 2. The wider type keeps the sum from wrapping
    // near the top of 32 bits.
    return int((std::int64_t(seconds) + hour - 1) / hour);
}

}  // namespace

std::span<const Charm> all() {
    return charms;
}

const Charm* find(int itemId) {
    const auto charm = std::ranges::find(charms, itemId, &Charm::itemId);
    return charm == std::end(charms) ? nullptr : charm;
}

const char* buffName(int buff) {
    // clang-format off
    switch (buff) {
        case Practice:     return "修为加速";
        case HighPractice: return "高级修为加速";
        case BestPractice: return "超值修为加速";
        case Hook:         return "初级挂机加速";
        case HighHook:     return "高级挂机加速";
        case BestHook:     return "超值挂机加速";
        default:           return "";
    }
    // clang-format on
}

// Buffs that aren't for the idle fight, and unknown ones, give the plain 100.
int hookPercent(int buff) {
    return buff == Hook ? 120 : buff == HighHook || buff == BestHook ? 150 : 100;
}

int usable(const Charm& charm, int count, std::uint32_t secondsLeft) {
    // Only whole charms count: with nothing left of the buff, 8760 / 100 lets 87 of item 9133 fit.
    // A buff already beyond the limit gives 0, not a negative count.
    return std::min(count, std::max(charm.mostHours - hoursBegun(secondsLeft), 0) / charm.hours);
}

bool isAtLimit(const Charm& charm, std::uint32_t secondsLeft) {
    return hoursBegun(secondsLeft) == charm.mostHours;
}

}  // namespace CharmRules
