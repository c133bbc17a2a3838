#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <set>
#include <string>

struct ArenaBaseInfo {
    std::uint32_t currRank = 0;
    std::uint32_t maxRank = 0;
    std::uint8_t fightTimes = 0;
    std::uint16_t winStreak = 0;
    std::uint16_t time = 0;
    std::uint32_t prestige = 0;
    std::uint32_t silver = 0;
    std::uint16_t exsTime = 0;
};

struct RankInfo {
    std::uint8_t rankNum = 0;
    std::string userName;
    std::uint8_t platform = 0;
};

struct ArenaInfo {
    std::uint32_t index = 0;  // rank
    std::string userName;
    std::uint8_t clssId = 0;
    std::uint8_t country = 0;
    std::uint32_t level = 0;
    std::uint32_t winNums = 0;
    std::uint8_t platform = 0;
    std::uint16_t avator = 0;  // portrait
};

struct ReportInfo {
    std::uint32_t battleId = 0;  // battle report
    std::string userName;
    std::uint8_t country = 0;
    std::uint8_t result = 0;
};

struct FightInfo {
    std::string userName;
    std::uint8_t country = 0;
    std::uint8_t career = 0;
    std::uint8_t sex = 0;
    std::uint8_t level = 0;
    std::uint8_t canFight = 0;  // 1 while a challenge is allowed
    std::uint8_t platform = 0;
};

struct FightInfo2 {
    std::string userName;
    std::uint8_t country = 0;
    std::uint8_t career = 0;
    std::uint8_t sex = 0;
    std::uint8_t level = 0;
    std::uint8_t canFight = 0;
    std::uint8_t rivalDifficulty = 0;
    std::uint8_t platform = 0;
};

struct AthlTypeInfo {
    std::uint8_t athlDifficulty = 0;
    std::uint8_t athlCategory = 0;
    std::uint8_t state = 0;
    std::string award;
};

// The daily challenges of the arena.
struct ArenaNewFightInfo {
    std::uint8_t athlPhy = 0;  // stamina
    std::uint8_t maxPhy = 0;
    std::uint8_t winNum = 0;
    std::uint8_t state = 0;
    std::uint8_t athlDifficulty = 0;
    std::uint8_t athlCategory = 0;
    std::string award;
    std::list<AthlTypeInfo> athlTypeInfoList;
    std::list<FightInfo2> athlRivalInfoList;
};

struct ArenaInfoStruct {
    std::uint8_t winNum = 0;
    ArenaBaseInfo arenaBaseInfo;
    ArenaNewFightInfo arenaNewFightInfo;
    std::list<RankInfo> rankInfoList;
    std::list<ArenaInfo> playerList;
    std::list<ReportInfo> reportInfoList;
    std::list<FightInfo> fightInfoList;
};

// A player walking about in a shared room.
struct SwordPlayerInfo {
    std::string name;
    std::string clan;
    std::uint8_t cls_id = 0;
    std::uint8_t level = 0;
    std::uint8_t color = 0;
    std::uint32_t vip_level = 0;
    std::uint16_t diamond_type = 0;
    std::uint16_t diamond_level = 0;
    std::uint32_t pos_x = 0;
    std::uint32_t pos_y = 0;
};

// The room of the world boss.
struct BossRoom {
    std::uint8_t result = 0;  // 0 while the player is in the room
    std::uint64_t uid = 0;
    std::uint32_t big_boss_id = 0;
    std::uint32_t small_boss_id = 0;
    SwordPlayerInfo my;
    std::map<std::uint64_t, SwordPlayerInfo> players;
};

struct ClimbTowerPlayerInfo {
    std::string name;
    std::uint32_t battleId = 0;  // report of how the player cleared the floor
    std::int16_t serverId = 0;
    std::uint8_t spare = 0;  // read by nothing
    std::int16_t headId = 0;
};

// The tower climb.
struct ClimbTowerData {
    std::uint16_t floor = 0;                               // reached
    std::uint8_t awardCount = 0;                           // floor awards taken, 0 to 3
    std::uint8_t ticketCount = 0;                          // talismans left; each battle takes one
    std::uint8_t buyCount = 0;                             // talismans bought today
    std::map<std::int32_t, ClimbTowerPlayerInfo> players;  // places 1 to 6
};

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

struct WarFightElementStruct {
    std::string name;
    std::int32_t slaughterVal = 0;
    std::uint8_t isPKAvable = 0;
    std::uint8_t isRestable = 0;
};

struct CTLevelStruct {
    std::int32_t priority = 0;
    std::uint8_t level = 0;
    std::uint16_t num = 0;  // players on the level
    std::list<WarFightElementStruct> usersData;
};

// The country war. Numbers are all ones until the first message (see DataManager::init).
struct CTInforStruct {
    std::uint8_t flag = 0;
    std::uint32_t time = 0;  // seconds left of this state
    std::uint8_t ownerID = 0;
    std::uint8_t atkID = 0;
    std::uint32_t ePoint = 0;
    std::uint32_t kPoint = 0;
    std::uint16_t achieve = 0;
    std::uint8_t win = 0;
    std::uint8_t lose = 0;
    std::uint8_t curStreak = 0;
    std::uint8_t maxStreak = 0;
    std::uint8_t msCountry = 0;
    std::string msName;
    std::uint8_t msFreak = 0;  // the longest streak; msName and msCountry hold it
    std::list<CTLevelStruct> eData;
    std::list<CTLevelStruct> kData;
};

// News of the country war.
struct CTDynamicStruct {
    std::uint8_t type = 0;
    std::int32_t winCountryID = 0;
    std::uint8_t pos = 0;
    std::string winName;
    std::uint8_t winFreak = 0;
    std::uint8_t winScore = 0;
    std::string loseName;
    std::uint8_t loseFreak = 0;
};

struct CTRankStruct {
    std::uint8_t countryID = 0;
    std::string userName;
    std::uint8_t level = 0;
    std::uint8_t kill = 0;
    std::uint8_t myRank = 0;
    std::string clanName;
    std::uint16_t achieve = 0;
    std::int32_t rank = 0;
};

// A row of the general rank list.
struct CTRanklistInfo {
    std::string raw_name;  // with its server tag
    std::uint8_t platform = 0;
    std::uint8_t level = 0;
    std::uint8_t country = 0;
    std::uint64_t rankValue = 0;
    std::string clanName;
    std::uint32_t serverNo = 0;
};

// A point on the map of the expedition.
struct ExpeditionMapPointInfo {
    std::set<std::uint8_t> nextPoints;  // reachable from here
    std::uint8_t state = 0;
};

struct ExpeditionHeroStatus {
    std::uint32_t maxHp = 0;
    std::uint8_t buffFlag = 0;
    std::uint8_t extraFlag = 0;
};
