#pragma once
#include <cstdint>

// What is asked of the server about the clan's land.
namespace clanLand {

void requestEnter();
void requestLeave();
// Where the player flies, in percents of the map.
void requestFlight(int x, int y);
// One piece.
void requestBuy(int good);

constexpr std::uint64_t ownStones = 0;

void requestOwnStones();
void requestStonesOf(std::uint64_t memberId);
// Of a member, or of `ownStones`.
void requestHarvest(std::uint64_t owner, int stone);
// Always the next one.
void requestUnlock();
void requestRipen(int stone);

// Who guards the seats of the array.
void requestArray();
void requestGuard(int seat);
// When he guards one already.
void requestGuardForGold(int seat);
void requestReward();

}  // namespace clanLand
