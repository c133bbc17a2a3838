#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <string>

#include "logic/records/Player.h"

// How often one mode of a dungeon was entered today, and how often it may be.
struct EntryCounts {
    std::uint8_t curCount = 0;
    std::uint8_t freeCount = 0;
    std::uint8_t payCount = 0;
};

// Entries left while curCount < freeCount + payCount; so for the record below.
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

struct PkData {
    std::uint8_t length = 0;
    std::uint8_t curCount = 0;
    std::uint8_t freeCount = 0;
    std::uint8_t payCount = 0;
    std::uint8_t diamondCount = 0;
    std::uint8_t mDiamondCount = 0;
    std::list<std::uint8_t> holdId;
};
using RankData = PkData;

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
    std::uint8_t hook = 0;
    std::uint8_t cycTask4 = 0;
    std::uint8_t cycTaskMax4 = 0;
    std::uint8_t cycTask5 = 0;
    std::uint8_t cycTaskMax5 = 0;
    std::uint8_t cycTask6 = 0;
    std::uint16_t bookstoretime = 0;  // seconds to the free refresh, 0 when ready
    std::uint16_t hotelTime = 0;      // likewise for the tavern
    std::list<CopyData> copyData;
    std::list<PkData> pkData;
    std::list<RankData> rankData;
    std::uint8_t count = 0;
    std::list<BossData> bossData;
    std::uint8_t type = 0;   // the last activity that changed
    std::uint8_t state = 0;  // and its state
    std::uint8_t weekday = 0;
    std::uint32_t activity = 0;
    std::uint32_t bossHp6 = 0;
    std::uint32_t bossCurHp6 = 0;
    std::uint32_t bossDamage6 = 0;
    std::uint32_t bossLeftSoul6 = 0;
    std::uint32_t bossId6 = 0;
    std::uint32_t buildId6 = 0;                     // where the world boss stands, 0 for nowhere
    std::uint32_t bossValue6 = 0;                   // the make-up state
    std::map<std::uint8_t, BossInfo> bossinfolist;  // world bosses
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
    std::uint8_t currActive = 0;
    std::uint8_t totalActive = 0;
    std::uint32_t currScores = 0;
    std::uint8_t sign = 0;
    std::uint16_t goodsId = 0;
    std::uint8_t goodsN = 0;
    std::uint16_t goodsS = 0;
    std::uint8_t taskNum = 0;
    std::map<std::int32_t, std::int32_t> isAwardList;  // stage to taken
    std::map<std::int32_t, ActiveProject> activeList;
};

struct RewardInfo {
    std::uint16_t itemId = 0;
    std::uint8_t itemNum = 0;
};

struct RewardData {
    std::uint16_t countDown = 0;  // seconds
    std::list<RewardInfo> reward_list;
};

// Experience gathered while the player was away.
struct OfflineEXPData {
    std::uint32_t exp = 0;
    std::uint32_t practiceExp = 0;  // cultivation experience
    std::uint8_t count = 0;         // number of items
    std::list<std::uint16_t> items;
};

struct BookSlot {
    std::uint16_t itemId = 0;  // 0 is an empty slot
    std::int32_t value = 0;
};

struct BookData {
    std::uint16_t freeRefreshTime = 0;  // seconds
    std::list<BookSlot> shelf;          // six slots
};

struct ShopItemNormal {
    std::uint16_t itemId = 0;
    std::uint16_t price = 0;
};

struct ShopItemDiscount {
    std::uint16_t itemId = 0;
    std::uint16_t price = 0;
    std::uint8_t flag = 0;
    std::uint32_t left = 0;  // pieces left
    std::uint32_t beginTime = 0;
    std::uint32_t endTime = 0;
    std::uint32_t leftTime = 0;
    std::uint16_t discountPrice = 0;
};

struct ShopItemExchange {
    std::uint16_t itemId = 0;
    std::uint16_t priceId = 0;  // the item paid with
    std::uint16_t priceNum = 0;
};

struct ItemStruct {
    std::uint32_t type = 0;
    std::uint32_t itemId = 0;
    std::uint32_t binding = 0;
    std::uint32_t itemNums = 0;
    Equipment eq;  // filled when the item is equipment
};

// An offer on the market.
struct TradeSaleListStruct {
    std::uint32_t id = 0;
    std::string name;
    std::uint32_t price = 0;
    std::uint8_t priceType = 0;
    std::uint8_t hasNotify = 0;
    std::uint32_t count = 0;
    ItemStruct is;
};

// An entry of the market reply that scripts read as text.
struct MarketSalesItemData {
    std::uint32_t value1 = 0;
    std::uint8_t flag1 = 0;
    std::uint8_t flag2 = 0;
    std::uint32_t value2 = 0;
    std::uint8_t buyState = 0;  // changed by a purchase
    std::uint8_t flag3 = 0;
};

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

// The fire under the cauldron.
struct CTCurrentDanDingInfo {
    std::uint8_t fire_type = 0;
    std::uint8_t fire_quality = 0;
    std::uint8_t item_count = 0;
    std::uint32_t item_id = 0;
};

struct CTRetreatHeroInfoStruct {
    std::uint32_t heroId = 0;  // fighter
    std::uint8_t priceType = 0;
    std::uint32_t time = 0;
};

// A gift that can be bought for a while.
struct TimeLimitGiftListInfo {
    std::uint32_t giftId = 0;
    std::uint8_t kind = 0;       // how many may be bought
    std::uint8_t flag = 0;       // how many were
    std::uint32_t leftTime = 0;  // seconds, counted from DataManager::timeLimitGiftTime
};

struct DisciplineInfo {
    std::uint16_t first = 0;
    std::uint16_t second = 0;
    std::uint16_t third = 0;
};
