#pragma once
#include <cstdint>
#include <map>

// Idle fights on the map.
struct HookInfo {
    std::uint32_t npcId = 0;
    std::uint8_t type = 0;    // kept for scripts
    std::uint16_t count = 0;  // fights so far
    std::uint32_t time = 0;   // seconds left
    std::uint8_t max = 0;     // speed-ups left
};

// Scripts know the type. Reports keep their drops in a map.
struct CopyAutoFightDropInfo {
    std::uint16_t itemID = 0;
    std::uint8_t itemNum = 0;
};

// What a report of automatic fights tells: its `type`.
namespace AutoFightNews {
enum Type : std::uint8_t { Fighting, Over, Lost, Won, Cleared, BagFull, Payment };
}

// Report of automatic fights in a dungeon. Drops add up over successive reports.
struct CopyAutoFightInfo {
    std::uint8_t type = 0;
    std::uint8_t copyID = 0;
    std::uint8_t floorID = 0;
    std::uint8_t npcID = 0;
    std::uint8_t itemCount = 0;
    std::map<std::int32_t, std::int32_t> FightDrops;  // item to count
    std::uint8_t flag = 0;                            // of a Payment: 1 when the money has run out
    std::uint16_t gold = 0;                           // of a Payment, too; kept for scripts, like the next one
    std::uint16_t coupon = 0;
};

// The same for a formation map, whose opponents stand at flags.
struct FormationAutoFightInfo {
    std::uint8_t type = 0;
    std::uint8_t fID = 0;
    std::uint8_t flagID = 0;
    std::uint8_t itemCount = 0;
    std::map<std::int32_t, std::int32_t> FightDrops;  // item to count
    std::uint8_t flag = 0;
    std::uint16_t gold = 0;
    std::uint16_t coupon = 0;
};
