#pragma once
#include <list>
#include <string>

namespace daily {

struct Weekday {
    int number;  // Monday is 1
    const char* name;
    const char* bonus;
    float fillWidth;  // of the week's strip, as a scale
};
// Monday for a number that is no day.
const Weekday& weekday(int number);

// Why the experience of a missed world boss cannot be had, by a state other than 0.
const char* makeUpRefusal(unsigned state);

// How much of the bar so many activity points fill, from 0 to 1.
float barFraction(int points);

// "1/3": the entries into a kind of dungeon that were used today, and all there are.
template <class Counts>
std::string entries(const Counts& counts) {
    return std::to_string(counts.curCount) + "/" + std::to_string(counts.freeCount + counts.payCount);
}
// The record that counts, all 0 before the server has told one.
template <class Counts>
Counts latest(const std::list<Counts>& records) {
    return records.empty() ? Counts() : records.back();
}

}  // namespace daily
