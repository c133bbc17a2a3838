#pragma once
#include <string>

// Names are given as players see them.
namespace arena {

void requestState();
// After the server has said that the ranking has changed.
void requestRanking();

// -- Duels
void requestDuel(const std::string& rival);
void requestRankAward();
enum class Rivals { Stronger = 0, Weaker = 2 };
void requestRivals(Rivals which);

// -- Trials
void requestNewTrials();
void requestStamina();
void requestTrial(int difficulty, int category);
void requestTrialFight(const std::string& opponent);
// For holders of the monthly card.
void requestAllTrialFights();
void requestNewOpponents();
void requestAbandon();
void requestClearCoolDown();
void requestTrialAward();

}  // namespace arena
