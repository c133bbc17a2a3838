#pragma once
#include <cstdint>
#include <list>
#include <string>

#include "logic/records/Buff.h"

// A camp is 0 (峨眉), 1 (昆仑) or this.
constexpr std::uint8_t noCamp = 2;

// The player. No screen shows coin, status, title, reserved, achievementScore, guide2 and mounts, but scripts may.
struct User {
    std::string name;
    std::uint8_t country = 0;  // the camp
    std::uint32_t gold = 0;
    std::uint32_t coupon = 0;
    std::uint32_t tael = 0;
    std::uint32_t coin = 0;
    std::string clanName;
    std::uint8_t status = 0;
    std::uint8_t title = 0;
    std::uint8_t reserved = 0;
    std::uint32_t vipValue = 0;
    std::uint32_t vipLevel = 0;
    std::uint8_t zwvipLv = 0;  // membership of the messaging platform
    std::uint8_t zwvipYear = 0;
    std::uint32_t achievement = 0;
    std::uint32_t prestige = 0;
    std::uint32_t achievementScore = 0;
    std::int16_t capacity = 0;  // places of the bag
    std::uint32_t guide1 = 0;   // not 0 once the tutorial is over
    std::uint32_t guide2 = 0;
    std::uint8_t mounts = 0;
    std::list<Buff> buffs;
    std::uint32_t moneyArena = 0;
    std::uint32_t clanProffer = 0;
};
