#pragma once
#include <cstdint>
#include <ctime>
#include <deque>
#include <list>
#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "core/IntervalManager.h"

class Pair;

// clang-format off
struct ActInfo; struct ActRankPayData; struct ActiveData; struct ArenaInfoStruct; struct AttributeInfo;
struct Battle; struct BookData; struct BossRoom; struct CTCurrentDanDingInfo;
struct CTDynamicStruct; struct CTInforStruct; struct CTLockEvilRankInfo; struct CTLockEvilRewardInfo;
struct CTLockEvilTowerInfo; struct CTRanklistInfo; struct CTRelationInfo; struct CTRetreatHeroInfoStruct;
struct ChatAloneFriend; struct ChatFlauntFighter; struct ChatStruct; struct City; struct ClanApplyInfo;
struct ClanDealer; struct ClanDepotBase; struct ClanDepotItemList; struct ClanDepotRecords; struct ClanItemInfoList;
struct ClanMateInfo; struct ClanMemoInfo; struct ClanRanks; struct ClanSKillItem; struct ClanScienceItem;
struct ClanSelfInfo; struct ClanSomeOneInfo; struct ClanStone; struct ClanTurnTable; struct ClanWarInSideFightInfo;
struct ClanWarOutFightInfo; struct ClientInfo; struct ClimbTowerData; struct CopyAutoFightInfo;
struct CopyCurrentRoomInfo; struct CopyHallRoomsInfo; struct CurrentCopyInfo; struct CurrentCopyProgressInfo;
struct DailyData; struct DailyTask; struct DecomposeResultItems; struct DisciplineInfo; struct Equipment;
struct ExpeditionHeroStatus; struct ExpeditionMapPointInfo; struct FangXianInfo; struct Fighter; struct Form;
struct FormationAutoFightInfo; struct FormationInfo; struct FuWenInfo; struct GmData; struct HookInfo;
struct HotelData; struct LandRoom; struct LoginVars; struct LuaPageTab; struct MailContent; struct MailStruct;
struct MarketSalesItemData; struct MemberAwardInfo; struct NewPlayerInfo; struct NpcDialog_Interact;
struct NpcDialog_Start; struct OfflineEXPData; struct PileItem; struct PracticeInfos; struct PracticeOccpuyInfo;
struct Preferences; struct RewardData; struct RewardInfo; struct ShopItemDiscount; struct ShopItemExchange;
struct ShopItemNormal; struct ShowLoveEntry; struct SoulInfor; struct Task; struct TimeLimitGiftListInfo;
struct TradeSaleListStruct; struct UpdateInfo; struct UpdateTaskInfo; struct User; struct UserPrivacyPolicy;
struct VipInfo; struct YueKa98Info;
struct tagAuthInfo;
using AuthInfo = tagAuthInfo;
// clang-format on

// Everything the client knows about the player. Messages and web replies write it before they fire their event; screens
// and scripts read it. The records are in logic/records/, one header for each area.
//
// A reference from an accessor stays valid for ever. What it points to inside a map or list lives until the next
// message: keep ids across anything that can deliver an event.
class DataManager : public IntervalHandler {
public:
    static DataManager* sharedDataManager();

    // Forgets what a restarted client has to forget; runs at every start.
    void init();
    void initLoginVars(LoginVars& vars);
    void update(float) override;
    // One tick of the countdowns that run once a second.
    void onUpdateUserBuff();
    // Lets time pass for these countdowns. They follow the clock on the wall, not the speed of battles.
    void passTime(float seconds);

    // The panel of the world boss opens only while this is set. Closing it clears this.
    bool m_bWorldBossControlFlag = false;

    // -- Account and package
    ClientInfo& getClientInfo();
    void loadClientInfo();
    AuthInfo& getAuthInfo();
    Preferences& getPreferences();
    UpdateInfo& getUpdateInfo();
    LoginVars& getLoginVars();
    VipInfo& getVipInfo();
    std::vector<ActInfo>& getActs();
    std::map<std::uint16_t, std::int32_t>& getPromotion();  // values by id, kept for scripts
    std::string getItemConfigJsonStr();
    std::string getProductConfigJsonStr();
    MemberAwardInfo& getMemberAwardInfo();
    YueKa98Info& getYueKa98Info();
    GmData& getGmData();
    std::string& privacyPolicyTitle();
    std::string& privacyPolicyContent();
    int& privacyPolicyType();
    std::map<int, UserPrivacyPolicy>& privacyPolicies();  // by account
    std::uint8_t& getLoginBonusDay();
    std::uint8_t& getLoginBonusTakeFlag();

    // -- The player and the fighters
    // Server and account in one number, as messages name players.
    std::uint64_t ownPlayerId();
    User& getUser();
    // Level of the player character, 1 while there is none.
    int getUserLevel();
    // The player character: the first fighter with an id below 10. Null while there is none.
    Fighter* getMajorFigher();
    std::map<std::uint16_t, Fighter>& getFighters();
    // These look up and never insert, unlike the [] of the maps. What is not there is null.
    Fighter* findFighter(int fighterId);
    Fighter* getFighterInfoById(std::uint16_t fighterId) { return findFighter(fighterId); }
    // What the fighter wears in a slot; null also for an empty one.
    Equipment* findWorn(int fighterId, int slot);
    bool dismissFighter(std::uint16_t fighterId);
    std::map<std::uint16_t, AttributeInfo>& getFightersAttribute();
    std::map<std::uint16_t, SoulInfor>& getSoulInforMap();
    std::map<std::uint32_t, std::vector<FuWenInfo>>& fuwenInfos();  // by fighter
    Form& getForm();
    std::map<int, std::uint32_t>& getUserBuffList();  // buff to seconds left
    std::uint32_t buffSecondsLeft(int buff);          // 0 without it
    // 0 for anything that is not a player's model.
    std::uint16_t getPlayerModelIDByGenderAndCareer(std::uint8_t gender, std::uint8_t career);
    std::uint16_t getPlayerModelIDByClassId(std::uint8_t classId);
    int getFaceFileByGenderAndCareer(std::uint8_t gender, std::uint8_t career);

    // -- The bag
    std::map<int, PileItem>& getItems();        // stacks by item id
    std::map<int, Equipment>& getEquipments();  // by instance
    PileItem* findItem(int itemId);             // a stack
    // One piece of equipment, in the bag or worn. Gives the wearer's id, 0 for the bag.
    Equipment* findEquipment(std::uint32_t instanceId, int* wearer = nullptr);
    std::map<int, std::uint16_t>& existingItems();  // equipment met so far: instance to item id
    void addExistingItem(int instanceId, std::uint16_t eqId);
    bool isExistingItem(int instanceId);
    int& getCurPackNum();  // places in use; User::capacity is how many there are
    std::map<int, DecomposeResultItems>& getBatchDecompose();

    // -- Map and tasks
    City& getCity();
    std::list<Task>& getTasks();
    std::list<std::uint32_t>& getUsableTasks();
    DailyTask& getDailyTask();
    UpdateTaskInfo& getUpdateTaskInfo();
    NpcDialog_Start& getNpcDialog_Start();
    NpcDialog_Interact& getNpcDialog_Interact();
    int& getCurrentTaskId();
    int& getTaskAction();
    int& getContactNpcID();   // the NPC the player walks to
    int& getContactTaskID();  // for this task
    std::uint32_t& lastNpcSoundId();
    HookInfo& getHookInfo();
    bool& getIsHooking();

    // -- Dungeons, teams, formations, practice
    CurrentCopyInfo& getCurrentCopyInfo();
    CurrentCopyProgressInfo& getCurrentCopyProgressInfo();
    CopyAutoFightInfo& getCopyAutoFightInfo();
    bool& getIsCopyHooking();
    CopyHallRoomsInfo& getCopyHallRoomsInfo();
    CopyCurrentRoomInfo& getCopyCurrentRoomInfo();
    std::uint32_t& getCopyRoomsJoinIndex();      // the number of the room joined, 0 when refused
    std::uint8_t& getCopyRoomsAutonJoinState();  // 0 when no room was found
    std::uint32_t& getCopyRoomsCreateIndex();    // the number of the room opened, 0 when refused
    bool& getCopyRoomIsCaptain();
    bool& getCopyRoomIsPassWard();
    int& getTeamDifficulty();
    // The team's room whose link in the chat the player follows.
    bool& getChat_CopyRoomEnable();
    int& getChat_CopyID();
    int& getChat_RoomID();
    int& getChat_CopyDiff();
    int& getChat_MinLevel();
    bool& getChat_CopyIsPW();
    std::string& getChat_Password();
    FormationInfo& getFormationInfo();
    FormationAutoFightInfo& getFormationAutoFightInfo();
    bool& getIsFormationing();
    PracticeInfos& getPracticeInfos();
    PracticeOccpuyInfo& getPracticeOccpuyInfo();
    int& practicePage();

    // -- Battles and the modes around them
    Battle& getBattle();
    Battle& getClimbTowerBattle();
    int& battleSpeed();
    ArenaInfoStruct& getArenaInfoStruct();
    ClimbTowerData& getClimbTowerData();
    BossRoom& getBossRoom();
    void initBossRoom();
    bool isWorldBossAvailable();
    CTLockEvilTowerInfo& getLockEvilTowerObject();
    CTLockEvilRewardInfo& getLockEvilRewardInfo();
    std::vector<CTLockEvilRankInfo>& getLockEvilRankList();
    std::list<RewardInfo>& getAutoLockEvilRewards();
    bool isHaveTowerReward();
    void clearTowerReward();
    CTInforStruct& getCTInforStruct();
    std::list<CTDynamicStruct>& getCTDynamicStructData();
    std::list<CTDynamicStruct>& getCTDynamicStructDataPersonal();
    std::list<CTRanklistInfo>& getRanklist();  // the rank list that came last
    std::uint32_t getMyRank();                 // the player's place in it
    void setMyRank(std::uint32_t rank);
    std::map<std::uint8_t, ExpeditionMapPointInfo>& expeditionMapPoints();
    std::uint16_t& expeditionStateValue();                                                 // its formation
    std::map<std::uint8_t, std::uint16_t>& expeditionTempForm();                           // slot to fighter
    std::map<std::uint16_t, std::pair<std::uint32_t, std::uint8_t>>& expeditionPlayers();  // hit points, 1 = fallen
    std::map<std::uint16_t, ExpeditionHeroStatus>& expeditionHeroStatus();
    std::uint32_t& getMerit();  // of the expedition

    // -- The clan
    std::uint32_t& getClanID();  // 0 without a clan
    ClanSelfInfo& getClanSelfInfo();
    ClanItemInfoList& getClanItemInfoList();
    ClanSomeOneInfo& getClanSomeOneInfo();
    std::list<ClanMateInfo>& getClanMates();
    std::list<ClanApplyInfo>& getClanApplies();
    std::list<ClanScienceItem>& getClanSciences();
    std::list<ClanSKillItem>& getClanSkills();
    int& getClanMemoAllID();  // the number of the memo board, from its last answer
    std::vector<ClanMemoInfo>& getClanMemoInfoes();
    ClanDepotBase& getClanDepotBase();
    ClanDepotItemList& getClanDepotItemList();
    ClanDepotRecords& getClanDepotRecords();
    ClanWarOutFightInfo& getClanWarOutFightInfo();
    ClanWarInSideFightInfo& getClanWarInSideFightInfo();
    ClanRanks& getClanRanks();
    ClanDealer& getClanDealer();
    ClanStone& getClanStone();
    ClanTurnTable& getClanTurnTable();
    LandRoom& getLandRoom();
    void initLandRoom();
    FangXianInfo& getFangXianInfo();

    // -- Chat, mail, friends
    std::list<ChatStruct>& getChatList();  // the newest line first
    int& getChatMsgId();                   // number of the next line
    // Numbers the line and puts it at the front.
    void addChatLine(ChatStruct line);
    std::list<ChatAloneFriend>& getChatFriendList();
    Equipment& getFlauntEquipment();
    ChatFlauntFighter& getFlauntFighter();
    std::string& getPasterString();  // a name copied in the chat
    std::deque<ShowLoveEntry>& getShowFxQueue();
    std::list<int>& getMails();
    std::map<int, MailStruct>& getMailLists();
    std::map<int, MailContent>& getMailContents();
    int& getUnreadMailNum();
    // The unread count stays.
    void clearMailData();
    std::list<CTRelationInfo>& getCTRelationList();
    std::list<CTRelationInfo>& getCTBlackList();
    bool& blackListAsked();

    // -- The day, shops, rewards
    DailyData& getDailyData();
    void requestDailyData();
    // Whether the daily activity of this kind, 0 to 8, is due now.
    bool checkDailyState(int type);
    ActiveData& getActiveData();
    RewardData& getRewardData();
    OfflineEXPData& getOfflineEXPData();
    BookData& getBookData();
    HotelData& getHotelData();
    bool& hotelRefreshPending();
    std::map<std::uint8_t, std::list<ShopItemDiscount>>& getShopDataDiscount();  // by page
    std::map<std::uint8_t, std::list<ShopItemNormal>>& getShopDataNormal();
    std::map<std::uint8_t, std::list<ShopItemExchange>>& getShopDataExchange();
    std::map<std::uint32_t, TradeSaleListStruct>& getTradeSaleLists();
    std::list<TradeSaleListStruct>& getCurrentTradeSaleList();
    std::vector<MarketSalesItemData>& getMarketSalesItemsData();
    CTCurrentDanDingInfo& getDanDingInfo();
    std::list<std::uint32_t>& getReadyToInBoxList();  // items chosen for the cauldron
    std::list<CTRetreatHeroInfoStruct>& getCTRetreatHeroInfoData();
    // Remembers when the retreat times arrived, from which isFighterInRetreat counts.
    void UpdateRetreatInfoTime();
    bool isFighterInRetreat(std::uint16_t fighterId);
    std::map<int, DisciplineInfo>& disciplineInfos();
    std::map<std::uint32_t, TimeLimitGiftListInfo>& timeLimitGifts();
    std::int64_t& timeLimitGiftTime();  // server time at which these came
    std::map<std::uint32_t, std::uint32_t>& getActivityRed();
    ActRankPayData& getActRankPayData();
    // The newcomer ranking, which only scripts show: its rows, and the kind and the time that the server gives it.
    std::vector<NewPlayerInfo>& getPlayerList();
    NewPlayerInfo getPlayerItem(int index);
    std::uint8_t getNewPlayerRankType();
    void setNewPlayerRankType(std::uint8_t type);
    std::uint32_t getNewPlayerRankTime();
    void setNewPlayerRankTime(std::uint32_t time);

    // -- Scripts
    std::map<int, LuaPageTab>& getLuaPageTabs();
    // The script page that sent the player to a dungeon, by "luaID" and "tabID". With the "result" 1 it comes back at
    // home, with 2 after the automatic run. The same bag for ever.
    Pair* getActPair();
    void setActPair(const Pair& pair);
    // Among the changed values, the mark that outgoing frames are checked by.
    static constexpr std::uint8_t checkMark = 20;
    void onMsgUserInfoChange(std::uint8_t type, std::uint32_t value);

    // -- Time. The server's clock, known since its first time message.
    void setServerStartTime(std::uint32_t time);
    std::time_t getServerStartTime();
    std::time_t getServerTime();
    std::tm getServerGMTTime();
    std::tm getServerLocalTime();
    int getSecondsInOneDay(int hour, int minute, int second);
    std::string getFormatTimeBySeconds(int seconds);  // "01:02:05"

    // Loads pictures in the background and empties the list. The other one hears when they are there, and has nothing
    // to do: both are for scripts.
    void asyncLoadRes(std::list<std::string>& files);
    void loadcallback(Ref*) {}

private:
    DataManager();
    ~DataManager() override;

    struct State;
    std::unique_ptr<State> state_;
};

// The player's state.
inline DataManager& model() {
    return *DataManager::sharedDataManager();
}
