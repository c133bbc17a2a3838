#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

struct RoomMemberInfo {
    std::uint64_t Id = 0;
    std::string name;
    std::uint8_t lv = 0;
    std::uint8_t color = 0;
    std::uint16_t headId = 0;
};

struct RoomInfo {
    std::uint32_t roomId = 0;
    std::uint64_t leaderId = 0;
    std::uint8_t st = 0;  // the least level to come in
    std::uint8_t ed = 0;  // the end of that range, which no screen uses
    std::uint8_t hasPWD = 0;
    std::uint8_t count = 0;
    std::list<RoomMemberInfo> RoomMembers;
};

// One page of the hall in which teams gather.
struct CopyHallRoomsInfo {
    std::uint32_t max = 0;    // rooms in the hall
    std::uint32_t index = 0;  // first place of the page
    std::uint8_t type = 0;    // kept for scripts
    std::uint8_t count = 0;   // rooms in the page
    // By place, from 0.
    std::map<std::int32_t, RoomInfo> CopyHallRooms;
};

struct HeroInfo {
    std::uint32_t Id = 0;
    std::uint8_t lv = 0;
    std::uint8_t color = 0;
};

struct CurrentRoomMemberInfo {
    std::uint64_t Id = 0;
    std::string name;
    std::uint8_t status = 0;  // 1 when he is ready
    std::uint8_t lv = 0;
    std::uint8_t color = 0;
    std::uint16_t headId = 0;
    std::uint16_t rankId = 0;  // kept for scripts
    std::uint8_t count = 0;
    std::list<HeroInfo> HeroInfos;
};

// The team room the player is in.
struct CopyCurrentRoomInfo {
    std::uint32_t roomId = 0;
    std::uint64_t leaderId = 0;
    std::uint8_t st = 0;  // the least level to come in
    std::uint8_t count = 0;
    // By place, from 0.
    std::map<std::int32_t, CurrentRoomMemberInfo> CurrentRoomMemberInfos;
};
