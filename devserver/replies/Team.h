#pragma once
#include <cstdint>
#include <span>

#include "devserver/replies/Reply.h"

struct CopyCurrentRoomInfo;
struct CopyProgressInfo;
struct RoomInfo;

// 153: the hall of team dungeons and its rooms. Room 0 is a refusal.
namespace replies {

Reply teamProgress(std::span<const CopyProgressInfo> dungeons);
Reply teamHall(bool isInside);
Reply teamRooms(std::uint32_t total, std::uint32_t first, std::span<const RoomInfo> page);
Reply teamRoomCreated(std::uint32_t roomId);
Reply teamRoomJoined(std::uint32_t roomId);
Reply teamRoomFound(bool found);
Reply teamRoom(const CopyCurrentRoomInfo& room);
Reply teamRoomLeft();

}  // namespace replies
