#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

// A place to practise at.
struct JebelInfo {
    std::uint8_t type = 0;         // the mountain
    std::uint16_t speed = 0;       // percent
    std::uint16_t cost = 0;        // kept for scripts
    std::string owner;             // a clan
    std::uint8_t totalSpace = 0;   // seats; from here on kept for scripts
    std::uint8_t occupySpace = 0;  // seats taken
    std::string protector;
    std::uint8_t protectorLevel = 0;
    std::uint8_t protectorCareer = 0;
    std::uint8_t protectorGender = 0;
    std::uint16_t enemyCount = 0;
    std::uint16_t winCount = 0;
};

struct PracticeInfos {
    std::uint8_t num = 0;  // kept for scripts
    std::map<std::int32_t, JebelInfo> JebelInfoList;
};

// The practice place the player occupies.
struct PracticeOccpuyInfo {
    std::uint8_t result = 0;       // 0 while fighters practise
    std::uint32_t time = 0;        // seconds left
    std::uint8_t protectType = 0;  // kept for scripts
    std::uint8_t remainTimes = 0;  // speed-ups left
    std::uint8_t type = 0;         // the mountain
    std::string typeName;
    std::uint8_t fighterNum = 0;
    std::list<std::uint32_t> PracticingfighterList;
};

// A fighter in retreat.
struct CTRetreatHeroInfoStruct {
    std::uint32_t heroId = 0;
    std::uint8_t priceType = 0;  // the ground, see RetreatRules
    std::uint32_t time = 0;      // seconds left
};

struct RewardInfo {
    std::uint16_t itemId = 0;
    std::uint8_t itemNum = 0;
};

// The online gift.
struct RewardData {
    std::uint16_t countDown = 0;  // seconds
    std::list<RewardInfo> reward_list;
};
