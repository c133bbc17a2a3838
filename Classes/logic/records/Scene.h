#pragma once
#include <cstdint>
#include <map>
#include <string>

struct Npc {
    std::uint16_t locID = 0;
    std::uint8_t type = 0;  // a MapObjectInfo::Type
    std::uint8_t flag = 0;  // kept for scripts
};

// The map the player is on.
struct City {
    std::uint8_t cityId = 0;
    std::uint16_t locID = 0;            // where the player stands
    std::uint16_t toLoc = 0;            // where the player is heading, 0 when standing
    std::map<std::uint32_t, Npc> npcs;  // by NPC id
};

// A player walking about in a shared room.
struct SwordPlayerInfo {
    std::string name;
    std::string clan;
    std::uint8_t cls_id = 0;  // the figure
    std::uint8_t level = 0;
    std::uint8_t color = 0;
    std::uint32_t vip_level = 0;
    std::uint16_t diamond_type = 0;  // membership of the platform
    std::uint16_t diamond_level = 0;
    std::uint32_t pos_x = 0;
    std::uint32_t pos_y = 0;
};
