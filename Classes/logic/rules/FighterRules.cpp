/*
 * Orders and limits the party, counts the pills a fighter has eaten, rates his talents and keeps
 * the locks for washing them. The party is read from the shared model, while pills and talents
 * come from the fighter passed in. TalentLocks holds only row flags and no fighter, so fit has to
 * be called when the fighter or his talents change.
 */
#include "logic/rules/FighterRules.h"

#include <algorithm>
#include <tuple>

#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"

namespace FighterRules {

// One more for every ten levels, so 4 at level 39, and then 20 from level 40 on.
int partyLimit(int playerLevel) {
    return playerLevel < 40 ? playerLevel / 10 + 1 : 20;
}

bool isInFormation(int fighterId) {
    return std::ranges::any_of(model().getForm().data, [=](const auto& place) { return place.second == fighterId; });
}

std::vector<int> partyInOrder() {
    std::vector<int> ids;
    for (const auto& [id, fighter] : model().getFighters()) ids.push_back(id);
    // False sorts before true, which puts the formation first; the negated level puts higher
    // levels first, and the id settles ties.
    auto rank = [](int id) { return std::tuple(!isInFormation(id), -model().findFighter(id)->level, id); };
    // The lowest id is the character's.
    if (!ids.empty()) std::ranges::sort(ids.begin() + 1, ids.end(), {}, rank);
    return ids;
}

// -- Pills

int eaten(const Fighter& fighter, const Pill& pill) {
    const auto found = fighter.pills.find(pill.key);
    return found == fighter.pills.end() ? 0 : found->second;
}

int eatenInAll(const Fighter& fighter) {
    int all = 0;
    for (const auto& [key, count] : fighter.pills) all += count;
    return all;
}

// -- Talents

std::array<Talent, talentRows> talents(const Fighter& fighter) {
    return {{{fighter.type1, fighter.value1}, {fighter.type2, fighter.value2}, {fighter.type3, fighter.value3}}};
}

int talentCount(const Fighter& fighter) {
    return int(std::ranges::count_if(talents(fighter), [](Talent talent) { return talent.type != 0; }));
}

Band band(Talent talent) {
    // In percent, by type.
    constexpr float best[] = {0, 25, 30, 30, 25, 30, 4, 15, 4, 4, 4, 6, 4, 4, 4};
    // Has to come before the division, since the best value of type 0 is 0.
    if (talent.type == 0) return Band::None;
    if (talent.type >= std::size(best)) return Band::Odd;
    // A float held against doubles: exactly 40 % is blue already, exactly 90 % still purple.
    const float ratio = float(talent.value) / 100 / best[talent.type];
    if (ratio <= 0 || ratio > 1) return Band::Odd;
    // Type 1 has a best of 25 %, so a value of 2000, which is 20 %, gives 0.8 and is purple.
    return ratio <= 0.4 ? Band::Green : ratio <= 0.7 ? Band::Blue : ratio <= 0.9 ? Band::Purple : Band::Orange;
}

int TalentLocks::count() const {
    return int(std::ranges::count(rows_, true));
}

// Locks on rows 0 and 2 give 16 + 64 = 80, leaving the low four bits for the mode.
int TalentLocks::bits() const {
    int all = 0;
    for (int row = 0; row < talentRows; ++row) all |= isLocked(row) ? bit(row) : 0;
    return all;
}

// Unlocking always works. Locking needs a talent in the row and another one left open: three
// talents allow two locks, a single one allows none. A refused lock simply leaves the row open.
void TalentLocks::toggle(const Fighter& fighter, int row) {
    bool& locked = rows_[std::size_t(row)];
    locked = !locked && talents(fighter)[std::size_t(row)].type != 0 && count() + 1 < talentCount(fighter);
}

void TalentLocks::fit(const Fighter& fighter) {
    // All locks are cleared first because toggle would open a row that is still locked. They are
    // then set again from row 0 up, so the lower rows win when fewer are allowed.
    const TalentLocks wanted = std::exchange(*this, {});
    for (int row = 0; row < talentRows; ++row)
        if (wanted.isLocked(row)) toggle(fighter, row);
}

}  // namespace FighterRules
