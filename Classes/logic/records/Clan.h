#pragma once
#include <array>
#include <cstdint>
#include <list>
#include <map>
#include <string>

#include "core/Account.h"
#include "logic/records/Scene.h"

// The player's own clan.
struct ClanSelfInfo {
    std::uint8_t flag = 0;  // 0 while the player belongs to a clan
    std::uint8_t pos = 0;   // his post there, see ClanRules
    std::uint8_t count = 0;
    std::uint8_t countMax = 0;
    std::uint8_t taskProgress = 0;  // both halves follow
    std::uint8_t task_done = 0;
    std::uint8_t task_all = 0;
    std::uint32_t exp = 0;
    std::int32_t level = 0;  // computed from exp
    std::uint32_t money = 0;
    std::uint32_t proffer = 0;
    std::uint8_t stationID = 0;  // the mountain that the clan holds
    std::string stationName;
    std::string name;
    std::string gname;       // the leader
    std::string createName;  // the founder
    std::string watchName;   // kept for scripts
    std::string zw;          // group number on the messaging platform
    std::string notice;
    std::string declaration;
};

struct ClanItemInfo {
    std::uint32_t Id = 0;
    std::string clanName;
    std::string chiefName;
    std::uint8_t countryID = 0;
    std::uint8_t level = 0;
    std::uint8_t count = 0;
    std::uint8_t countMax = 0;
};

// One page of the list of clans, by clan id.
struct ClanItemInfoList {
    std::uint16_t all_len = 0;  // clans in all
    std::uint16_t idx = 0;      // first place of the page
    std::uint8_t len = 0;
    std::map<std::int32_t, ClanItemInfo> Items;
};

struct ClanSomeOneInfo {
    std::uint32_t clanID = 0;
    std::string ZW;
    std::string purpose;
};

struct ClanMateInfo {
    std::uint64_t uId = 0;
    std::string name;
    std::uint8_t pos = 0;  // 4 is the leader
    std::string posS;      // title of that position
    std::uint8_t level = 0;
    std::uint8_t flag = 0;  // 1 while he is online
    std::uint32_t proffer = 0;
    std::uint32_t time = 0;     // when he last was
    std::uint8_t platform = 0;  // membership of his account's platform, in one: its type and level
    std::uint8_t platform_type = 0;
    std::uint8_t platform_level = 0;
};

struct ClanApplyInfo {
    std::uint64_t uId = 0;
    std::string name;
    std::uint8_t level = 0;
    std::uint32_t time = 0;
    std::uint8_t platform = 0;
};

struct ClanScienceItem {
    std::uint8_t sId = 0;
    std::uint32_t devote = 0;  // silver that it has been given in all
};

struct ClanSKillItem {
    std::uint8_t sId = 0;
    std::uint8_t level = 0;
};

struct ClanDepotBase {
    std::uint16_t packMax = 0;
    std::uint16_t packCurr = 0;
    std::uint32_t cent = 0;      // kept for scripts
    std::uint8_t hasReward = 0;  // 1 until the player has signed in today
};

struct ClanDepotItem {
    std::uint16_t itemID = 0;
    std::uint16_t itemNum = 0;
};

// What the depot holds, by item id.
struct ClanDepotItemList {
    std::uint16_t len = 0;
    std::map<std::int32_t, ClanDepotItem> Items;
};

struct ClanDepotRecordItem {
    std::uint8_t flag = 0;  // the kind of entry, kept for scripts
    std::uint32_t time = 0;
    std::string playerName;
    std::string str;  // itemNum as a text, kept for scripts
    std::int32_t itemID = 0;
    std::int32_t itemNum = 0;
};

struct ClanDepotRecords {
    std::uint16_t all_len = 0;
    std::uint16_t idx = 0;
    std::uint8_t num = 0;
    std::list<ClanDepotRecordItem> Records;
};

// What a message of the clan war is about, which its event calls "type": the war as a whole, or the round being fought.
namespace clanWar {
enum OuterNews { WarState = 0, SignedUp = 1, Withdrawn = 2, NewPhase = 5, NewNumbers = 6, LastWarRank = 7 };
enum InnerNews {
    RoundState = 0,
    Strengthenings = 1,
    LineUp = 2,
    LineUpChanged = 3,
    Strengthened = 4,
    LiveState = 5,
    FighterStates = 6,
    Presence = 9,
    FieldDecided = 11,
    Duels = 12,
};
}  // namespace clanWar

// The clan war before it begins.
struct ClanWarOutFightInfo {
    std::uint32_t score = 0;
    std::uint32_t honour = 0;
    std::uint16_t lastRanking = 0;
    std::uint16_t ranking = 0;
    std::uint8_t status = 0;  // 0 before the sign-up, 1 while it runs, 2 in the war; 3 until the server tells
    std::uint32_t time = 0;   // seconds left of this state
    std::uint8_t isIn = 0;    // 1 when the player is signed up
    std::uint8_t signNum = 0;
    std::uint8_t isClanIn = 0;  // 1 when the clan takes part
    std::string other;          // the clan that it meets
    std::uint32_t win = 0;
    std::uint32_t lost = 0;
};

struct ClanWarSignInfo {
    std::uint64_t pid = 0;
    std::uint8_t pkind = 0;  // the number of his figure
    std::string pname;
    std::uint8_t level = 0;
    std::uint8_t fightID = 0;  // the battlefield
    std::uint8_t status = 0;   // 0 while he is not at the place of war
    std::uint16_t skillFlags = 0;
};

struct ClanWarFighterInfo {
    std::uint64_t playerID = 0;
    std::uint8_t fightID = 0;
    std::uint8_t pos = 0;
};

struct ClanWarFightingInfo {
    std::uint64_t playerID = 0;
    std::string pname;
    std::uint8_t level = 0;
    std::uint8_t fightID = 0;  // the battlefield
    std::uint8_t status = 0;   // 1 fighting, 2 won, 3 lost
};

struct ClanWarBattleInfo {
    std::uint8_t res = 0;  // 1 when the first player has won, 2 when he has lost
    std::string player1;
    std::uint8_t pkind1 = 0;
    std::string player2;
    std::uint8_t pkind2 = 0;
    std::uint32_t Id = 0;
};

// The clan war in progress.
struct ClanWarInSideFightInfo {
    std::uint8_t status = 0;  // 0 between the rounds, 1 while one is fought; 2 until the server tells
    std::uint32_t time = 0;   // seconds left of this state
    std::string dstName;
    std::uint64_t pId = 0;  // whose strengthenings follow
    std::uint16_t skillFlags = 0;
    std::list<std::int32_t> skillFlagList;
    std::uint8_t len1 = 0;
    std::map<std::int32_t, std::list<ClanWarSignInfo>> SignsList;  // by battlefield
    std::uint8_t len2 = 0;
    std::map<std::int32_t, ClanWarFighterInfo> FightersList;  // by place; no message brings them
    std::uint8_t skillID = 0;                                 // the one that the player has just bought
    std::uint8_t result = 0;  // 1 when the own clan has won the round, 2 when it has lost
    std::uint32_t score1 = 0;
    std::uint32_t score2 = 0;
    std::uint32_t extScore1 = 0;            // what winning the round adds
    std::array<std::uint8_t, 6> results{};  // by battlefield: 1 won, 2 lost
    std::uint8_t playerNum1 = 0;
    std::list<ClanWarFightingInfo> playerNum1List;
    std::uint8_t playerNum2 = 0;
    std::list<ClanWarFightingInfo> playerNum2List;
    std::uint8_t type = 0;  // from here to pid2: known to scripts, but no message brings them
    std::uint64_t pid = 0;
    std::uint8_t pkind2 = 0;
    std::string pname;
    std::uint8_t level = 0;
    std::uint8_t fightID = 0;
    std::uint8_t status2 = 0;
    std::uint64_t pid2 = 0;
    std::uint8_t fightID2 = 0;  // the battlefield whose duels came last
    std::uint8_t leftTime = 0;  // kept for scripts
    std::uint8_t len3 = 0;
    std::map<std::int32_t, std::list<ClanWarBattleInfo>> BattleInfos;  // by battlefield
};

struct ClanRankItem {
    std::uint32_t Id = 0;
    std::int32_t Rank = 0;  // place within the answer, from 1
    std::string name;
    std::string gname;  // the leader
    std::uint8_t countryID = 0;
    std::uint32_t score = 0;
    std::uint32_t win = 0;
    std::uint32_t lost = 0;
};

struct ClanRanks {
    std::uint16_t all_len = 0;
    std::uint16_t idx = 0;
    std::uint8_t num = 0;
    std::map<std::uint32_t, ClanRankItem> RankItems;
};

struct ClanDealerItem {
    std::uint32_t item_id = 0;
    std::uint32_t price = 0;
    std::uint32_t item_num = 0;
    std::uint32_t remain = 0;
};

// The dealer who visits the clan land.
struct ClanDealer {
    std::uint8_t status = 0;  // 1 while he is there
    std::uint8_t pos = 0;     // which of his four places he has taken
    std::uint8_t item_nums = 0;
    std::map<std::int32_t, ClanDealerItem> saleItems;
};

struct StoneEachInfo {
    std::uint32_t cd_time = 0;      // seconds of rest left
    std::uint16_t steal_count = 0;  // harvests left
    std::uint16_t cd_money = 0;     // the price of ending its rest
};

struct StoneOtherEachInfo {
    std::uint32_t cd_time = 0;
    std::uint16_t steal_count = 0;  // harvests left
};

// The spirit stones on the clan land, the player's own and those of the member looked at.
struct ClanStone {
    std::uint32_t kill_cd_count = 0;   // kept for scripts
    std::uint16_t steal_count = 0;     // harvests left at the stones of others
    std::uint16_t up_level_money = 0;  // the price of the next stone, and the VIP level that it takes
    std::uint16_t up_level_vip = 0;
    std::uint16_t level = 0;                                // stones that are open
    std::map<std::int32_t, StoneEachInfo> selfStoneInfoes;  // stones 0 to 2
    std::uint64_t uid = 0;                                  // whose stones are shown
    std::string name_string;
    std::uint16_t otherlevel = 0;  // stones that are open
    std::map<std::int32_t, StoneOtherEachInfo> otherStoneInfoes;
    std::uint16_t harvestResult = 0;
    std::uint16_t upgradeResult = 0;
    std::uint16_t KillCDResult = 0;
};

struct HoldPlace {
    std::uint8_t pos = 0;
    std::uint8_t status = 0;  // kept for scripts
    std::uint64_t player_id = 0;
    std::string name;
    std::uint16_t oname = 0;  // kept for scripts
    std::uint8_t cls = 0;     // the figure
};

struct TurnTableAward {
    std::uint16_t item_id = 0;
    std::uint32_t item_num = 0;
};

// The array on the clan's land (聚仙阵), in which members take seats.
struct ClanTurnTable {
    std::uint32_t progress = 0;
    std::uint32_t final_progress = 0;
    std::uint32_t award_begin_time = 0;            // 0 until the array is full and rewards its members
    std::uint32_t fill_cost_gold = 0;              // the price of a second seat
    std::map<std::int32_t, HoldPlace> HoldPlaces;  // seats
    std::list<TurnTableAward> TurnTableAwards;
    std::uint8_t occupyResult = 0;
    std::uint8_t occupyPos = 0;
    std::uint8_t beckonResult = 0;
    std::uint8_t beckonPos = 0;
    std::uint8_t getResult = 0;
    std::uint32_t last_award_time = 0;
};

// The clan land and who walks there.
struct LandRoom {
    std::uint8_t result = 0;  // 0 while the player is in the room
    std::uint64_t uid = 0;    // the player's own id
    SwordPlayerInfo my;
    std::map<std::uint64_t, SwordPlayerInfo> players;
};

// The search for immortals. Scripts know the fields; no message brings them.
struct FangXianInfo {
    std::uint16_t mission_count = 0;
    std::uint16_t power_up_level = 0;
    std::uint32_t power_up_money = 0;
    std::uint16_t steal_count = 0;
    std::uint8_t start_flag = 0;
    std::uint16_t level = 0;
    std::uint32_t over_time = 0;
    std::uint16_t ed_steal_count = 0;
};
