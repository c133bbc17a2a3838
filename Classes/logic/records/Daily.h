#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

// How often one mode of a dungeon was entered today, and how often it may be.
struct EntryCounts {
    std::uint8_t curCount = 0;
    std::uint8_t freeCount = 0;
    std::uint8_t payCount = 0;
};

// Entries left while curCount < freeCount + payCount; so for the record below. In both, length, diamonds and holdId are
// kept for scripts.
struct CopyData {
    std::uint8_t length = 0;
    std::uint8_t curCount = 0;
    std::uint8_t freeCount = 0;
    std::uint8_t payCount = 0;
    std::uint8_t diamondCount = 0;
    std::uint8_t mDiamondCount = 0;
    std::list<std::uint8_t> holdId;
    EntryCounts normal;  // the same counts for the two modes
    EntryCounts hard;
};

// Of fights between players, which no screen shows.
struct PkData {
    std::uint8_t length = 0;
    std::uint8_t curCount = 0;
    std::uint8_t freeCount = 0;
    std::uint8_t payCount = 0;
    std::uint8_t diamondCount = 0;
    std::uint8_t mDiamondCount = 0;
    std::list<std::uint8_t> holdId;
};
using RankData = PkData;  // of formation maps

struct BossData {
    std::int16_t bossId = 0;
    std::uint8_t state = 0;
};

struct BossInfo {
    std::uint8_t bossState = 0;  // 1 while the boss can be fought
    std::uint16_t bossId = 0;
    std::string bossName;
};

// Counters and activity states of the day.
struct DailyData {
    std::uint8_t hook = 0;         // speed-ups of idle fights left
    std::uint8_t cycTask4 = 0;     // tasks of the sect that are done; 4 is their type in the task table
    std::uint8_t cycTaskMax4 = 0;  // of so many
    std::uint8_t cycTask5 = 0;     // likewise the yamen's
    std::uint8_t cycTaskMax5 = 0;
    std::uint8_t cycTask6 = 0;        // and the clan's
    std::uint16_t bookstoretime = 0;  // seconds to the free refresh, 0 when ready
    std::uint16_t hotelTime = 0;      // likewise for the tavern
    std::list<CopyData> copyData;
    std::list<PkData> pkData;
    std::list<RankData> rankData;
    std::uint8_t count = 0;  // these two are kept for scripts
    std::list<BossData> bossData;
    std::uint8_t type = 0;   // the last activity that changed
    std::uint8_t state = 0;  // and its state
    std::uint8_t weekday = 0;
    std::uint32_t activity = 0;  // sent with the weekday; kept for scripts
    std::uint32_t bossHp6 = 0;   // from here on the world boss, news 6 of the message
    std::uint32_t bossCurHp6 = 0;
    std::uint32_t bossDamage6 = 0;
    std::uint32_t bossLeftSoul6 = 0;  // gathered, until the boss appears
    std::uint32_t bossId6 = 0;
    std::uint32_t buildId6 = 0;                     // where the world boss stands, 0 for nowhere
    std::uint32_t bossValue6 = 0;                   // 0 while a missed boss can be made up for, else why not
    std::map<std::uint8_t, BossInfo> bossinfolist;  // world bosses
    // The rest is kept for scripts: the states of timed activities, and then values that no message brings.
    std::uint8_t stateTeam = 0;
    std::uint8_t stateHero = 0;
    std::uint8_t stateCamp = 0;
    std::uint8_t stateAfterTeam = 0;
    std::uint8_t stateFaction = 0;
    std::uint32_t valueTotalTopUp = 0;
    std::uint8_t length = 0;
    std::uint32_t valueTopUp = 0;
    std::uint8_t pos = 0;
    std::uint32_t valueNum = 0;
    std::uint32_t valueDeplete = 0;
    std::uint8_t Airtype = 0;
    std::uint32_t Airvalue = 0;
    std::uint32_t valueBargain = 0;
    std::uint32_t valuePoint = 0;
    std::uint32_t valueCurPoint = 0;
};

struct ActiveProject {
    std::uint8_t activeId = 0;
    std::uint8_t makeActiveNum = 0;  // times done
    std::uint8_t totalActive = 0;    // times that count
};

// Activity points.
struct ActiveData {
    std::uint8_t currActive = 0;   // points today
    std::uint8_t totalActive = 0;  // of so many
    std::uint32_t currScores = 0;  // from here to taskNum: kept for scripts
    std::uint8_t sign = 0;
    std::uint16_t goodsId = 0;
    std::uint8_t goodsN = 0;
    std::uint16_t goodsS = 0;
    std::uint8_t taskNum = 0;
    std::map<std::int32_t, std::int32_t> isAwardList;  // stage to taken
    std::map<std::int32_t, ActiveProject> activeList;
};

// The three numbers of a row in the discipline. Its script pages take them from the message themselves.
struct DisciplineInfo {
    std::uint16_t first = 0;
    std::uint16_t second = 0;
    std::uint16_t third = 0;
};
