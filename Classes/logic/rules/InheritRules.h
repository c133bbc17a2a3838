#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

struct Equipment;
struct ExProp;

// Moving what was invested in one piece of equipment to another.
namespace InheritRules {

enum Option { EnhanceLevel = 0, ExtraAttributes = 1, Gems = 2, SoulLevels = 3 };

// How a request names the options, and the transfer between shapeshift trumps.
constexpr int flags[] = {0x01, 0x20, 0x02, 0x04}, transferFlag = 0x08;

enum Verdict { Allowed, Refused, Warned };
struct State {
    int state = Allowed;
    std::string reason;
};
// What can be moved from one piece to the other, by Option. The pieces go by their running numbers.
std::map<int, State> options(int sourceId, int targetId);
// Whether one shapeshift trump can take over from the other.
State transfer(int sourceId, int targetId);

// The extra attributes of both pieces afterwards.
void attributesAfter(const Equipment& source, const Equipment& target, std::list<ExProp>& sourceAfter,
                     std::list<ExProp>& targetAfter);

// Parts of an attribute's maximum, in percent. The table came with the game: rows go by colour - 3 and are all alike,
// and only columns 0 and 1 are used.
int percentage(int row, int column);
// The part of its maximum below which an attribute never falls.
int lowestPercentage(int colour);

// The value of an extra attribute as players see it. Types 1 and 2, life and movement, are stored in points and the
// others in tenths.
inline float shownValue(int type, float value) {
    return type <= 2 ? value : value / 10;
}

// Empty for numbers that mean nothing to the player.
std::string resultText(std::uint8_t code);

}  // namespace InheritRules
