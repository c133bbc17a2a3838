/*
 * Ties each kind of message to the events it has to fire. nameOf() gives a reply the name under
 * which the tables know it, events lists what must be heard, and quiet names the kinds that need
 * not fire anything on a fresh client. The first test plays all samples and compares both ways: a
 * listed event has to occur, and a sample has to be listed. The second looks at clan answers that
 * show a text or change the model instead of firing an event.
 */
#include <set>

#include "base/Log.h"
#include "devserver/replies/Fields.h"
#include "logic/records/Clan.h"
#include "tests/messages/Bench.h"

using namespace replies;

// "229", and in a family with what chooses the parser: "153/16", "254/192", "254/4/1".
static std::string nameOf(const Reply& reply) {
    // Gives -1 beyond the end, so short bodies can be asked too. Without the cast to an unsigned
    // byte, 0xC0 could come out as -64, and "254/192" would not be found.
    const auto byte = [&](std::size_t at) { return at < reply.body.size() ? int(std::uint8_t(reply.body[at])) : -1; };
    // The number of an extended message takes two bytes, low byte first, so the second choice is
    // in byte 2. A body that starts with 04 00 01 is named "254/4/1". Numbers outside 2 to 7 have
    // no second choice and are named below.
    if (reply.id == 254 && byte(0) >= 2 && byte(0) <= 7) return format("254/%d/%d", byte(0), byte(2));
    // For these ids the first byte is part of the name, as in "153/16". Other ids go by their
    // number alone, even if their first byte selects a layout too: all samples of 58 share one
    // name, and it is enough if one of them fires the event.
    return std::set{142, 153, 226, 250, 254}.count(reply.id) ? format("%d/%d", reply.id, byte(0))
                                                             : std::to_string(reply.id);
}

// What one of the samples of that message has to set off.
static const std::pair<const char*, EventType> events[] = {
    {"10", EventType_StoreDislimit},
    {"17", EventType_GetSvrTime},
    {"23", EventType_NewRelation},
    {"30", EventType_LoginBonus},
    {"32", EventType_Chat},
    {"34", EventType_ChatFindUser},
    {"36", EventType_Chat},
    {"38", EventType_TimeLimitGift},
    {"43", EventType_ActRed},
    {"45", EventType_HotelQiYuan},
    {"46", EventType_MemberAwardInfo},
    {"47", EventType_MemberAwardRcv},
    {"48", EventType_PracticeInfo},
    {"51", EventType_PracticeOccupy},
    {"55", EventType_RetreatOP},
    {"56", EventType_LuaShopDiscount},
    {"58", EventType_Expedition},
    {"59", EventType_Voyage},
    {"64", EventType_MailIDList},
    {"65", EventType_MailList},
    {"66", EventType_MailContents},
    {"67", EventType_MailDelete},
    {"68", EventType_MailSend},
    {"69", EventType_NewMailReceived},
    {"70", EventType_MailChange},
    {"74", EventType_ActivityList},
    {"79", EventType_NewPlayerRankInfo},
    {"80", EventType_DialogStart},
    {"81", EventType_InteractNpc},
    {"82", EventType_GetTaskList},
    {"82", EventType_RefreshBuildNodes},
    {"83", EventType_GetUsableTask},
    {"84", EventType_PlayerAbandonTask},
    {"87", EventType_DailyTask},
    {"88", EventType_SkillStrengthen},
    {"89", EventType_ClanWarOutSideArrived},
    {"90", EventType_ClanWarInSideArrived},
    {"91", EventType_ClanRanksArrived},
    {"93", EventType_GlobalServerBattle},
    {"94", EventType_GlobalServerBattle},
    {"96", EventType_ClanListArrived},
    {"97", EventType_ClanSelfArrived},
    {"98", EventType_ClanCreate},
    {"100", EventType_ClanApplyUpdate},
    {"102", EventType_ClanSomeOneArrived},
    {"103", EventType_ClanMatesArrived},
    {"104", EventType_ClanInfoUpdata},
    {"105", EventType_ClanConstructArrived},
    {"107", EventType_ClanDepotArrived},
    {"108", EventType_ClanDepotRecordArrived},
    {"109", EventType_ArenaInfor},
    {"111", EventType_Battle},
    {"127", EventType_Battle},
    {"134", EventType_TradeSaleLaunch},
    {"142/0", EventType_SoulSystem_Infor},
    {"142/1", EventType_SoulSystem_Open},
    {"142/2", EventType_SoulSystem_Levelup},
    {"142/3", EventType_SoulSystem_Enhance},
    {"142/4", EventType_SoulSystem_Skill_Equip},
    {"142/5", EventType_SoulSystem_Skill_Update},
    {"144", EventType_CountryWarJoin},
    {"145", EventType_CountryWarProcess},
    {"146", EventType_CountryWarResult},
    {"147", EventType_CountryWarString},
    {"148", EventType_CopyArrival},
    {"148", EventType_CopyInfo},
    {"149", EventType_FormationArrival},
    {"150", EventType_CopyAutoFightUpdate},
    {"152", EventType_FormationAutoFightUpdate},
    {"153/0", EventType_CopyGroupHallEnter},
    {"153/1", EventType_CopyGroupHallRoomList},
    {"153/1", EventType_CopyGroupHallRoomList_Update},
    {"153/2", EventType_CopyGroupCreateRoom},
    {"153/3", EventType_CopyGroupJoinRoom},
    {"153/4", EventType_CopyGroupRoomQuit},
    {"153/5", EventType_CopyGroupAutoJoinRoom},
    {"153/15", EventType_CopyGroupProgress},
    {"153/16", EventType_CopyGroupGetRoomInfo},
    {"157", EventType_HookUpdate},
    {"160", EventType_CityInsideMove},
    {"161", EventType_MapTransport},
    {"169", EventType_LockEvilEvent},
    {"175", EventType_DailyData},
    {"175", EventType_RefreshHotPanelUI},
    {"175", EventType_WorldBossScene},
    {"176", EventType_Eq_Enhance},
    {"177", EventType_Eq_Punch},
    {"178", EventType_Eq_Embedd},
    {"179", EventType_Eq_Unembed},
    {"180", EventType_Eq_Purify},
    {"181", EventType_BatchDecompose},
    {"182", EventType_GemUpgrade},
    {"183", EventType_Eq_Trump_Upgrade},
    {"184", EventType_Eq_Trump_L_Order},
    {"185", EventType_Eq_Upgrade},
    {"186", EventType_Eq_Soul},
    {"187", EventType_Eq_Activate},
    {"188", EventType_UpgradeInheritSuccess},
    {"189", EventType_ClimbTower},
    {"189", EventType_ClimbTowerDlg},
    {"190", EventType_YueKa98},
    {"195", EventType_PackUse},
    {"196", EventType_PackExtend},
    {"197", EventType_ArenaInfor},
    {"198", EventType_Athletics_infor_change},
    {"199", EventType_Athletics_refresh_martial},
    {"206", EventType_DanDingOP},
    {"207", EventType_RewardDraw},
    {"209", EventType_HotelPubHire},
    {"210", EventType_FighterHunHai},
    {"211", EventType_HotelList},
    {"212", EventType_Fighter_Dismiss},
    {"216", EventType_RelationList},
    {"217", EventType_FriendAction},
    {"218", EventType_SortList},
    {"219", EventType_SortPerson},
    {"220", EventType_StoreList},
    {"221", EventType_StoreBuy},
    {"223", EventType_Potencial},
    {"224", EventType_Login},
    {"225", EventType_NewCharacter},
    {"226/1", EventType_PlayerRename},
    {"228", EventType_UserInfo},
    {"229", EventType_UserInfoChange},
    {"232", EventType_GlobalServerBattle},
    {"234", EventType_GlobalServerBattle},
    {"235", EventType_GlobalServerBattle},
    {"236", EventType_BookList},
    {"237", EventType_BookShopBuy},
    {"238", EventType_RankList},
    {"239", EventType_RankSetting},
    {"241", EventType_CampSelect},
    {"244", EventType_Market},
    {"250/1", EventType_BossSelfEnter},
    {"250/4", EventType_BossPlayerEnter},
    {"254/2/4", EventType_LandPlayerEnter},
    {"254/3/3", EventType_LandDealerAppear},
    {"254/4/1", EventType_LandStoneSelfInfoArrival},
    {"254/4/2", EventType_LandStoneOtherInfoArrival},
    {"254/4/3", EventType_LandStoneHarvest},
    {"254/5/1", EventType_LandTurnTableInfoArrival},
    {"254/5/5", EventType_LandTurnTableRelease},
    {"254/29", EventType_FighterInherit},
    {"254/35", EventType_ChatFlauntGood},
    {"254/133", EventType_SaleList},
    {"254/176", EventType_ShenQiSelectChanged},
    {"254/177", EventType_ShenQiSelectChanged},
    {"254/178", EventType_ShenQiSelectChanged},
    {"254/179", EventType_ShenQiSelectChanged},
    {"254/180", EventType_ShenQiSelectChanged},
    {"254/192", EventType_PackInfoChange},
    {"254/212", EventType_FighterInfo},
};

// These have no event, or only for a player in a certain state. Other tests see what they store or show.
static const std::set<std::string> quiet{"8",       "85",      "99",      "139",     "162",     "227",     "243",
                                         "250/2",   "250/3",   "254/1",   "254/2/1", "254/2/2", "254/2/3", "254/3/1",
                                         "254/3/2", "254/4/4", "254/4/5", "254/5/2", "254/5/3", "254/5/6", "254/5/7",
                                         "254/6/1", "254/6/2", "254/81",  "254/211"};

TEST(messages_events, EverySampleIsHeard) {
    std::map<std::string, std::string> heard;
    for (const Reply& sample : everyMessage()) {
        // A new bench for each sample, so that no event can depend on what an earlier sample
        // stored.
        Bench client;
        client.receive(sample);
        // Samples of the same name are strung together. The spaces around them let the search
        // below match whole numbers, even the first and the last. A silent sample still creates
        // its entry here, which is how the last loop notices it.
        heard[nameOf(sample)] += " " + client.heard() + " ";
    }
    // A row without any sample fails as well: the lookup then creates an empty string, in which
    // nothing is found. A message may have several rows, such as 175 with three, and each event is
    // looked for separately.
    for (const auto& [message, event] : events)
        EXPECT_NE(heard[message].find(format(" %d ", event)), std::string::npos) << message << ": " << eventName(event);
    // Needs a loop of its own after the checks. If the entry went after the first row of a
    // message, its further rows would find nothing.
    for (const auto& [message, event] : events) heard.erase(message);
    // What is left has no row in events and must be in quiet. A quiet message that does fire is
    // accepted; the numbers it fired are printed just when its name is missing from both tables.
    for (const auto& [message, numbers] : heard)
        EXPECT_TRUE(quiet.contains(message)) << "nothing is expected of " << message << ", which fires" << numbers;
}

TEST(messages_events, ClanAnswersWithoutAnEventAreShownOrStored) {
    Bench client;
    // In these replies 0 reports success, and the 1 in the purchase, 3/2, is an error. The result
    // is one byte wide in 99, 3/2 and 5/6, but two bytes in 4/4 and 4/5.
    for (const auto& [reply, text] :
         std::vector<std::pair<Reply, std::string>>{{plain(99, fields(0_1)), "申请已经发出 !"},
                                                    {extended(3, 2, fields(1_1)), "购买失败，系统错误"},
                                                    {extended(4, 4, fields(0_2)), "该龙魂石解锁成功 !"},
                                                    {extended(4, 5, fields(0_2)), "您成功清除了该龙魂石的冷却时间"},
                                                    {extended(5, 6, fields(0_1)), "领取本次聚仙阵奖励成功"}}) {
        client.receive(reply);
        // Reading the texts also clears them, so each reply is compared with its own text alone.
        EXPECT_EQ(client.texts(), text);
    }
    // A reference, so it shows what the messages below store.
    const ClanTurnTable& array = client.model.getClanTurnTable();
    // Each reply sets one value: the dealer's place 2, the occupied place 3, the beckoned place 4,
    // the award time 900, and two countdowns. For the results in 5/2 and 5/3 the leading 0 means
    // success, and the place follows it.
    for (const Reply& reply :
         {extended(3, 1, fields(1_1, 2_1)), extended(5, 2, fields(0_1, 3_1)), extended(5, 3, fields(0_1, 4_1)),
          extended(5, 7, fields(900_4)), extended(6, 1, fields(1_1, 0_1, 60_4)), extended(6, 2, fields(1_1, 70_4))})
        client.receive(reply);
    EXPECT_EQ(client.model.getClanDealer().pos, 2);
    EXPECT_EQ(std::tuple(int(array.occupyPos), int(array.beckonPos), int(array.last_award_time)),
              std::tuple(3, 4, 900));
    // Countdown keys are 205 plus the kind. 6/1 sends a list, here one entry of kind 0 with 60
    // seconds, and 6/2 sends a single one, kind 1 with 70.
    EXPECT_EQ(std::pair(client.model.buffSecondsLeft(205), client.model.buffSecondsLeft(206)), std::pair(60u, 70u));
}
