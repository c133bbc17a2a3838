#pragma once
#include <cstdint>
#include <string>

// The tower in which demons are sealed. No screen shows `soalCount` and `vitality`.
struct CTLockEvilTowerInfo {
    std::int16_t my_todayLayerRecord = 0;
    std::int16_t my_historyLayerRecord = 0;
    std::int16_t currentLayerCursor = 0;  // the layer looked at
    std::int16_t my_deamon_layer = 0;     // the one that the player guards, or 0
    std::int16_t player_level = 0;        // of the guard of the layer looked at
    std::int16_t suit_id = 0;             // his looks
    std::uint8_t role_class_id = 0;       // likewise, for who wears no suit
    std::uint32_t left_time_to_7pm = 0;
    std::uint32_t defend_cd_time = 0;  // seconds until the player may rob again
    std::uint32_t soalCount = 0;
    std::uint32_t acc_time = 0;  // seconds of the speed-up left
    std::uint32_t vitality = 0;
    std::uint32_t spirit = 0;  // percent of the spirit pool
    std::string player_name;   // the guard
};

// The reward for guarding a layer: pending while itemID and itemCount are both set.
struct CTLockEvilRewardInfo {
    std::int16_t layer = 0;
    std::int16_t itemID = 0;
    std::uint8_t itemCount = 0;
    std::string playerName;  // who has taken the layer over, or empty if the player held it
};

// A layer in the rank list. No screen shows the souls gained and left.
struct CTLockEvilRankInfo {
    std::int16_t sealLevel = 0;  // the layer
    std::string pname;           // its guard, or empty
    std::uint8_t plevel = 0;
    std::int16_t getSoal = 0;
    std::uint32_t soalLeft = 0;
};
