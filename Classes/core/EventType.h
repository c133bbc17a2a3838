/*
 * Defines the kinds of event from one list, which is expanded wherever numbers or names are
 * needed. Here it becomes the enum; eventName and eventByName expand it again to turn a number
 * into a name and back. A new row therefore reaches all three without further edits. EventManager
 * uses the resulting values as keys for its subscriptions. No row has the number 0, which leaves
 * it free as the answer for an unknown name.
 */
#pragma once

// Every kind of event, once: number, name, and whether scripts know it by name. The numbers are shared with scripts,
// and many are the id of the server message whose arrival they announce. They never change.
// clang-format off
#define EVENT_TYPES(EVENT) \
    EVENT(1, Version, true) \
    EVENT(2, Permission, false) \
    EVENT(3, File, true) \
    EVENT(4, Auth, true) \
    EVENT(5, Vars, true) \
    EVENT(6, Connect, true) \
    EVENT(7, Login, true) \
    EVENT(8, NewCharacter, true) \
    EVENT(10, SDKLoginSuccess, false) \
    EVENT(11, SDKLoginFailed, false) \
    EVENT(60, GMSDKLogin, false) \
    EVENT(70, ActRed, false) \
    EVENT(71, PanelBtnRedCount, false) \
    EVENT(85, PLCO, false) /* an order, before it is paid through the channel */ \
    EVENT(101, UserInfo, true) \
    EVENT(102, FighterInfo, true) \
    EVENT(103, ChangeEquipment, true) \
    EVENT(104, Potencial, true) \
    EVENT(105, MapTransport, true) \
    EVENT(106, CityInsideMove, true) \
    EVENT(107, Battle, true) \
    EVENT(108, PackInfoChange, true) \
    EVENT(109, PillUse, true) \
    EVENT(110, Fighter_Dismiss, true) \
    EVENT(111, Eq_Enhance, true) \
    EVENT(112, GetTaskList, true) \
    EVENT(113, GetUsableTask, true) \
    EVENT(114, PlayerAbandonTask, true) \
    EVENT(115, PackExtend, true) \
    EVENT(116, Eq_Purify, true) \
    EVENT(117, Eq_Punch, true) \
    EVENT(118, Eq_Unembed, true) \
    EVENT(119, Eq_Activate, true) \
    EVENT(120, Eq_Upgrade, true) \
    EVENT(121, Eq_Trump_L_Order, true) /* a trump rises in rank */ \
    EVENT(122, Eq_Trump_Upgrade, true) \
    EVENT(123, PackUse, true) \
    EVENT(126, StoreList, true) \
    EVENT(127, GemUpgrade, true) \
    EVENT(128, Eq_Embedd, true) \
    EVENT(129, DialogStart, true) \
    EVENT(130, InteractNpc, true) \
    EVENT(131, StoreBuy, true) \
    EVENT(132, RankSetting, true) /* here and in the next two a rank is a formation */ \
    EVENT(133, RankList, true) \
    EVENT(134, RankResult, true) \
    EVENT(135, RankCurrent, true) \
    EVENT(137, CopyUpdate, true) \
    EVENT(138, CopyArrival, true) \
    EVENT(139, CopyReset, true) \
    EVENT(140, CopyAutoFightUpdate, true) \
    EVENT(141, CopyGroupHallEnter, true) \
    EVENT(142, CopyGroupHallRoomList, true) \
    EVENT(143, CopyGroupHallRoomList_Update, true) \
    EVENT(144, CopyGroupJoinRoom, true) \
    EVENT(145, CopyGroupAutoJoinRoom, true) \
    EVENT(146, CopyGroupCreateRoom, true) \
    EVENT(147, CopyGroupGetRoomInfo, true) \
    EVENT(148, BookList, true) \
    EVENT(149, BookShopBuy, true) \
    EVENT(150, MailIDList, true) \
    EVENT(151, MailList, true) \
    EVENT(152, MailContents, true) \
    EVENT(153, HotelList, true) \
    EVENT(154, HotelPubHire, true) \
    EVENT(155, MailChange, true) \
    EVENT(156, MailDelete, true) \
    EVENT(157, MailSend, true) \
    EVENT(158, StoreDislimit, true) /* how long and how often discounts are still to be had */ \
    EVENT(159, DailyData, true) \
    EVENT(160, ArenaInfor, true) \
    EVENT(161, ActivityList, true) \
    EVENT(162, Athletics_refresh_martial, true) \
    EVENT(163, Chat, true) \
    EVENT(164, ChatFindUser, true) \
    EVENT(165, ChatFlauntGood, true) \
    EVENT(202, HookUpdate, true) \
    EVENT(203, HookStop, true) \
    EVENT(204, UserBuffUpdate, true) /* every second, when the model has counted its times down */ \
    EVENT(205, CopyALLPass, true) \
    EVENT(206, Athletics_infor_change, true) \
    EVENT(207, PracticeInfo, true) \
    EVENT(208, PracticeOccupy, true) \
    EVENT(209, SystemInfo, true) \
    EVENT(210, FormationArrival, true) \
    EVENT(211, FormationEnter, true) \
    EVENT(212, FormationUpdate, true) \
    EVENT(213, FormationAutoFightUpdate, true) \
    EVENT(214, FormationAllPass, true) \
    EVENT(215, BatchDecompose, true) \
    EVENT(216, RewardDraw, true) \
    EVENT(217, DailyTask, true) \
    EVENT(218, Track, true) \
    EVENT(219, CampSelect, true) \
    EVENT(220, Levelup, true) \
    EVENT(221, ClanListArrived, true) \
    EVENT(222, ClanSomeOneArrived, true) \
    EVENT(223, ClanSelfArrived, true) \
    EVENT(224, ClanInfoUpdata, true) \
    EVENT(225, ClanQuit, true) \
    EVENT(226, ClanCreate, true) \
    EVENT(227, ClanMatesArrived, true) \
    EVENT(228, ClanMatesUpdate, true) \
    EVENT(229, ClanApplyUpdate, true) \
    EVENT(230, ClanConstructArrived, true) \
    EVENT(231, ClanDepotArrived, true) \
    EVENT(232, ClanDepotRecordArrived, true) \
    EVENT(233, ClanWarOutSideArrived, true) \
    EVENT(234, ClanWarInSideArrived, true) \
    EVENT(235, ClanRanksArrived, true) \
    EVENT(236, AlertMsg, true) \
    EVENT(238, FriendAction, true) \
    EVENT(239, BatchedBattleData, true) \
    EVENT(240, SaleList, true) \
    EVENT(241, SortPerson, true) /* one player's places in the rank lists */ \
    EVENT(242, SortList, true) /* a rank list */ \
    EVENT(243, Market, false) \
    EVENT(244, TradeSaleLaunch, true) \
    EVENT(245, CountryWarProcess, true) \
    EVENT(246, CountryWarString, true) \
    EVENT(247, CountryWarResult, true) \
    EVENT(248, CountryWarJoin, true) \
    EVENT(249, RelationList, true) \
    EVENT(250, NewRelation, true) \
    EVENT(251, RetreatOP, true) \
    EVENT(252, DanDingOP, true) \
    EVENT(253, NewMailReceived, true) \
    EVENT(254, CopyGroupProgress, true) \
    EVENT(255, LoginBonus, false) \
    EVENT(256, Expedition, false) \
    EVENT(257, BattleClosed, false) \
    EVENT(260, Voyage, false) \
    EVENT(301, NewbieTouch, true) \
    EVENT(302, OpenID, true) /* the tasks have changed, which may open features */ \
    EVENT(303, NewbieIdlePointer, true) \
    EVENT(304, AddItem, true) \
    EVENT(305, BattleCoolDown, true) \
    EVENT(306, EquipSound, true) \
    EVENT(307, ActResult, true) \
    EVENT(308, Expand, true) \
    EVENT(309, MenuOpen, true) \
    EVENT(310, NewbieVisible, true) \
    EVENT(311, WebViewLoading, true) \
    EVENT(312, GetSvrTime, true) \
    EVENT(313, RefreshBuildNodes, true) \
    EVENT(314, RefreshHotPanelUI, true) \
    EVENT(315, PowerChange, true) \
    EVENT(316, HookInfoArrived, true) \
    EVENT(317, LockEvilEvent, true) \
    EVENT(318, MemberAwardInfo, true) \
    EVENT(319, MemberAwardRcv, true) \
    EVENT(320, BattleLoad, true) \
    EVENT(321, CopyGroupHallQuit, true) \
    EVENT(322, CopyGroupRoomQuit, true) \
    EVENT(323, ClanMemo, true) \
    EVENT(324, ChatLinesShown, false) \
    EVENT(350, Eq_Soul, true) \
    EVENT(351, SoulSystem_Infor, true) \
    EVENT(352, SoulSystem_Open, true) \
    EVENT(353, SoulSystem_Levelup, true) \
    EVENT(354, SoulSystem_Enhance, true) \
    EVENT(355, SoulSystem_Skill_Equip, true) \
    EVENT(356, SoulSystem_Skill_Update, true) \
    EVENT(402, DlgLoadOver, true) \
    EVENT(403, PendingClose, true) \
    EVENT(405, UIPreLoaded, true) \
    EVENT(406, Download, true) \
    EVENT(407, NeedRefreshFriendUI, true) \
    EVENT(408, QueryUIObject, true) \
    EVENT(500, UserInfoChange, true) \
    EVENT(501, BossSelfEnter, true) \
    EVENT(502, BossPlayerEnter, true) \
    EVENT(503, BossPlayerLeave, true) \
    EVENT(504, BossPlayerMove, true) \
    EVENT(505, BossFinish, true) \
    EVENT(506, GmData, true) \
    EVENT(507, WorldBossData, true) \
    EVENT(508, WorldBossScene, true) \
    EVENT(509, ShowLoveFxDone, true) \
    EVENT(510, LandSelfEnter, true) \
    EVENT(511, LandPlayerEnter, true) \
    EVENT(512, LandPlayerLeave, true) \
    EVENT(513, LandPlayerMove, true) \
    EVENT(514, LandDealerAppear, true) \
    EVENT(515, LandDealerDisAppear, true) \
    EVENT(516, LandDealerBuySucceed, true) \
    EVENT(517, LandStoneSelfInfoArrival, true) \
    EVENT(518, LandStoneOtherInfoArrival, true) \
    EVENT(519, LandStoneHarvest, true) \
    EVENT(520, LandTurnTableInfoArrival, true) \
    EVENT(521, LandTurnTableRelease, true) \
    EVENT(522, LandInfoNode, false) \
    EVENT(523, UpgradeInheritSuccess, false) \
    EVENT(601, CopyInfo, false) \
    EVENT(603, CopyInfoHome, false) \
    EVENT(701, PayRewardDlg, false) \
    EVENT(751, ClimbTower, false) \
    EVENT(752, ClimbTowerDlg, false) \
    EVENT(753, ClimbTowerState, false) \
    EVENT(754, TimeLimitGift, false) \
    EVENT(1002, DataProgress, true) \
    EVENT(1003, DataFinish, true) \
    EVENT(1004, AsyncURLSprite, false) \
    EVENT(1005, WorldBossProcess, false) \
    EVENT(1006, ShenQiSelectChanged, false) \
    EVENT(1007, FighterInherit, false) \
    EVENT(1008, SkillStrengthen, false) \
    EVENT(1020, FighterHunHai, false) \
    EVENT(1030, HotelQiYuan, false) \
    EVENT(3001, Pay, false) \
    EVENT(3002, QueryPayInfo, false) \
    EVENT(3004, AccountDelete, false) \
    EVENT(4000, AudioChat, false) \
    EVENT(4001, AudioRecordButton, false) \
    EVENT(4002, GlobalServerBattle, false) \
    EVENT(4003, PrivacyPolicy, false) \
    EVENT(4005, DisciplineDlg, false) \
    EVENT(4006, LoginScene, false) \
    EVENT(4007, PlayerRename, false) \
    EVENT(4008, YueKa98, false) \
    EVENT(10001, NewPlayerRankInfo, false) \
    EVENT(10010, LuaShopDiscount, false)
// clang-format on

enum EventType : int {
// Turns a row into one enumerator: EVENT(6, Connect, true) becomes EventType_Connect = 6, and the
// comma after the last one is allowed. The third argument is dropped here. A name used twice fails
// to compile in this enum. A number used twice would pass here, but fails in eventName, where it
// makes two equal case labels. The fixed type int lets a value hold numbers outside the list, such
// as those that only scripts use; for 9, which has no row, eventName returns "9".
#define EVENT(number, name, scripted) EventType_##name = number,
    EVENT_TYPES(EVENT)
#undef EVENT
};

// "EventType_Connect", or the number for an unknown kind. For logs.
const char* eventName(EventType type);
// The kind of that name, with or without "EventType_", or 0.
EventType eventByName(const char* name);
