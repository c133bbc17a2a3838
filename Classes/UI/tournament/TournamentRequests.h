#pragma once
#include <cstdint>

#include "UI/tournament/TournamentRules.h"

// All but the report are answered by EventType_GlobalServerBattle, with the "type" named here.
namespace tournament {

void requestState();        // "common_info"
void requestSignupState();  // "signup_info"
// "automatch_info" or "32_info", twice: the player's own reports, then how many are left.
void requestReports(GSPanelID stage);
// "8_info", "4_info", "semi_info" or "finals_info"
void requestBracket(GSPanelID stage, int division);

void requestSignup();                                    // "signup_op"
void requestBet(int phase, int division, int position);  // "bet_op"
void requestSyncSoul();                                  // "sync_god_op": the tournament copies the player's soul anew
void requestAdore(bool withGold);                        // "adore_op"

void requestHistory();   // "gsb_list_info"
void requestChampion();  // "gsb_player_info"

// Waits for the battle, which then plays by itself.
void requestBattle(std::uint32_t reportId);

}  // namespace tournament
