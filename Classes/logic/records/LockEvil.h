#pragma once
#include <cstdint>
#include <string>

// The tower in which demons are sealed.
struct CTLockEvilTowerInfo {
    std::int16_t my_todayLayerRecord = 0;
    std::int16_t my_historyLayerRecord = 0;
    std::int16_t currentLayerCursor = 0;
    std::int16_t my_deamon_layer = 0;
    std::int16_t player_level = 0;
    std::int16_t suit_id = 0;
    std::uint8_t role_class_id = 0;
    std::uint32_t left_time_to_7pm = 0;
    std::uint32_t defend_cd_time = 0;
    std::uint32_t soalCount = 0;
    std::uint32_t acc_time = 0;
    std::uint32_t vitality = 0;
    std::uint32_t spirit = 0;
    std::string player_name;
};

// The reward waiting there: pending while itemID and itemCount are both set.
struct CTLockEvilRewardInfo {
    std::int16_t layer = 0;
    std::int16_t itemID = 0;
    std::uint8_t itemCount = 0;
    std::string playerName;
};

struct CTLockEvilRankInfo {
    std::int16_t sealLevel = 0;
    std::string pname;
    std::uint8_t plevel = 0;
    std::int16_t getSoal = 0;
    std::uint32_t soalLeft = 0;
};
