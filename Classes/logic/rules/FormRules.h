#pragma once
#include <cstdint>
#include <map>
#include <set>

// Who stands where in a formation. Its cells are the slots of one side of a battle.
namespace FormRules {

// Cell to fighter; only occupied cells have an entry.
using LineUp = std::map<std::uint8_t, std::uint16_t>;

// A formation's id is its type in the hundreds and its level below.
constexpr int typeOf(int formation) {
    return formation / 100;
}

// Onto the cells of another formation: the character on the lowest, the others in their old order, as far as they fit.
LineUp carryOver(const LineUp& old, const std::set<int>& cells);

// Where a fighter can be dropped, beside the cells from 0 on.
constexpr int theList = -1, nowhere = -2;
// `theList` for one who is not in the line-up.
int cellOf(const LineUp& lineUp, int fighterId);

// Whom a line-up cannot lose.
enum class Keeps { Character, Somebody };
enum class Drop { Unchanged, Changed, Refused };
Drop drop(LineUp& lineUp, int fighterId, int target, Keeps keeps);

}  // namespace FormRules
