#pragma once
#include <array>
#include <cstdint>
#include <span>

// Charms that speed up practice or the idle fight for some hours. Of the three buffs of each kind one runs at a time.
namespace CharmRules {

enum Buff { Practice = 4, Hook = 5, HighHook = 6, BestPractice = 22, HighPractice = 23, BestHook = 24 };

struct Charm {
    int itemId;
    int buff;
    int hours;
    int mostHours;  // that the buff may have left
    // The buffs that it ends, in the order in which the player is warned of them.
    std::array<int, 2> conflicts;
};

std::span<const Charm> all();
// Null for any other item.
const Charm* find(int itemId);
// With "符" behind it, also the name of its charms.
const char* buffName(int buff);

// The experience that the idle fight brings under this buff.
int hookPercent(int buff);

// How many of `count` charms fit onto a buff that has so many seconds left.
int usable(const Charm& charm, int count, std::uint32_t secondsLeft);
// Whether the buff is in the last hour that it can hold. One that has more from elsewhere is not.
bool isAtLimit(const Charm& charm, std::uint32_t secondsLeft);

}  // namespace CharmRules
