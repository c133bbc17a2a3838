#pragma once
#include <cstdint>
#include <map>
#include <string>

struct ClimbTowerPlayerInfo {
    std::string name;
    std::uint32_t battleId = 0;  // report of how the player cleared the floor
    std::int16_t serverId = 0;
    std::uint8_t spare = 0;  // sent, but means nothing
    std::int16_t headId = 0;
};

// The tower climb.
struct ClimbTowerData {
    std::uint16_t floor = 0;                               // reached
    std::uint8_t awardCount = 0;                           // floor awards taken, 0 to 3
    std::uint8_t ticketCount = 0;                          // left; each battle takes one
    std::uint8_t buyCount = 0;                             // tickets bought today
    std::map<std::int32_t, ClimbTowerPlayerInfo> players;  // places 1 to 6
};
