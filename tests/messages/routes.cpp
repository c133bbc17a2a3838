/*
 * Checks where an incoming message ends up. The first test looks up a parser for each listed pair
 * of route and id, and compares the name of its class with the expected one. The second registers
 * a script as a listener and checks that it gets the message body from its first byte, even where
 * a parser has read the message before.
 */
#include <cxxabi.h>

#include <memory>
#include <sstream>

#include "core/LuaMsgMgr.h"
#include "core/MsgParser.h"
#include "script/ScriptHost.h"
#include "tests/messages/Bench.h"

// Names the class of the object itself, not the interface it is reached through. The null check
// has to come first, because typeid on a dereferenced null pointer throws. A class inside a
// namespace would come back with that namespace in front and not match a bare name.
static std::string className(IMsgParser* parser) {
    if (!parser) return "nobody";
    // The demangler allocates its result with malloc and leaves it to the caller, hence std::free
    // as the deleter instead of delete.
    const std::unique_ptr<char, void (*)(void*)> name(
        abi::__cxa_demangle(typeid(*parser).name(), nullptr, nullptr, nullptr), std::free);
    return name.get();
}

// A parser that the linker dropped, or a forgotten id, shows here.
TEST(messages_routes, EveryMessageFindsItsParser) {
    // Mismatches are collected instead of failing one by one, so a single run names them all. The
    // expected class is recorded without its id; EquipmentUpgradeMsg, for example, is listed under
    // both 41 and 185 and reads the same for either.
    std::string missing;
    // Ids count within their route, so 1 stands for a different class under Boss than under Land.
    // The adjacent literals join into one text, which is why a piece ending in a class name needs
    // its trailing space: without it the name and the next id would merge into one word, the
    // following name would be read as an id, and the loop would stop there. An id that is not
    // listed is not checked.
    for (const auto& [route, messages] : std::vector<std::pair<Route, std::string>>{
             {Route::Main,
              "5 ChkMarkMsg 6 HeromemoMsg 7 CFriendMsg 8 OfflineExpMsg 10 StoreDisLimitMsg 11 RC7DayMsg 12 QVAwardMsg "
              "17 GetSvrTimeMsg 18 ExtraBufMsg 19 GetAwardMsg 21 RF7DayMsg 23 NewRelationMsg 30 LoginBonusMsg 32 "
              "ChatMsg 34 ChatFindUserMsg 36 SystemInfoMsg 38 TimeLimitGiftMsg 41 EquipmentUpgradeMsg 43 DisciplineMsg "
              "45 HotelQiYuanMsg 46 MemberInfoMsg 47 MemberAwardRcvMsg 48 PracticeInfoMsg 51 PracticeOccupyMsg 52 "
              "PracticeStartMsg 53 PracticeStopMsg 54 PracticeSpeedUpMsg 55 RetreatMsg 56 LuaShopDiscountMsg_ex 58 "
              "ExpeditionMsg 59 VoyageMsg 60 WeeklyArenaOPMsg 62 LuckyDrawMsg 64 MailIDListMsg 65 MailListMsg 66 "
              "MailContentsMsg 67 MailDeleteMsg 68 MailSendMsg 69 MailNewMsg 70 MailChangeMsg 71 EquipmentInheritMsg "
              "74 ActivityListMsg 79 NewPlayerRankInfoMsg 80 DialogStartMsg 81 DialogInteractionMsg 82 GetTaskListMsg "
              "83 GetUsableTaskMsg 84 PlayerAbandonTaskMsg 85 UpdateTaskProcessMsg 87 GetEspTaskList 88 "
              "NewSkillStrengthenMsg 89 ClanBattleOutsideMsg 90 ClanBattleInsideMsg 91 ClanRanksMsg 93 "
              "GlobalServerBattleInfoNewMsg 94 GlobalServerBattleMarchMsg 96 ClanListMsg 97 ClanSelfMsg 98 "
              "ClanCreateMsg 99 ClanRequestJoinMsg 100 ClanMateOperateMsg 101 ClanInfoChangeMsg 102 ClanSomeOneMsg 103 "
              "ClanMatesMsg 104 ClanInfoUpdateMsg 105 ClanSkillMsg 107 ClanDepotMsg 108 ClanDepotRecordMsg 109 "
              "ArenaInfoNewMsg 111 FightStartMsg 127 AttackNpcMsg 134 TradeSaleLaunchMsg 144 CountryWarJoinMsg 145 "
              "CountryWarProcessMsg 146 CountryWarResultMsg 147 CountryWarStringMsg 148 CopyInfoMsg 149 "
              "FormationInfoMsg 150 CopyAutoFightMsg 152 FormationAutoFightMsg 157 TaskHookMsg 160 CityInsideMoveMsg "
              "161 MapTransportMsg 162 MapTransportUpdateMsg 163 MapSampleUserMsg 164 MapPointJoinMsg 169 "
              "LockEvilTowerMsg 175 DailyDataMsg 176 EquipmentEnhanceMsg 177 EquipmentPunchMsg 178 EquipmentEmbedMsg "
              "179 EquipmentUnembedMsg 180 EquipmentPurifyMsg 181 BatchDecomposeMsg 182 GemUpgradeMsg 183 "
              "EquipmentTrumpUpgradeMsg 184 EquipmentTrumpLOrderMsg 185 EquipmentUpgradeMsg 186 EquipmentSoulMsg 187 "
              "EquipmentActiveMsg 188 EquipmentInheritMsg 189 ClimbTowerMsg 190 YueKa98Msg 195 PackUseMsg 196 "
              "PackExtendMsg 197 ArenaInforMsg 198 AthleticsInforChangeMsg 199 AthleticsRefreshMartialMsg 203 "
              "SecondPwdMsg 206 DanDingMsg 207 RewardDrawMsg 209 HotelPubHireMsg 210 FighterHunHaiMsg 211 HotelListMsg "
              "212 FighterDismissMsg 216 FriendListMsg 217 FriendActionMsg 218 SortListMsg 219 SortPersonMsg 220 "
              "StoreListMsg 221 StoreBuyMsg 222 StoreListMsg 223 PotencialMsg 224 LoginMsg 225 NewCharacterMsg 227 "
              "GuideResponseStepMsg 228 UserInfoMsg 229 UserInfoChangeMsg 232 GlobalServerBattleOpMsg 234 "
              "GlobalServerBattleInfoMsg 235 GlobalServerBattleListInfoMsg 236 BookShopListMsg 237 BookShopBuyMsg 238 "
              "RankDataMsg 239 RankSettingMsg 241 CampSelectMsg 243 AlertMsg 244 MarketMsg"},
             {Route::ActRank, "1 ActRankPayMsg"},
             {Route::Group,
              "0 GroupHallMsg 1 GroupGetGroupListMsg 2 GroupCreateRoomMsg 3 GroupJoinRoomMsg 4 GroupQuitRoomMsg 5 "
              "GroupAutoJoinRoomMsg 12 GroupLuckyDrawMsg 13 GroupStartLuckDrawMsg 15 GroupCopyProgressMsg 16 "
              "GroupRoomInfoMsg 18 GroupDiscardMateMsg 19 GroupSortMsg"},
             {Route::SoulSystem,
              "0 SoulInforMsg 1 SoulOpenMsg 2 SoulLevelupMsg 3 SoulEnhanceMsg 4 SoulSkillEquipMsg 5 "
              "SoulSkillUpdateMsg"},
             {Route::Boss, "1 BossSelfEnterMsg 2 BossPlayerLeaveMsg 3 BossPlayerMoveMsg 4 BossPlayerEnterMsg"},
             {Route::ChangeBasicInfo, "1 PlayerRenameMsg"},
             {Route::Land, "1 LandSelfEnterMsg 2 LandPlayerLeaveMsg 3 LandPlayerMoveMsg 4 LandPlayerEnterMsg"},
             {Route::Dealer, "1 DealerAppearMsg 2 DealerBuyMsg 3 DealerUpdateMsg"},
             {Route::Stone,
              "1 StoneSelfInfoMsg 2 StoneOthersInfoMsg 3 StoneHarvestMsg 4 StoneUpgradeMsg 5 StoneDisCDMsg"},
             {Route::TurnTable,
              "1 TurnTableInfoMsg 2 TurnTableOccupyMsg 3 TurnTableBeckonMsg 4 TurnTableFullMsg 5 TurnTableReleaseMsg 6 "
              "TurnTableGetMsg 7 TurnTableSelfMsg"},
             {Route::ClanBuff, "1 ClanBuffListMsg 2 ClanBuffChangeMsg"},
             {Route::Extend,
              "1 GmDataMsg 29 FighterInheritMsg 35 NewFlauntMsg 81 NewAttributeMsg 129 NewTradeDataMsg 133 "
              "NewSaleListMsg 176 ShenQiMsg 177 ShenQiSkillMsg 178 ShenQiEMMsg 179 ShenQiResetMsg 180 "
              "ShenQiDisassembleMsg 192 NewPackInfoMsg 208 NewChangeEQMsg 211 NewNewChangeEQMsg 212 "
              "NewNewFighterInfoMsg"},
             {Route::FangXian, "1 FangXianMsg 99 FangXianMsg"},
         }) {
        std::istringstream words(messages);
        // The pair only declares two loop variables of different types in one statement.
        // Extraction fails at the end of the text and ends the loop.
        for (auto [id, expected] = std::pair(0, std::string()); words >> id >> expected;)
            if (className(parsers::get(route, id)) != expected) missing += expected + " ";
    }
    EXPECT_EQ(missing, "");
}

TEST(messages_routes, ScriptsGetTheWholeBodyAfterTheParser) {
    Bench client;
    ScriptHost::get().start();
    // The script notes id, body length and first byte of whatever it hears. Both length and
    // reading position have to be those of an untouched body, or the text compared below differs.
    ASSERT_TRUE(ScriptHost::get().runText(
        "heard = '' listener = {onSocketMsg = function(_, id, body)"
        " heard = heard .. id .. ':' .. body:getLength() .. ':' .. body:readByte() .. ' ' end}"));
    // The listener is passed by the name of its Lua global, so the script above has to run first.
    // Of these ids, only 6 is in the table of the main route.
    for (int id : {6, 153, 254}) LuaMsgMgr::sharedLuaMsgMgr()->register_socket(id, "listener");
    client.receive({6, "\x09"});
    client.receive({153, "\x0C\x01\x02"});
    // The expected text has no entry for this one: with 0x0B as first byte the message does not
    // reach the script, while the same id with 0x0C does.
    client.receive({153, "\x0B\x01\x02"});
    // The explicit length keeps the zero byte from ending the text. The script reads 0x81 as 129,
    // so bytes are unsigned there.
    client.receive({254, std::string("\x81\x00\x07", 3)});
    // The second argument of assert becomes the error message, so a failure shows what was really
    // heard.
    EXPECT_TRUE(ScriptHost::get().runText("assert(heard == '6:1:9 153:3:12 254:3:129 ', heard)"));
    // The message manager is shared, so the registration would otherwise outlive this test.
    LuaMsgMgr::sharedLuaMsgMgr()->unregister_socket("listener");
}
