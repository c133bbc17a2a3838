#pragma once

// The duel ranking and the trials.
namespace ArenaRules {

// In silver, by the best rank on the page that is left.
constexpr unsigned flipFee(unsigned firstRank) {
    return firstRank >= 500 ? 10 : 100;
}

constexpr int opponentsOfTrial = 5;

}  // namespace ArenaRules
