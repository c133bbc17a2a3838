#pragma once
#include <cstdint>

namespace tower {

void requestState();
void requestBattle(int floor);
// The same, without the battle to watch.
void requestQuickBattle(int floor);
void requestReplay(int floor, std::uint32_t battleId);
void requestAward(int floor);
void requestBuyTicket();

}  // namespace tower
