/*
 * Feeds hand-built message bodies to a client and checks the fields, events and texts they leave
 * behind. A body is the plain sequence of its values; the suffix of a literal is its width in
 * bytes, so 7_1 takes one byte and 5888_4 takes four. Widths and order have to match what the
 * parser reads, because one wrong width shifts everything after it. No connection is involved:
 * receive() hands the message straight to the client.
 */
#include "core/Account.h"
#include "devserver/replies/Fields.h"
#include "logic/records/Activity.h"
#include "logic/records/Chat.h"
#include "logic/records/Clan.h"
#include "logic/records/Fighter.h"
#include "logic/records/LockEvil.h"
#include "logic/records/Mail.h"
#include "logic/records/Panels.h"
#include "logic/records/Player.h"
#include "logic/records/Scene.h"
#include "logic/records/Task.h"
#include "tests/messages/Bench.h"

// What the messages that every screen relies on leave in the model.
using namespace replies;

TEST(messages_values, EachChangeOfThePlayerLandsInItsField) {
    Bench client;
    // The value contains the type, so a change stored in the wrong field shows at once: type 21
    // sends 0x12315, which must be found in prestige.
    for (int type : {1, 2, 3, 4, 5, 8, 10, 17, 21, 22, 63}) {
        client.receive(plain(229, fields(std::uint8_t(type), std::uint32_t(0x12300 + type))));
        EXPECT_EQ(client.heard(), "500") << type;
    }
    const User& user = client.model.getUser();
    EXPECT_EQ(std::tuple(user.gold, user.coupon, user.tael, user.coin),
              std::tuple(0x12301u, 0x12302u, 0x12303u, 0x12304u));
    EXPECT_EQ(std::tuple(user.achievement, user.prestige, user.moneyArena), std::tuple(0x12308u, 0x12315u, 0x12316u));
    // Every change arrives with four bytes, but narrower fields keep the low part. Type 10 sends
    // 0x1230A and leaves 0x230A; type 17 sends 0x12311 and leaves 0x11, which is 17.
    EXPECT_EQ(user.capacity, 0x230A);
    EXPECT_EQ(user.country, 17);

    // One value sets two fields: the level 4 is derived from 5888.
    client.receive(plain(229, fields(7_1, 5888_4)));
    EXPECT_EQ(std::tuple(user.vipValue, user.vipLevel), std::tuple(5888u, 4u));
    client.receive(plain(229, fields(69_1, 30_4)));
    EXPECT_EQ(client.model.buffSecondsLeft(5), 30u);
    // Zero seconds remove the buff from the list instead of leaving an entry that has run out.
    client.receive(plain(229, fields(69_1, 0_4)));
    EXPECT_TRUE(client.model.getUserBuffList().empty());
}

TEST(messages_values, EachChangeOfAFighterLandsInItsField) {
    Bench client;
    Fighter& fighter = client.model.getFighters()[1];
    fighter = {.id = 1};
    // After the fighter's id comes a count of 14 changes, each a type byte and a value whose shape
    // depends on the type. Type 13 carries three pairs at once, and type 41 sends place 4 for what
    // is stored under acupoints[5]. A change read with the wrong length would spoil all that
    // follow.
    client.receive(extended(211, fields(1_4, 14_1,                                                         //
                                        1_1, 501_4, 2_1, 42_4, 3_1, 5000000003_8, 4_1, 250_4, 5_1, 350_4,  //
                                        6_1, 506_4, 7_1, 507_4, 8_1, 508_4, 9_1, 509_4,                    //
                                        13_1, 1_1, 11_2, 2_1, 12_2, 3_1, 13_2,                             //
                                        17_1, 21_4, 41_1, 4_1, 6_1, 49_1, 1_1, 549_4, 144_1, 7_4)));
    // The experience does not fit 32 bits, and the potentials are sent in hundredths: 250 becomes
    // 2.5.
    EXPECT_EQ(std::tuple(fighter.hp, fighter.level, fighter.exp, fighter.potential_1, fighter.potential_2),
              std::tuple(501, 42, 5000000003, 2.5f, 3.5f));
    EXPECT_EQ(std::tuple(fighter.practiceExp, fighter.practiceExpMax, fighter.soul, fighter.soulMax),
              std::tuple(506, 507, 508, 509));
    EXPECT_EQ(std::tuple(fighter.type1, fighter.value1, fighter.type2, fighter.value2, fighter.type3, fighter.value3),
              std::tuple(1, 11, 2, 12, 3, 13));
    EXPECT_EQ(std::tuple(fighter.pills[2], fighter.acupoints[5], fighter.skillID, fighter.hunHaiLevel),
              std::tuple(21, 6, 549, 7));
}

TEST(messages_values, AttributesArriveInTheirOrder) {
    Bench client;
    client.model.getFightersAttribute().clear();
    // The power worked out from the attributes ends up in this fighter. The sum noted at the end
    // comes to 2180.23 and is kept as 2180.
    client.model.getFighters()[12].id = 12;
    // The body holds the id, a flag and two values, the second an integer although it is kept as a
    // float. Then come ten floats, the hit points as an integer, and ten more floats.
    Buffer body = fields(12_2, 3_1);
    pushFloat(body, 0.5f);
    body.push(77_4);
    for (int value = 1; value <= 10; ++value) pushFloat(body, float(value));
    body.push(5000_4);
    for (int value = 11; value <= 20; ++value) pushFloat(body, float(value));
    client.receive(extended(81, body));

    const AttributeInfo& a = client.model.getFightersAttribute()[12];
    EXPECT_EQ(std::tuple(int(a.attrFlag), a.attrValue1, a.attrValue2, int(a.hp)), std::tuple(3, 0.5f, 77.0f, 5000));
    float expected = 0;
    // The fields stand here in the order of the message. They were sent as 1 to 20, so two swapped
    // fields cannot both match.
    for (float value :
         {a.strength, a.agility,        a.intelligence, a.will,  a.vitality,    a.bodyMove, a.atk,    a.magatk,
          a.def,      a.magdef,         a.hit,          a.evade, a.magicResist, a.critical, a.pierce, a.counter,
          a.tough,    a.criticalDamage, a.maxAura,      a.aura})
        EXPECT_EQ(value, ++expected);
    // (1.9 + 42 * 21) * 0.7 + 1.5 + 74 * 21 + 6
    EXPECT_EQ(client.model.getFighters()[12].power, 2180);
}

TEST(messages_values, ANewLevelIsNotTheOnlyChange) {
    Bench client;
    client.model.getFighters()[12] = {.id = 12};
    // The level comes first of the three changes, and the parser has to read on to reach the two
    // after it.
    client.receive(extended(208, fields(12_4, 3_1, 2_1, 31_4, 6_1, 700_4, 7_1, 900_4)));
    const Fighter& fighter = client.model.getFighters()[12];
    EXPECT_EQ(std::tuple(int(fighter.level), int(fighter.practiceExp), int(fighter.practiceExpMax)),
              std::tuple(31, 700, 900));
}

TEST(messages_values, TaskSaysWhatHappenedToIt) {
    Bench client;
    // Only the low byte of the two-byte action counts: 0x0102 gives 2, not 258.
    client.receive(plain(84, fields(123_4, 0x0102_2)));
    EXPECT_EQ(client.model.getTaskAction(), 2);
    EXPECT_EQ(client.payload(EventType_PlayerAbandonTask).getInt("id"), 123);
    EXPECT_EQ(client.payload(EventType_PlayerAbandonTask).getInt("action"), 2);
    EXPECT_EQ(client.texts(), "放弃任务成功");
}

TEST(messages_values, ClanHasOneLevelHoweverItsExperienceArrives) {
    Bench client;
    client.model.getClanID() = 77;
    // The rows fit one level for each 60000 points, starting at 1 and ending at 10: 59999 gives 1
    // and 60000 gives 2. The last value is above the signed 32-bit range, so it would turn
    // negative if it were read as signed.
    for (auto [exp, level] : {std::pair(59999u, 1), {60000u, 2}, {540000u, 10}, {4000000000u, 10}}) {
        client.receive(plain(104, fields(7_1, exp)));
        EXPECT_EQ(client.model.getClanSelfInfo().level, level) << exp;
        // Clearing the level proves that the full clan message sets it too, and that the check
        // below does not see the result of the message before.
        client.model.getClanSelfInfo().level = 0;
        client.receive(
            plain(97, fields(0_1, 4_1, 9_1, 30_1, 0_1, exp, 0_4, 0_4, 200_1, "abc", "", "", "", "", "", "")));
        EXPECT_EQ(client.model.getClanSelfInfo().level, level) << exp;
        EXPECT_EQ(client.model.getClanSelfInfo().stationName, "");
    }
}

// The mail box waits until there are as many heads and texts as ids.
TEST(messages_values, DeletedMailLeavesNothingBehind) {
    Bench client;
    // The ids include a zero and a second 7. Neither may stay, since 9 alone has to be left after
    // the deletion.
    client.receive(plain(64, fields(0_1, 4_1, 2_2, 7_4, 0_4, 9_4, 7_4)));
    client.receive(plain(65, fields(2_1, 7_4, "Bob", 1_4, 0_1, "a", 9_4, "Eve", 2_4, 0_1, "b")));
    for (std::uint32_t id : {7, 9}) client.receive(plain(66, fields(id, "text", 0_4, 0_1)));
    // Mail 8 was not in the box, so deleting it must change nothing. Mail 7 has to leave the ids,
    // the heads and the texts together.
    client.receive(plain(67, fields(2_1, 7_4, 8_4)));
    EXPECT_EQ(client.model.getMails(), std::list{9});
    EXPECT_EQ(std::pair(client.model.getMailLists().size(), client.model.getMailContents().size()),
              (std::pair<std::size_t, std::size_t>(1, 1)));
    EXPECT_EQ(client.model.getMailLists()[9].title + client.model.getMailContents()[9].content, "btext");
}

TEST(messages_values, TowerShowsNamesAsPlayersSeeThemAndARefusedClimbGainsNothing) {
    Bench client;
    client.model.getLoginVars().sid = 7;
    // The first byte selects what the message describes, and each of the three forms has its own
    // place for a name. The mark 0x0C differs from the player's server 7 and is shown; the 0x07
    // after "Eve" is the player's own and disappears.
    client.receive(plain(169, fields(1_1, 5_2, "Bob\x0C", 30_1, 0_4, 10_4, 20_4, 7_2, 1_1)));
    client.receive(plain(169, fields(2_1, 1_2, 0_2, 1_1, 9_2, "Eve\x07", 30_1, 5_2, 6_4)));
    client.receive(plain(169, fields(8_1, 5_2, 502_2, 1_1, "Ann\x0C")));
    EXPECT_EQ(client.model.getLockEvilTowerObject().player_name, "Bob.S12");
    EXPECT_EQ(client.model.getLockEvilRankList().at(0).pname, "Eve");
    EXPECT_EQ(client.model.getLockEvilRewardInfo().playerName, "Ann.S12");

    client.receive(plain(169, fields(7_1, 0_1, 6_2, 500_4, 1_2, 502_2, 2_1)));
    EXPECT_EQ(client.payload(EventType_LockEvilEvent).getInt("auto_exp"), 500);
    // The second byte is now 1, which refuses the climb. Its 500 experience is reported as 0, and
    // layer 9 does not replace the record of 6 from the climb before.
    client.receive(plain(169, fields(7_1, 1_1, 9_2, 500_4)));
    EXPECT_EQ(client.payload(EventType_LockEvilEvent).getInt("auto_exp"), 0);
    EXPECT_EQ(client.model.getLockEvilTowerObject().my_todayLayerRecord, 6);
}

TEST(messages_values, NoticeOfTheSystemIsTheNewestLineOfTheChat) {
    Bench client;
    for (const char* text : {"first", "second"}) client.receive(plain(36, fields(0x25_1, text)));
    // This line differs from the two above in its first byte, 0x45 instead of 0x25, and is not
    // kept.
    client.receive(plain(36, fields(0x45_1, "dropped")));
    EXPECT_EQ(client.model.getChatList().size(), 2u);
    EXPECT_EQ(client.model.getChatList().front().msg, "second");
}

TEST(messages_values, FinishedTaskRedrawsTheMapAndAStepOfItDoesNot) {
    Bench client;
    client.model.getTasks() = {{.flowId = 7, .taskId = 11}};
    // The task is found by its taskId 11, not by its flowId 7. The last number is 3 here, and the
    // step is stored without raising an event.
    client.receive(plain(85, fields(11_4, 1_1, 2_4, 3_4)));
    EXPECT_EQ(client.model.getUpdateTaskInfo().taskValue, 2u);
    EXPECT_EQ(client.heard(), "");
    // With 0 as last number the same message completes the task and makes the map redraw.
    client.receive(plain(85, fields(11_4, 1_1, 2_4, 0_4)));
    EXPECT_TRUE(client.model.getTasks().front().isCompleted);
    EXPECT_EQ(client.heard(), std::to_string(EventType_RefreshBuildNodes));
}

TEST(messages_values, PeopleComeToTheCityAndLeaveIt) {
    Bench client;
    // A leading 2 brings the person in and a leading 1, as below, takes them away; the rest of the
    // body is the same.
    client.receive(plain(162, fields(2_1, 5010_4, 776_2, 1_1, 0_1)));
    EXPECT_EQ(client.model.getCity().npcs[5010].locID, 776);
    client.receive(plain(162, fields(1_1, 5010_4, 776_2, 1_1, 0_1)));
    EXPECT_FALSE(client.model.getCity().npcs.contains(5010));
}

TEST(messages_values, RankingOfPayersComesWholeOrByPlace) {
    Bench client;
    // The third byte selects the form: 0 brings the whole ranking, 1 a single place and 2 the
    // player's own total and rank.
    client.receive(plain(139, fields(2_1, 1_1, 0_1, 2_1, "Bob", 9_4, 0x21_1, "Eve", 8_4, 0x11_1)));
    // Ann takes place 1 from Bob, while Eve keeps place 2. The last byte packs two fields: 0x10 is
    // country 1 in the upper half and sex 0 in the lower.
    client.receive(plain(139, fields(2_1, 1_1, 1_1, "Ann", 12_4, 1_1, 0x10_1)));
    client.receive(plain(139, fields(2_1, 1_1, 2_1, 500_4, 7_1)));
    ActRankPayData& ranking = client.model.getActRankPayData();
    EXPECT_EQ(ranking.users[1].name + ranking.users[2].name, "AnnEve");
    EXPECT_EQ(std::tuple(int(ranking.users[1].total), int(ranking.users[1].country), int(ranking.users[1].sex)),
              std::tuple(12, 1, 0));
    EXPECT_EQ(std::pair(int(ranking.my_total), int(ranking.my_rank)), std::pair(500, 7));
}

TEST(messages_values, NewsWithoutAnEventAreShownOrStored) {
    Bench client;
    // The 125 seconds are shown as 2 minutes and 5 seconds.
    client.receive(plain(243, fields(0_1, 1_4, 125_4)));
    EXPECT_EQ(client.texts(), "妖王将在2分5秒后现身，请诸位少侠做好准备");

    client.receive(extended(1, fields(1_2, 1_2, "notice")));
    EXPECT_EQ(client.model.getGmData().notify_msg, "notice");

    client.receive(plain(227, fields(0_1, 1805_2)));
    // A first byte of 1 must leave guide1 alone, so the 9 does not replace 1805.
    client.receive(plain(227, fields(1_1, 9_2)));
    EXPECT_EQ(client.model.getUser().guide1, 1805);

    client.receive(plain(8, fields(700_4, 80_4, 2_1, 502_2, 503_2)));
    const OfflineEXPData& gain = client.model.getOfflineEXPData();
    EXPECT_EQ(std::tuple(int(gain.exp), int(gain.practiceExp), int(gain.count)), std::tuple(700, 80, 2));
}
