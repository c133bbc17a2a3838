#pragma once
#include <string>
#include <vector>

// Holes in equipment and the gems that go into them. A gem's kind is 500 to 515: 5003 is the third level of kind 500.
namespace EmbedRules {

constexpr int holes = 6;
// Items: two stones that take gems out, and the charm that saves gems when combining them fails.
constexpr int coarseStone = 504, fineStone = 505, gemCharm = 513;
// The gems that the tutorial has the player set.
constexpr int firstLessonGem = 5033, secondLessonGem = 5065;

struct Punch {
    int stone;
    const char* name;
    int chance;  // in percent
};
// For the hole that opens next, from 0.
Punch punch(int hole);
// Whether only the fine stone takes the gem out.
bool isOverDegreeThreeJewl(int gem);

// The kinds that fit an item type; none for what is no gear.
std::vector<int> kinds(int itemType);
std::string kindTitle(int itemType, int kind);
// Whether the bag has one that gives the kind a tab.
bool holdsKind(int kind);
// A gem that the bag lacks, and can make out of three of the level below.
bool isJewlCombine(int gem);

struct Offer {
    int gem;
    bool toCombine;
    bool operator==(const Offer&) const = default;
};
// What the bag holds or can make of these kinds, by id.
std::vector<Offer> offers(const std::vector<int>& kinds);

}  // namespace EmbedRules
