/*
 * Moves fighters between the cells of a formation and the list beside it. A line-up maps cells to
 * fighter ids, and a fighter found in no cell counts as being in the list. drop changes the
 * line-up only when it returns Changed.
 */
#include "logic/rules/FormRules.h"

#include <algorithm>
#include <vector>

#include "logic/rules/FighterRules.h"

namespace FormRules {

using FighterRules::isCharacter;

// The character takes the lowest new cell and the others follow in their old order. With fewer
// cells than fighters the last ones are left out; spare cells stay empty.
LineUp carryOver(const LineUp& old, const std::set<int>& cells) {
    std::vector<std::uint16_t> order;
    const auto character = std::ranges::find_if(old, [](const auto& place) { return isCharacter(place.second); });
    if (character != old.end()) order.push_back(character->second);
    for (const auto& [cell, fighter] : old)
        if (!isCharacter(fighter)) order.push_back(fighter);

    LineUp lineUp;
    auto next = order.begin();
    for (int cell : cells)
        if (next != order.end()) lineUp[std::uint8_t(cell)] = *next++;
    return lineUp;
}

int cellOf(const LineUp& lineUp, int fighterId) {
    for (const auto& [cell, fighter] : lineUp)
        if (fighter == fighterId) return cell;
    return theList;
}

Drop drop(LineUp& lineUp, int fighterId, int target, Keeps keeps) {
    const int source = cellOf(lineUp, fighterId);
    if (target == nowhere || target == source) return Drop::Unchanged;
    if (target == theList) {
        // Depending on keeps, either the character may not leave or the last fighter may not.
        if (keeps == Keeps::Character ? isCharacter(fighterId) : lineUp.size() == 1) return Drop::Refused;
        lineUp.erase(std::uint8_t(source));
        return Drop::Changed;
    }
    const auto holder = lineUp.find(std::uint8_t(target));
    if (source == theList) {
        // A fighter from the list pushes the holder out of the line-up, which must not happen to a
        // protected character.
        if (keeps == Keeps::Character && holder != lineUp.end() && isCharacter(holder->second)) return Drop::Refused;
    } else if (holder != lineUp.end()) {
        // Two fighters swap cells. The holder has to be moved before the target cell is
        // overwritten below.
        lineUp[std::uint8_t(source)] = holder->second;
    } else {
        lineUp.erase(std::uint8_t(source));
    }
    lineUp[std::uint8_t(target)] = std::uint16_t(fighterId);
    return Drop::Changed;
}

}  // namespace FormRules
