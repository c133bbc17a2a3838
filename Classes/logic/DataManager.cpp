/*
 * Keeps the client's model of the game in one object that lasts as long as the program, and hands
 * out references for others to read and fill. The data lies in three places by lifetime: account()
 * outside this class, State for what outlives a restart, and Session within it, which init()
 * replaces as a whole. Time enters through update(), which measures it by the clock and passes it
 * on through passTime() to onUpdateUserBuff(), where the countdowns are lowered. The find methods
 * return pointers into the stored maps, so they hold only until the entry is erased or init()
 * runs.
 */
#include "logic/DataManager.h"

#include <json/json.h>

#include <algorithm>

#include "base/Log.h"
#include "config/LuaPageConfig.h"
#include "core/Account.h"
#include "core/EventManager.h"
#include "core/MsgCenter.h"
#include "core/Pair.h"
#include "core/SendRequest.h"
#include "core/TimeUtil.h"
#include "draw/Texture.h"
#include "logic/FighterLook.h"
#include "logic/records/Activity.h"
#include "logic/records/Arena.h"
#include "logic/records/Battle.h"
#include "logic/records/Boss.h"
#include "logic/records/CampWar.h"
#include "logic/records/Chat.h"
#include "logic/records/Clan.h"
#include "logic/records/Copy.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/records/Friend.h"
#include "logic/records/Hotel.h"
#include "logic/records/Idle.h"
#include "logic/records/Item.h"
#include "logic/records/LockEvil.h"
#include "logic/records/LoveFx.h"
#include "logic/records/Mail.h"
#include "logic/records/Pack.h"
#include "logic/records/Panels.h"
#include "logic/records/Player.h"
#include "logic/records/Practice.h"
#include "logic/records/Rank.h"
#include "logic/records/Scene.h"
#include "logic/records/Shop.h"
#include "logic/records/Skill.h"
#include "logic/records/System.h"
#include "logic/records/Task.h"
#include "logic/records/Team.h"
#include "logic/records/Tower.h"
#include "logic/records/Trade.h"
#include "logic/rules/FighterRules.h"
#include "time/WallClock.h"

namespace {

// Until the server tells about the war, its numbers are all ones, but for msFreak: every streak beats that record.
CTInforStruct unknownCampWar() {
    CTInforStruct war;
    war.flag = war.ownerID = war.atkID = war.win = war.lose = war.curStreak = war.maxStreak = war.msCountry = 0xFF;
    war.achieve = 0xFFFF;
    war.time = war.ePoint = war.kPoint = 0xFFFFFFFF;
    return war;
}

// What a restart of the client forgets.
struct Session {
    // init() assigns a fresh Session over the old one, so a member added here is forgotten at a
    // restart without another line there.
    GmData gmData;
    std::uint8_t loginBonusDay = 0;
    std::uint8_t loginBonusTakeFlag = 0;
    std::map<std::uint16_t, Fighter> fighters;
    std::map<std::uint16_t, SoulInfor> soulInforMap;
    Form form;
    std::map<int, std::uint32_t> userBuffList;
    std::map<int, PileItem> items;
    std::map<int, Equipment> equipments;
    // From the instance id of a piece to its eqId; addExistingItem() fills it, and
    // isExistingItem() looks only at the keys.
    std::map<int, std::uint16_t> existingItems;
    int curPackNum = 0;
    City city;
    std::list<Task> tasks;
    std::list<std::uint32_t> usableTasks;
    int currentTaskId = 0;
    int taskAction = 0;
    int contactNpcID = 0;
    int contactTaskID = 0;
    std::uint32_t lastNpcSoundId = 0;
    bool isHooking = false;
    bool isCopyHooking = false;
    std::uint32_t copyRoomsJoinIndex = 0;
    bool copyRoomIsCaptain = false;
    bool copyRoomIsPassWard = false;
    bool invitationCopyRoomEnable = false;
    bool isFormationing = false;
    int practicePage = 1;
    int battleSpeed = 1;
    ArenaInfoStruct arenaInfoStruct;
    CTLockEvilRewardInfo lockEvilRewardInfo;
    CTInforStruct ctInforStruct = unknownCampWar();
    std::list<CTDynamicStruct> ctDynamicStructData;
    std::list<CTDynamicStruct> ctDynamicStructDataPersonal;
    std::uint32_t clanID = 0;
    std::list<ChatStruct> chatList;
    // The size of chatList as addChatLine() counts it. It is a running sum, so lines taken out of
    // the list elsewhere are not subtracted.
    std::size_t chatBytes = 0;
    // The id that the next chat line will get, not that of the last one.
    int chatMsgId = 1;
    std::list<ChatAloneFriend> chatFriendList;
    Equipment flauntEquipment;
    ChatFlauntFighter flauntFighter;
    std::string pasterString;
    std::list<int> mails;
    std::map<int, MailStruct> mailLists;
    std::map<int, MailContent> mailContents;
    int unreadMailNum = 0;
    bool blackListAsked = false;
    bool hotelRefreshPending = false;
    std::map<std::uint8_t, std::list<ShopItemDiscount>> shopDataDiscount;
    std::map<std::uint8_t, std::list<ShopItemNormal>> shopDataNormal;
    std::map<std::uint8_t, std::list<ShopItemExchange>> shopDataExchange;
    std::map<std::uint32_t, TradeSaleListStruct> tradeSaleLists;
    std::list<TradeSaleListStruct> currentTradeSaleList;
    std::map<std::uint32_t, TimeLimitGiftListInfo> timeLimitGifts;
    std::int64_t timeLimitGiftTime = 0;
    ActRankPayData actRankPayData;
    std::vector<NewPlayerInfo> playerList;
    std::map<int, LuaPageTab> luaPageTabs;
};

}  // namespace

// Lives on the heap behind state_, so its members can change without touching the class
// declaration.
struct DataManager::State {
    Session session;

    // A restart keeps these. What the server has told comes anew with the next login.
    Preferences preferences;
    // Not every member from here on survives init() unchanged: it sets some back by name, such as
    // this one, the two rooms and the stages of the clan war. A new member that has to be reset
    // needs its own line there, or a place in Session.
    MemberAwardInfo memberAwardInfo;
    YueKa98Info yueKa98Info;
    std::map<int, UserPrivacyPolicy> privacyPolicies;
    User user;
    std::map<std::uint16_t, AttributeInfo> fightersAttribute;
    std::map<std::uint32_t, std::vector<FuWenInfo>> fuwenInfos;
    std::map<int, DecomposeResultItems> batchDecompose;
    DailyTask dailyTask;
    UpdateTaskInfo updateTaskInfo;
    NpcDialog_Start npcDialog_Start;
    NpcDialog_Interact npcDialog_Interact;
    HookInfo hookInfo;
    CurrentCopyInfo currentCopyInfo;
    CurrentCopyProgressInfo currentCopyProgressInfo;
    CopyAutoFightInfo copyAutoFightInfo;
    CopyHallRoomsInfo copyHallRoomsInfo;
    CopyCurrentRoomInfo copyCurrentRoomInfo;
    std::uint8_t copyRoomsAutonJoinState = 0;
    std::uint32_t copyRoomsCreateIndex = 0;
    int teamDifficulty = 0;
    int invitationCopyID = 0;
    int invitationRoomID = 0;
    int invitationCopyDiff = 0;
    int invitationMinLevel = 0;
    bool invitationCopyIsPW = false;
    std::string invitationPassword;
    FormationInfo formationInfo;
    FormationAutoFightInfo formationAutoFightInfo;
    PracticeInfos practiceInfos;
    PracticeOccpuyInfo practiceOccpuyInfo;
    Battle battle;
    Battle climbTowerBattle;
    ClimbTowerData climbTowerData;
    BossRoom bossRoom;
    CTLockEvilTowerInfo lockEvilTowerObject;
    std::vector<CTLockEvilRankInfo> lockEvilRankList;
    std::list<RewardInfo> autoLockEvilRewards;
    std::list<CTRanklistInfo> ranklist;
    std::map<std::uint8_t, ExpeditionMapPointInfo> expeditionMapPoints;
    std::uint16_t expeditionStateValue = 0;
    std::map<std::uint8_t, std::uint16_t> expeditionTempForm;
    std::map<std::uint16_t, std::pair<std::uint32_t, std::uint8_t>> expeditionPlayers;
    std::map<std::uint16_t, ExpeditionHeroStatus> expeditionHeroStatus;
    std::uint32_t merit = 0;
    ClanSelfInfo clanSelfInfo;
    ClanItemInfoList clanItemInfoList;
    ClanSomeOneInfo clanSomeOneInfo;
    std::list<ClanMateInfo> clanMates;
    std::list<ClanApplyInfo> clanApplies;
    std::list<ClanScienceItem> clanSciences;
    std::list<ClanSKillItem> clanSkills;
    ClanDepotBase clanDepotBase;
    ClanDepotItemList clanDepotItemList;
    ClanDepotRecords clanDepotRecords;
    ClanWarOutFightInfo clanWarOutFightInfo;
    ClanWarInSideFightInfo clanWarInSideFightInfo;
    ClanRanks clanRanks;
    ClanDealer clanDealer;
    ClanStone clanStone;
    ClanTurnTable clanTurnTable;
    LandRoom landRoom;
    FangXianInfo fangXianInfo;
    std::deque<ShowLoveEntry> showFxQueue;
    std::list<CTRelationInfo> ctRelationList;
    std::list<CTRelationInfo> ctBlackList;
    DailyData dailyData;
    ActiveData activeData;
    RewardData rewardData;
    OfflineEXPData offlineEXPData;
    BookData bookData;
    HotelData hotelData;
    std::vector<MarketSalesItemData> marketSalesItemsData;
    CTCurrentDanDingInfo danDingInfo;
    std::list<std::uint32_t> readyToInBoxList;
    std::list<CTRetreatHeroInfoStruct> ctRetreatHeroInfoData;
    std::map<int, DisciplineInfo> disciplineInfos;

    std::uint32_t myRank = 0;
    std::uint8_t newPlayerRankType = 0;
    std::uint32_t newPlayerRankTime = 0;
    // The moment from which the fighters' retreatLeftTime counts. While it is 0, the time passed
    // since then is so long that ordinary retreats count as over.
    std::time_t retreatInfoTime = 0;
    Pair actPair;

    // Starts when the manager is made, so the first update() counts the time since then and not
    // since some zero of the clock.
    double lastTick = wallClock::now();
    // Time towards the next tick of the countdowns, and what whole seconds left over.
    float buffSeconds = 0;
    float buffFractions = 0;
};

// The first call builds the manager and runs init() inside the initialisation of the static.
// Nothing that init() calls may come back here during that time, because entering the same
// initialisation again is undefined behaviour.
DataManager* DataManager::sharedDataManager() {
    // Never destroyed: whoever dies at the end of the program may still ask.
    static auto* const manager = new DataManager;
    return manager;
}

// state_ has to exist before init() runs, because init() and the getters it uses go through it.
DataManager::DataManager() : state_(std::make_unique<State>()) {
    init();
}
// Defined here and not in the class, because unique_ptr can destroy a State only where the type is
// complete.
DataManager::~DataManager() = default;

// Runs at construction and may run again for a restart. The session goes as a whole; what has to
// be reset in State, in account() or in the manager itself follows field by field.
void DataManager::init() {
    // Assigned in place: references to the session's members stay valid, but pointers to elements
    // inside its containers, such as those from findFighter(), do not.
    state_->session = Session();
    // Part of a second that was collected before the restart must not shorten the countdowns of
    // the new session.
    state_->buffSeconds = state_->buffFractions = 0;

    // The payment fields and the list of servers belong to the account and outlive a restart.
    AuthInfo& auth = account().authInfo;
    for (std::string* text : {&auth.oid, &auth.session, &auth.hash, &auth.nickname, &auth.username, &auth.password})
        text->clear();
    auth.uid = auth.is_new = 0;
    auth.news = Tnews();
    initLoginVars(account().loginVars);
    account().clanMemoInfoes.clear();
    account().activityRed.clear();

    state_->clanItemInfoList.all_len = state_->clanItemInfoList.idx = 0;
    state_->clanItemInfoList.len = 0;
    // Values that stand for "not told yet": the stages of the clan war, and whether a missed boss can be made up for.
    state_->clanWarOutFightInfo.status = 3;
    // The inner war has its own numbering of stages, so its start value differs from the 3 of the
    // outer one.
    state_->clanWarInSideFightInfo.status = 2;
    state_->dailyData.bossinfolist.clear();
    state_->dailyData.bossValue6 = 100;
    state_->offlineEXPData.exp = 0;
    MemberAwardInfo& award = state_->memberAwardInfo;
    award.gotDay = award.gotYear = award.gotOpen = false;
    award.list.clear();
    state_->yueKa98Info.validDate = 0;
    state_->yueKa98Info.abyssFastChallengeCount = 0;
    state_->newPlayerRankType = 0;
    state_->newPlayerRankTime = 0;
    // Both rooms lie in State, so the fresh session has not emptied them.
    initBossRoom();
    initLandRoom();

    state_->actPair.init();
    state_->actPair.set("result", 0);
    // A member of the manager itself, which neither a new Session nor a change to State would
    // reach.
    m_bWorldBossControlFlag = false;
}

// Resets the listed fields and leaves the others as they are, among them uid and the two
// configurations that the JSON getters below write out.
void DataManager::initLoginVars(LoginVars& vars) {
    // The page tabs lie in the session and not in vars, so they are emptied whichever vars is
    // passed.
    getLuaPageTabs().clear();
    vars.act_home.clear();
    vars.acts.clear();
    vars.promotion.clear();
    vars.vip = VipInfo();
    vars.sid = 0;
    vars.client_ip.clear();
    vars.land = LandRestrict();
    vars.fangxian = FangXianRestrict();
    vars.abyss = 0;
}

// The frame time in the parameter is ignored in favour of the clock. Time in which no frames ran
// therefore counts too: with the last tick at 100.0 and now at 103.5, passTime() gets 3.5 seconds
// in one go.
void DataManager::update(float) {
    const double now = wallClock::now(), passed = now - state_->lastTick;
    // Moved on even if the clock went back. Otherwise the countdowns would stand still until the
    // clock had caught up with the old value.
    state_->lastTick = now;
    // A clock that was set back takes nothing away.
    if (passed > 0) passTime(float(passed));
}

// Collects the time of the frames until at least one second has come together, so that the model
// is lowered and the event fired about once a second and not in every frame.
void DataManager::passTime(float seconds) {
    state_->buffSeconds += seconds;
    if (state_->buffSeconds < 1) return;
    // Takes its seconds from buffSeconds, so that must be set back after the call and not before
    // it. The part below a whole second is not lost, as it goes into buffFractions.
    onUpdateUserBuff();
    state_->buffSeconds = 0;
}

void DataManager::onUpdateUserBuff() {
    // Every time that runs down in the model, whether a screen shows it or not.
    const auto count = [this](std::int64_t seconds) {
        // Works for whatever integer type a countdown has. The subtraction is done in signed 64
        // bits, since an unsigned field would wrap round to a huge time: 3 seconds left less 5
        // passed gives -2, which becomes 0.
        const auto lower = [seconds](auto& left) {
            left = std::remove_reference_t<decltype(left)>(std::max<std::int64_t>(left - seconds, 0));
        };
        for (auto& [buff, left] : getUserBuffList()) lower(left);
        // Comes after the lowering, so a buff goes in the same tick in which it reaches 0. No loop
        // over this map may be under way when update() runs.
        std::erase_if(getUserBuffList(), [](const auto& buff) { return buff.second == 0; });
        // From here on the countdowns are fields of records, which stay in place and rest at 0
        // when they are over.
        lower(getCTInforStruct().time);
        // checkDailyState() takes a 0 in this and the next field as a free refresh that is ready,
        // so these countdowns are what switches the two hints on.
        lower(getDailyData().bookstoretime);
        lower(getDailyData().hotelTime);
        CTLockEvilTowerInfo& tower = getLockEvilTowerObject();
        for (std::uint32_t* left : {&tower.left_time_to_7pm, &tower.defend_cd_time, &tower.acc_time}) lower(*left);
    };
    const auto whole = std::int64_t(state_->buffSeconds);
    // At least 1 when called from passTime(), which waits for a full second.
    count(whole);
    state_->buffFractions += state_->buffSeconds - float(whole);
    // Both parts of the sum were below 1, so no more than one extra second can come out of it.
    if (state_->buffFractions >= 1) {
        count(std::int64_t(state_->buffFractions));
        state_->buffFractions = 0;
    }
    // Fired last, so that listeners read values that are already lowered. It comes with each tick,
    // also when no buff is left.
    EventManager::sharedEventManager()->fire(EventType_UserBuffUpdate);
}

// -- Account and package

std::string DataManager::getItemConfigJsonStr() {
    // Written anew from the stored value on each call, as indented text with line breaks.
    return getLoginVars().item_config.toStyledString();
}
std::string DataManager::getProductConfigJsonStr() {
    return getLoginVars().product_config.toStyledString();
}

// -- The player and the fighters

std::uint64_t DataManager::ownPlayerId() {
    // The account number is a signed field; widened with its sign it would wipe out the server.
    return std::uint64_t(std::uint32_t(getLoginVars().sid)) << 48 | std::uint32_t(getLoginVars().uid);
}

// Without a character the level is 1 here, whereas checkDailyState() works with 0 in that case.
int DataManager::getUserLevel() {
    const Fighter* fighter = getMajorFigher();
    return fighter ? fighter->level : 1;
}

// The map is sorted by id, so only its first entry has to be looked at: either that is the
// player's own character, or there is none. Null while the fighters have not been filled in, so
// callers must check.
Fighter* DataManager::getMajorFigher() {
    const auto first = getFighters().begin();
    return first != getFighters().end() && FighterRules::isCharacter(first->first) ? &first->second : nullptr;
}

// Null for an unknown id. The pointer belongs to the map and must not be deleted or kept after the
// fighter is dismissed.
Fighter* DataManager::findFighter(int fighterId) {
    // Checked before the cast to 16 bits, which would cut the id down: 65537 would become 1 and
    // find a different fighter.
    if (fighterId < 0 || fighterId > 0xFFFF) return nullptr;
    const auto found = getFighters().find(std::uint16_t(fighterId));
    return found == getFighters().end() ? nullptr : &found->second;
}

// What a fighter wears in a slot, or null if the fighter is unknown, the slot has no entry, or the
// entry is there with an eqId of 0, which means an empty slot.
Equipment* DataManager::findWorn(int fighterId, int slot) {
    Fighter* fighter = findFighter(fighterId);
    if (!fighter) return nullptr;
    const auto found = fighter->equipments.find(slot);
    return found == fighter->equipments.end() || !found->second.eqId ? nullptr : &found->second;
}

// 0 means that the buff is not running. An expired one and one that never was look the same,
// because onUpdateUserBuff() removes entries at 0.
std::uint32_t DataManager::buffSecondsLeft(int buff) {
    const auto found = getUserBuffList().find(buff);
    return found == getUserBuffList().end() ? 0 : found->second;
}

// False if there was no such fighter. What the fighter wore goes with the entry, while records
// kept elsewhere under the same id, such as the attributes and the formation, are not touched.
bool DataManager::dismissFighter(std::uint16_t fighterId) {
    return getFighters().erase(fighterId) != 0;
}

// The models stand in pairs, one pair for each career and in it one for each gender. Career 2 with
// gender 1 gives firstFront + 2 + 1. Numbers out of range give 0 and not the model of a neighbour.
std::uint16_t DataManager::getPlayerModelIDByGenderAndCareer(std::uint8_t gender, std::uint8_t career) {
    if (gender > 1 || career < 1 || career > 3) return 0;
    return std::uint16_t(FighterLook::firstFront + 2 * (career - 1) + gender);
}

// Scripts expect the seventh figure from the back, though the others are seen from the front.
std::uint16_t DataManager::getPlayerModelIDByClassId(std::uint8_t classId) {
    // A classId of 2 * (career - 1) + gender leads to the same model as in the method above. From
    // FighterLook::characters on, every class gets one and the same model.
    return std::uint16_t(classId < FighterLook::characters ? FighterLook::firstFront + classId
                                                           : FighterLook::firstBack + FighterLook::characters);
}

int DataManager::getFaceFileByGenderAndCareer(std::uint8_t gender, std::uint8_t career) {
    // Friends come from the server with any numbers; a face has to be there.
    if (gender > 1 || career < 1 || career > 3) return 1;
    // Gives 1 to 6: career 1 with gender 0 is 1, career 3 with gender 1 is 6. The fallback above
    // is thus the face of the first pair.
    return 2 * career - 1 + gender;
}

// -- The bag

PileItem* DataManager::findItem(int itemId) {
    // Looked up with find(), because [] would put an empty item into the bag for each id that is
    // asked for.
    const auto found = getItems().find(itemId);
    return found == getItems().end() ? nullptr : &found->second;
}

// Searches the bag first and then what the fighters wear. The wearer is 0 both for a piece in the
// bag and for one that is not found, so only the returned pointer tells these two apart.
Equipment* DataManager::findEquipment(std::uint32_t instanceId, int* wearer) {
    // Set before anything can return, so the caller's variable has a value on every path. Callers
    // who do not need it pass null.
    if (wearer) *wearer = 0;
    // Empty slots carry the id 0 too.
    if (!instanceId) return nullptr;
    if (const auto found = getEquipments().find(int(instanceId)); found != getEquipments().end()) return &found->second;
    // Worn pieces are keyed by slot and not by instance, so each one has to be compared.
    for (auto& [id, fighter] : getFighters()) {
        for (auto& [slot, worn] : fighter.equipments) {
            if (worn.itemId != instanceId) continue;
            if (wearer) *wearer = id;
            return &worn;
        }
    }
    return nullptr;
}

void DataManager::addExistingItem(int instanceId, std::uint16_t eqId) {
    // An instance that is already known gets the new eqId in place of the old one.
    existingItems()[instanceId] = eqId;
}
bool DataManager::isExistingItem(int instanceId) {
    return existingItems().count(instanceId) != 0;
}

// -- Battles and the modes around them

void DataManager::initBossRoom() {
    // The record is reset field by field, so what is not named here keeps its value, also in the
    // part about the player.
    BossRoom& room = getBossRoom();
    room.result = 1;  // not inside
    room.uid = 0;
    room.big_boss_id = room.small_boss_id = 0;
    room.my.pos_x = room.my.pos_y = 0;
    room.players.clear();
}

// One boss in state 1 is enough. After init() the list is empty and the answer is false until it
// is filled again. checkDailyState() does not ask here; it goes by the building and the hour.
bool DataManager::isWorldBossAvailable() {
    for (const auto& [key, boss] : getDailyData().bossinfolist)
        if (boss.bossState == 1) return true;
    return false;
}

// A reward needs both an item and a count; with either of them 0 there is nothing to fetch.
bool DataManager::isHaveTowerReward() {
    const CTLockEvilRewardInfo& reward = getLockEvilRewardInfo();
    return reward.itemID && reward.itemCount;
}

void DataManager::clearTowerReward() {
    // Overwritten in place, so references that others got from getLockEvilRewardInfo() remain
    // valid and show the fresh record.
    getLockEvilRewardInfo() = CTLockEvilRewardInfo();
}

// Kept in State and not set back by init(), so the last known rank is still there after a restart.
std::uint32_t DataManager::getMyRank() {
    return state_->myRank;
}
void DataManager::setMyRank(std::uint32_t rank) {
    state_->myRank = rank;
}

// -- The clan

void DataManager::initLandRoom() {
    // Works like initBossRoom() on the clan's own room: the result, the player's position and the
    // others inside are reset, and further fields stay.
    LandRoom& room = getLandRoom();
    room.result = 1;  // not inside
    room.uid = 0;
    room.my.pos_x = room.my.pos_y = 0;
    room.players.clear();
}

// -- Chat and mail

void DataManager::addChatLine(ChatStruct line) {
    // Scripts read the history, so it is kept for as long as strangers do not fill the memory with it.
    constexpr std::size_t mostBytes = 16 << 20;
    // Counts the fixed part of a line and the bytes of its name and message. The limit above is 16
    // * 1,048,576 = 16,777,216 of these bytes; the list's own overhead is not in it.
    const auto sizeOf = [](const ChatStruct& one) { return sizeof one + one.name.size() + one.msg.size(); };
    auto& lines = getChatList();
    std::size_t& bytes = state_->session.chatBytes;
    // With an empty list the old sum is dropped, as someone may have cleared the history through
    // getChatList(). The size must be taken before the move below, which may leave the strings
    // empty.
    bytes = (lines.empty() ? 0 : bytes) + sizeOf(line);
    // Ids rise by one with each line and start at 1 in a new session.
    line._id = getChatMsgId()++;
    lines.push_front(std::move(line));
    // The newest line is at the front, so the oldest go first, and the newest stays even if it
    // alone is over the limit. From 16,777,300 bytes a last line of 200 leads to 16,777,100, and
    // the loop ends. The minimum keeps the unsigned sum from wrapping if a line has grown since it
    // was counted.
    for (; bytes > mostBytes && lines.size() > 1; lines.pop_back()) bytes -= std::min(bytes, sizeOf(lines.back()));
}

// Ids, headings and contents go together, so that no id is left without its mail. The number of
// unread mails is a separate value and stays.
void DataManager::clearMailData() {
    getMails().clear();
    getMailLists().clear();
    getMailContents().clear();
}

// -- The day, shops, rewards

void DataManager::requestDailyData() {
    sendRequest(175);
}

void DataManager::UpdateRetreatInfoTime() {
    // One stamp serves all fighters, so their retreatLeftTime values have to be filled in together
    // with this call.
    state_->retreatInfoTime = getServerTime();
}

bool DataManager::isFighterInRetreat(std::uint16_t fighterId) {
    const Fighter* fighter = findFighter(fighterId);
    // retreatLeftTime is not lowered as time passes; it is compared with the time since the stamp.
    // With 600 seconds and a stamp at 1000, the fighter is in retreat up to 1599 and free from
    // 1600 on.
    return fighter && fighter->retreatLeftTime && getServerTime() - state_->retreatInfoTime < fighter->retreatLeftTime;
}

NewPlayerInfo DataManager::getPlayerItem(int index) {
    // The test for a negative index comes first, since as an unsigned size it would become a huge
    // number.
    if (index >= 0 && index < int(getPlayerList().size())) return getPlayerList()[std::size_t(index)];
    NewPlayerInfo nobody;
    nobody.rank = "-";
    nobody.id = nobody.lv = "1";
    nobody.name = "无";
    return nobody;
}

// Type and time are plain values in State, but init() sets both to 0, so unlike the player's own
// rank they do not outlast a restart.
std::uint8_t DataManager::getNewPlayerRankType() {
    return state_->newPlayerRankType;
}
void DataManager::setNewPlayerRankType(std::uint8_t type) {
    state_->newPlayerRankType = type;
}
std::uint32_t DataManager::getNewPlayerRankTime() {
    return state_->newPlayerRankTime;
}
void DataManager::setNewPlayerRankTime(std::uint32_t time) {
    state_->newPlayerRankTime = time;
}

// -- Scripts

Pair* DataManager::getActPair() {
    // Points into the manager's own state. The caller must not delete it, and later calls of
    // setActPair() show through it.
    return &state_->actPair;
}

void DataManager::setActPair(const Pair& pair) {
    // Only these three numbers are taken over. Other keys of the given pair are ignored, and other
    // keys already in the stored one stay.
    for (const char* key : {"result", "luaID", "tabID"}) state_->actPair.set(key, pair.getInt(key));
}

void DataManager::onMsgUserInfoChange(std::uint8_t type, std::uint32_t value) {
    // Other types are dropped without a word. Of the value only the lowest 8 bits are passed on:
    // 257 would arrive as 1.
    if (type == checkMark) MsgCenter::sharedMsgCenter()->setCheckBit(std::uint8_t(value));
}

// -- Time

void DataManager::setServerStartTime(std::uint32_t time) {
    // The server's clock is kept in account() and init() does not reset it, so time goes on across
    // a restart.
    account().setServerStartTime(time);
}
std::time_t DataManager::getServerStartTime() {
    return account().serverStartTime;
}
std::time_t DataManager::getServerTime() {
    return account().getServerTime();
}

std::tm DataManager::getServerGMTTime() {
    const std::time_t now = getServerTime();
    // gmtime() returns a pointer to storage that later calls overwrite, so the fields are copied
    // out at once.
    return *std::gmtime(&now);
}

// The moment is the server's, but localtime() breaks it down in the time zone the program runs in.
// The hours that checkDailyState() compares with its windows are therefore hours of that zone.
std::tm DataManager::getServerLocalTime() {
    const std::time_t now = getServerTime();
    return *std::localtime(&now);
}

// Turns a time of day into one number, so that checkDailyState() can test a window with two plain
// comparisons.
int DataManager::getSecondsInOneDay(int hour, int minute, int second) {
    return TimeUtil::sharedTimeUtil()->getSecondInOneDay(hour, minute, second);
}

std::string DataManager::getFormatTimeBySeconds(int seconds) {
    // Hours are not folded into days and may exceed 24: 90061 seconds give 25:01:01. The two
    // digits are a minimum width, so 100 hours and more are written in full.
    return format("%02d:%02d:%02d", seconds / 3600, seconds % 3600 / 60, seconds % 60);
}

void DataManager::asyncLoadRes(std::list<std::string>& files) {
    // The callback asks for the manager anew and captures nothing, so it depends on no object that
    // could be gone by the time loading ends.
    textures::loadInBackground({files.begin(), files.end()}, [] { sharedDataManager()->loadcallback(nullptr); });
    // The caller's list is emptied as soon as the names are handed over, so it says nothing about
    // whether loading has finished.
    files.clear();
}

// -- The records themselves. clang-format would break the longer half of these lines.
// clang-format off
ClientInfo& DataManager::getClientInfo() { return account().clientInfo; }
// These getters return the live record: a caller that stores the result without & changes only a
// copy. The path in the body tells the lifetime: account() lies outside the manager, state_->
// stays through init() unless reset there by name, and state_->session is always replaced.
AuthInfo& DataManager::getAuthInfo() { return account().authInfo; }
Preferences& DataManager::getPreferences() { return state_->preferences; }
UpdateInfo& DataManager::getUpdateInfo() { return account().updateInfo; }
LoginVars& DataManager::getLoginVars() { return account().loginVars; }
// Part of the login variables, so initLoginVars() resets it along with them.
VipInfo& DataManager::getVipInfo() { return account().loginVars.vip; }
std::vector<ActInfo>& DataManager::getActs() { return account().loginVars.acts; }
std::map<std::uint16_t, std::int32_t>& DataManager::getPromotion() { return account().loginVars.promotion; }
MemberAwardInfo& DataManager::getMemberAwardInfo() { return state_->memberAwardInfo; }
YueKa98Info& DataManager::getYueKa98Info() { return state_->yueKa98Info; }
GmData& DataManager::getGmData() { return state_->session.gmData; }
// Title, content and type lie in account(), the map of policies in State. init() resets none of
// them.
std::string& DataManager::privacyPolicyTitle() { return account().privacyPolicyTitle; }
std::string& DataManager::privacyPolicyContent() { return account().privacyPolicyContent; }
int& DataManager::privacyPolicyType() { return account().privacyPolicyType; }
std::map<int, UserPrivacyPolicy>& DataManager::privacyPolicies() { return state_->privacyPolicies; }
std::uint8_t& DataManager::getLoginBonusDay() { return state_->session.loginBonusDay; }
std::uint8_t& DataManager::getLoginBonusTakeFlag() { return state_->session.loginBonusTakeFlag; }
User& DataManager::getUser() { return state_->user; }
// getMajorFigher() relies on this map being sorted by id; an unordered container would break it.
std::map<std::uint16_t, Fighter>& DataManager::getFighters() { return state_->session.fighters; }
// Unlike the fighters this stays through a restart, so it can hold ids that are no longer in
// getFighters().
std::map<std::uint16_t, AttributeInfo>& DataManager::getFightersAttribute() { return state_->fightersAttribute; }
std::map<std::uint16_t, SoulInfor>& DataManager::getSoulInforMap() { return state_->session.soulInforMap; }
std::map<std::uint32_t, std::vector<FuWenInfo>>& DataManager::fuwenInfos() { return state_->fuwenInfos; }
Form& DataManager::getForm() { return state_->session.form; }
// From the buff to its seconds left. Entries disappear on their own when they reach 0, so do not
// keep iterators or pointers to them across update().
std::map<int, std::uint32_t>& DataManager::getUserBuffList() { return state_->session.userBuffList; }
std::map<int, PileItem>& DataManager::getItems() { return state_->session.items; }
// Only the pieces in the bag, keyed by instance id. Worn ones are with their fighter, and
// findEquipment() covers both.
std::map<int, Equipment>& DataManager::getEquipments() { return state_->session.equipments; }
std::map<int, std::uint16_t>& DataManager::existingItems() { return state_->session.existingItems; }
int& DataManager::getCurPackNum() { return state_->session.curPackNum; }
std::map<int, DecomposeResultItems>& DataManager::getBatchDecompose() { return state_->batchDecompose; }
City& DataManager::getCity() { return state_->session.city; }
std::list<Task>& DataManager::getTasks() { return state_->session.tasks; }
std::list<std::uint32_t>& DataManager::getUsableTasks() { return state_->session.usableTasks; }
DailyTask& DataManager::getDailyTask() { return state_->dailyTask; }
UpdateTaskInfo& DataManager::getUpdateTaskInfo() { return state_->updateTaskInfo; }
NpcDialog_Start& DataManager::getNpcDialog_Start() { return state_->npcDialog_Start; }
NpcDialog_Interact& DataManager::getNpcDialog_Interact() { return state_->npcDialog_Interact; }
int& DataManager::getCurrentTaskId() { return state_->session.currentTaskId; }
int& DataManager::getTaskAction() { return state_->session.taskAction; }
int& DataManager::getContactNpcID() { return state_->session.contactNpcID; }
int& DataManager::getContactTaskID() { return state_->session.contactTaskID; }
std::uint32_t& DataManager::lastNpcSoundId() { return state_->session.lastNpcSoundId; }
HookInfo& DataManager::getHookInfo() { return state_->hookInfo; }
bool& DataManager::getIsHooking() { return state_->session.isHooking; }
CurrentCopyInfo& DataManager::getCurrentCopyInfo() { return state_->currentCopyInfo; }
CurrentCopyProgressInfo& DataManager::getCurrentCopyProgressInfo() { return state_->currentCopyProgressInfo; }
CopyAutoFightInfo& DataManager::getCopyAutoFightInfo() { return state_->copyAutoFightInfo; }
bool& DataManager::getIsCopyHooking() { return state_->session.isCopyHooking; }
CopyHallRoomsInfo& DataManager::getCopyHallRoomsInfo() { return state_->copyHallRoomsInfo; }
CopyCurrentRoomInfo& DataManager::getCopyCurrentRoomInfo() { return state_->copyCurrentRoomInfo; }
std::uint32_t& DataManager::getCopyRoomsJoinIndex() { return state_->session.copyRoomsJoinIndex; }
std::uint8_t& DataManager::getCopyRoomsAutonJoinState() { return state_->copyRoomsAutonJoinState; }
std::uint32_t& DataManager::getCopyRoomsCreateIndex() { return state_->copyRoomsCreateIndex; }
bool& DataManager::getCopyRoomIsCaptain() { return state_->session.copyRoomIsCaptain; }
bool& DataManager::getCopyRoomIsPassWard() { return state_->session.copyRoomIsPassWard; }
int& DataManager::getTeamDifficulty() { return state_->teamDifficulty; }
// Of the invitation only this flag is forgotten at a restart. Room, difficulty, level and password
// stay behind with old values, so the flag has to be asked first.
bool& DataManager::getChat_CopyRoomEnable() { return state_->session.invitationCopyRoomEnable; }
int& DataManager::getChat_CopyID() { return state_->invitationCopyID; }
int& DataManager::getChat_RoomID() { return state_->invitationRoomID; }
int& DataManager::getChat_CopyDiff() { return state_->invitationCopyDiff; }
int& DataManager::getChat_MinLevel() { return state_->invitationMinLevel; }
bool& DataManager::getChat_CopyIsPW() { return state_->invitationCopyIsPW; }
std::string& DataManager::getChat_Password() { return state_->invitationPassword; }
FormationInfo& DataManager::getFormationInfo() { return state_->formationInfo; }
FormationAutoFightInfo& DataManager::getFormationAutoFightInfo() { return state_->formationAutoFightInfo; }
bool& DataManager::getIsFormationing() { return state_->session.isFormationing; }
PracticeInfos& DataManager::getPracticeInfos() { return state_->practiceInfos; }
PracticeOccpuyInfo& DataManager::getPracticeOccpuyInfo() { return state_->practiceOccpuyInfo; }
int& DataManager::practicePage() { return state_->session.practicePage; }
Battle& DataManager::getBattle() { return state_->battle; }
// A record of its own beside getBattle(), so filling one leaves the other as it was.
Battle& DataManager::getClimbTowerBattle() { return state_->climbTowerBattle; }
int& DataManager::battleSpeed() { return state_->session.battleSpeed; }
ArenaInfoStruct& DataManager::getArenaInfoStruct() { return state_->session.arenaInfoStruct; }
ClimbTowerData& DataManager::getClimbTowerData() { return state_->climbTowerData; }
BossRoom& DataManager::getBossRoom() { return state_->bossRoom; }
CTLockEvilTowerInfo& DataManager::getLockEvilTowerObject() { return state_->lockEvilTowerObject; }
CTLockEvilRewardInfo& DataManager::getLockEvilRewardInfo() { return state_->session.lockEvilRewardInfo; }
std::vector<CTLockEvilRankInfo>& DataManager::getLockEvilRankList() { return state_->lockEvilRankList; }
std::list<RewardInfo>& DataManager::getAutoLockEvilRewards() { return state_->autoLockEvilRewards; }
// Its time is one of the countdowns, so it changes by itself while update() runs.
CTInforStruct& DataManager::getCTInforStruct() { return state_->session.ctInforStruct; }
std::list<CTDynamicStruct>& DataManager::getCTDynamicStructData() { return state_->session.ctDynamicStructData; }
std::list<CTDynamicStruct>& DataManager::getCTDynamicStructDataPersonal() { return state_->session.ctDynamicStructDataPersonal; }
std::list<CTRanklistInfo>& DataManager::getRanklist() { return state_->ranklist; }
std::map<std::uint8_t, ExpeditionMapPointInfo>& DataManager::expeditionMapPoints() { return state_->expeditionMapPoints; }
std::uint16_t& DataManager::expeditionStateValue() { return state_->expeditionStateValue; }
std::map<std::uint8_t, std::uint16_t>& DataManager::expeditionTempForm() { return state_->expeditionTempForm; }
std::map<std::uint16_t, std::pair<std::uint32_t, std::uint8_t>>& DataManager::expeditionPlayers() { return state_->expeditionPlayers; }
std::map<std::uint16_t, ExpeditionHeroStatus>& DataManager::expeditionHeroStatus() { return state_->expeditionHeroStatus; }
std::uint32_t& DataManager::getMerit() { return state_->merit; }
// The id goes with the session, but the clan's records below are in State and can still describe
// the earlier clan after a restart.
std::uint32_t& DataManager::getClanID() { return state_->session.clanID; }
ClanSelfInfo& DataManager::getClanSelfInfo() { return state_->clanSelfInfo; }
ClanItemInfoList& DataManager::getClanItemInfoList() { return state_->clanItemInfoList; }
ClanSomeOneInfo& DataManager::getClanSomeOneInfo() { return state_->clanSomeOneInfo; }
std::list<ClanMateInfo>& DataManager::getClanMates() { return state_->clanMates; }
std::list<ClanApplyInfo>& DataManager::getClanApplies() { return state_->clanApplies; }
std::list<ClanScienceItem>& DataManager::getClanSciences() { return state_->clanSciences; }
std::list<ClanSKillItem>& DataManager::getClanSkills() { return state_->clanSkills; }
int& DataManager::getClanMemoAllID() { return account().clanMemoAllID; }
// Lies in account(), out of reach of a new Session, which is why init() clears it by name.
std::vector<ClanMemoInfo>& DataManager::getClanMemoInfoes() { return account().clanMemoInfoes; }
ClanDepotBase& DataManager::getClanDepotBase() { return state_->clanDepotBase; }
ClanDepotItemList& DataManager::getClanDepotItemList() { return state_->clanDepotItemList; }
ClanDepotRecords& DataManager::getClanDepotRecords() { return state_->clanDepotRecords; }
ClanWarOutFightInfo& DataManager::getClanWarOutFightInfo() { return state_->clanWarOutFightInfo; }
ClanWarInSideFightInfo& DataManager::getClanWarInSideFightInfo() { return state_->clanWarInSideFightInfo; }
ClanRanks& DataManager::getClanRanks() { return state_->clanRanks; }
ClanDealer& DataManager::getClanDealer() { return state_->clanDealer; }
ClanStone& DataManager::getClanStone() { return state_->clanStone; }
ClanTurnTable& DataManager::getClanTurnTable() { return state_->clanTurnTable; }
LandRoom& DataManager::getLandRoom() { return state_->landRoom; }
FangXianInfo& DataManager::getFangXianInfo() { return state_->fangXianInfo; }
// Add lines through addChatLine(), which gives the id and keeps the byte count. Clearing the whole
// list here is fine, as the count then starts again; taking out single lines leaves it too high.
std::list<ChatStruct>& DataManager::getChatList() { return state_->session.chatList; }
int& DataManager::getChatMsgId() { return state_->session.chatMsgId; }
std::list<ChatAloneFriend>& DataManager::getChatFriendList() { return state_->session.chatFriendList; }
Equipment& DataManager::getFlauntEquipment() { return state_->session.flauntEquipment; }
ChatFlauntFighter& DataManager::getFlauntFighter() { return state_->session.flauntFighter; }
std::string& DataManager::getPasterString() { return state_->session.pasterString; }
std::deque<ShowLoveEntry>& DataManager::getShowFxQueue() { return state_->showFxQueue; }
std::list<int>& DataManager::getMails() { return state_->session.mails; }
std::map<int, MailStruct>& DataManager::getMailLists() { return state_->session.mailLists; }
std::map<int, MailContent>& DataManager::getMailContents() { return state_->session.mailContents; }
int& DataManager::getUnreadMailNum() { return state_->session.unreadMailNum; }
std::list<CTRelationInfo>& DataManager::getCTRelationList() { return state_->ctRelationList; }
std::list<CTRelationInfo>& DataManager::getCTBlackList() { return state_->ctBlackList; }
// Goes back to false at a restart although the black list itself stays, so a filled list does not
// mean that it was asked for in this session.
bool& DataManager::blackListAsked() { return state_->session.blackListAsked; }
// Holds two of the countdowns, so those fields change without a message from outside.
DailyData& DataManager::getDailyData() { return state_->dailyData; }
ActiveData& DataManager::getActiveData() { return state_->activeData; }
RewardData& DataManager::getRewardData() { return state_->rewardData; }
OfflineEXPData& DataManager::getOfflineEXPData() { return state_->offlineEXPData; }
BookData& DataManager::getBookData() { return state_->bookData; }
HotelData& DataManager::getHotelData() { return state_->hotelData; }
bool& DataManager::hotelRefreshPending() { return state_->session.hotelRefreshPending; }
std::map<std::uint8_t, std::list<ShopItemDiscount>>& DataManager::getShopDataDiscount() { return state_->session.shopDataDiscount; }
std::map<std::uint8_t, std::list<ShopItemNormal>>& DataManager::getShopDataNormal() { return state_->session.shopDataNormal; }
std::map<std::uint8_t, std::list<ShopItemExchange>>& DataManager::getShopDataExchange() { return state_->session.shopDataExchange; }
std::map<std::uint32_t, TradeSaleListStruct>& DataManager::getTradeSaleLists() { return state_->session.tradeSaleLists; }
std::list<TradeSaleListStruct>& DataManager::getCurrentTradeSaleList() { return state_->session.currentTradeSaleList; }
std::vector<MarketSalesItemData>& DataManager::getMarketSalesItemsData() { return state_->marketSalesItemsData; }
CTCurrentDanDingInfo& DataManager::getDanDingInfo() { return state_->danDingInfo; }
std::list<std::uint32_t>& DataManager::getReadyToInBoxList() { return state_->readyToInBoxList; }
std::list<CTRetreatHeroInfoStruct>& DataManager::getCTRetreatHeroInfoData() { return state_->ctRetreatHeroInfoData; }
std::map<int, DisciplineInfo>& DataManager::disciplineInfos() { return state_->disciplineInfos; }
std::map<std::uint32_t, TimeLimitGiftListInfo>& DataManager::timeLimitGifts() { return state_->session.timeLimitGifts; }
std::int64_t& DataManager::timeLimitGiftTime() { return state_->session.timeLimitGiftTime; }
// Also in account(), and cleared by name in init().
std::map<std::uint32_t, std::uint32_t>& DataManager::getActivityRed() { return account().activityRed; }
ActRankPayData& DataManager::getActRankPayData() { return state_->session.actRankPayData; }
std::vector<NewPlayerInfo>& DataManager::getPlayerList() { return state_->session.playerList; }
// Emptied both with the session and by initLoginVars().
std::map<int, LuaPageTab>& DataManager::getLuaPageTabs() { return state_->session.luaPageTabs; }
// clang-format on
