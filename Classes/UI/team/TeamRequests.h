#pragma once
#include <cstdint>
#include <string>

namespace team {

constexpr int roomsOnPage = 6;

void requestEnterHall(int copyId, int difficulty);
void requestLeaveHall(int copyId, int difficulty);
// Pages count from 1.
void requestRooms(int page);

// A room without a password has an empty one.
void requestCreate(const std::string& password, int leastLevel);
void requestJoin(std::uint32_t roomId, const std::string& password);
void requestQuickJoin();

// Of the room that the player is in.
void requestDetails();
void requestLeaveRoom();
void requestReady(bool ready);
void requestKick(std::uint64_t memberId);
void requestSwap(int slot, int otherSlot);
void requestBattle();

}  // namespace team
