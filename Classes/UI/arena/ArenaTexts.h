#pragma once
#include <string>

#include "base/Geometry.h"

struct ArenaInfo;

namespace arena {

// -- Duels
std::string rivalCaption(const ArenaInfo& rival);

// -- Trials
enum TrialState { Open, Won, Abandoned };

struct TrialAward {
    int item = 0, count = 0;
};
// "1001:5". Anything but two pieces is no award.
TrialAward trialAward(const std::string& text);
// Empty for a state that has none.
std::string trialFrame(int state, int difficulty);
Colour difficultyColour(int difficulty);
int opponentHead(int career, int sex);
// The server counts those who are left.
int opponentsBeaten(int left);

}  // namespace arena
