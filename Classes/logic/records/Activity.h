#pragma once
#include <cstdint>
#include <map>
#include <string>

struct ItemPacket {
    std::uint32_t itemId = 0;
    std::uint32_t itemNum = 0;
};

// The ranking of top-ups.
struct ActRankPayUserInfo {
    std::string name;
    std::uint32_t total = 0;
    std::uint8_t country = 0;
    std::uint8_t sex = 0;
};

struct ActRankPayData {
    std::uint8_t my_rank = 0;
    std::uint32_t my_total = 0;
    std::map<std::int32_t, ActRankPayUserInfo> users;
};

// Gifts for members of the platform: which he has taken of the day's, the year's and the one for joining.
struct MemberAwardInfo {
    bool gotDay = false;
    bool gotYear = false;
    bool gotOpen = false;
    std::map<std::int32_t, std::map<std::int32_t, std::int32_t>> list;  // membership level to item to count
    std::map<std::int32_t, std::int32_t> year;                          // item to count
};

// The monthly card.
struct YueKa98Info {
    std::uint32_t validDate = 0;               // its end, in server time
    std::uint8_t actcopySweepCount = 0;        // kept for scripts
    std::uint8_t abyssFastChallengeCount = 0;  // quick battles fought today, see ClimbTowerRules
};

// This type and the next one came with the game, for scripts. The client neither fills nor reads them.
struct VipData {
    std::int32_t lv = 0;
    std::int32_t year = 0;
};

struct PlatformVipInfo {
    std::uint16_t type = 0;
    std::uint16_t lv = 0;
    std::uint8_t year = 0;
};
