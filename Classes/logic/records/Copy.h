#pragma once
#include <cstdint>
#include <list>
#include <map>

// The dungeon being played. Counts come packed in one byte, paid ones in the upper half; both halves follow.
struct CurrentCopyInfo {
    std::uint8_t copyId = 0;
    std::uint8_t floorId = 0;
    std::uint8_t npcId = 0;
    std::uint8_t useTime = 0;  // entries used
    std::uint8_t useTime_pay = 0;
    std::uint8_t useTime_free = 0;
    std::uint8_t maxTime = 0;  // entries allowed
    std::uint8_t maxTime_pay = 0;
    std::uint8_t maxTime_free = 0;
    std::uint8_t duseTime = 0;  // from here to vipMaxTime: kept for scripts
    std::uint8_t duseTime_blue = 0;
    std::uint8_t duseTime_yellow = 0;
    std::uint8_t dmaxTime = 0;
    std::uint8_t dmaxTime_blue = 0;
    std::uint8_t dmaxTime_yellow = 0;
    std::uint8_t vipUseTime = 0;
    std::uint8_t vipMaxTime = 0;
    std::uint8_t needNormalPass = 0;  // 1 while the normal mode has to be cleared first
};

struct CopyProgressInfo {
    std::uint8_t copyId = 0;
    std::uint8_t isPass0 = 0;  // cleared alone
    std::uint8_t isPass1 = 0;  // cleared by a team in the normal mode
    std::uint8_t pass1 = 0;    // 1 when the day's normal team entries are used up
    std::uint8_t pass2 = 0;    // and the hard ones
};

struct CurrentCopyProgressInfo {
    std::uint8_t count = 0;
    std::map<std::int32_t, CopyProgressInfo> ProgressInfos;
};

// One of the guarded flags on a formation map.
struct FormationFlagInfo {
    std::uint8_t flag = 0;
    // Its state: 0 when it is taken, 255 until its turn comes, anything else while it can be attacked.
    std::uint8_t num = 0;
};

// A formation map.
struct FormationInfo {
    std::uint8_t type = 0;  // what the last message was about
    std::uint8_t formationID = 0;
    std::uint8_t leftTime = 0;
    std::uint8_t leftTime_pay = 0;
    std::uint8_t leftTime_free = 0;
    std::uint8_t len = 0;
    std::list<FormationFlagInfo> FlagInfos;
    std::uint8_t result = 0;  // kept for scripts
    std::uint8_t flag = 0;    // the one that has changed last, and its state
    std::uint8_t num = 0;
};
