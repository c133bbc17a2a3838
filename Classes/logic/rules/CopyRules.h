#pragma once
#include <string>
#include <vector>

struct CopyCurrentRoomInfo;
struct CurrentCopyInfo;

// Who may enter a dungeon or a formation map, for how much, and what holds in a team's room.
namespace CopyRules {

// Star dungeons are played alone, and have a hard mode that is a dungeon of its own.
constexpr bool isStar(int copyId) {
    return copyId > 100;
}
constexpr int hardModeOf(int copyId) {
    return copyId + 50;
}
// The entries of the others are counted by the day.
constexpr bool isWeekly(int copyId) {
    return copyId >= 150;
}
// These have no dialog: the player enters them at once, from the map.
constexpr bool isEnteredAtOnce(int copyId) {
    return copyId >= 201;
}

// In gold: the paid entries of a day one after the other, and the one of a week.
constexpr int dailyPrices[] = {20, 40, 60}, weeklyPrice = 200;

struct Entry {
    // Unpriced: the server has a paid entry left for which there is no price to ask.
    enum Kind { Free, Paid, Unpriced, UsedUp, NormalFirst } kind;
    int gold = 0;
    bool operator==(const Entry&) const = default;
};
Entry nextEntry(const CurrentCopyInfo& state);

// The gold for the next paid entry into a formation map.
int formationPrice(int vipLevel, int paidLeft);

// The items of a table's list of goods, in which an empty text reads as one 0.
std::vector<int> drops(const std::vector<float>& goods);

// -- Teams

enum Difficulty { Normal, Hard };
constexpr int seats = 3, highestRoomLevel = 100;

// The level that a new room asks for, from what was typed.
int roomLevel(const std::string& typed);
// The captain himself never has to say so.
bool isEverybodyReady(const CopyCurrentRoomInfo& room);

}  // namespace CopyRules
