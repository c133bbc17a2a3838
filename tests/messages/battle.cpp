/*
 * Checks what battle messages leave in the model and when a battle is opened. Screen takes the
 * place of the battle dialog: it records the opened report ids and tells GameLogic that a dialog
 * is there, which makes the next battle wait. Further tests cover the country war, the tournament
 * bracket, automatic fights and the expedition, and the last two send more or stranger entries
 * than the client has room for. GSBData is a singleton that Bench does not reset, so these tests
 * set or overwrite what they rely on.
 */
#include "logic/records/Battle.h"
#include "core/Openers.h"
#include "core/SceneBase.h"
#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fields.h"
#include "logic/GameLogic.h"
#include "logic/records/CampWar.h"
#include "logic/records/Form.h"
#include "logic/records/Idle.h"
#include "logic/records/Player.h"
#include "logic/records/Tournament.h"
#include "logic/records/Tower.h"
#include "tests/messages/Bench.h"

using namespace replies;

namespace {

// Outside Screen because the opener's lambda captures nothing; the constructor of Screen empties
// it for each test.
std::vector<std::uint32_t> opened;

// Opens battles as the battle dialog does, and says so when asked.
struct Screen : EventHandler {
    Screen() {
        openers::battleDlg.fill([](Node*, Battle& battle, bool) -> Node* {
            opened.push_back(battle.reportId);
            return nullptr;
        });
        registerEvent(EventType_QueryUIObject);
        opened.clear();
    }
    void onEventFired(EventType, IPair* payload) override {
        // GameLogic asks by event whether a dialog is open and reads the answer from this stored
        // flag. Once one battle has opened, the answer stays yes, as nothing here closes it.
        const std::string object = payload->getString("object");
        if (object == "BattleDlg" && !opened.empty()) GameLogic::sharedGameLogic()->setTempQueryBoolData(object, true);
    }
};

}  // namespace

TEST(messages_battle, SecondBattleWaitsForTheFirst) {
    Bench client;
    Screen screen;
    client.receive(battle(77, sampleBattle("Ann", 7)));
    client.receive(attack(500, {{502, 2}}, sampleBattle("Ann", 7)));
    EXPECT_EQ(opened, std::vector<std::uint32_t>{77});
    const Battle& latest = client.model.getBattle();
    EXPECT_EQ(latest.expGot, 500u);
    EXPECT_EQ(latest.drops, (std::map<int, int>{{502, 2}}));
    // Opens the waiting attack even though Screen still reports a dialog. It has no report id,
    // hence the 0; the second call finds nothing left and returns false.
    EXPECT_TRUE(GameLogic::sharedGameLogic()->processNextBattle());
    EXPECT_EQ(opened, (std::vector<std::uint32_t>{77, 0}));
    EXPECT_FALSE(GameLogic::sharedGameLogic()->processNextBattle());
}

// The waiting indicator closes with event 107, and the tower's with 403.
TEST(messages_battle, HalfABattleIsNotShownButNobodyWaitsForIt) {
    Bench client;
    Screen screen;
    Reply tower = plain(189, fields(3_1, 77_4));
    tower.body += sampleBattle("Ann", 7).bytes();
    for (auto [reply, event] : {std::pair{battle(77, sampleBattle("Ann", 7)), EventType_Battle},
                                {attack(500, {}, sampleBattle("Ann", 7)), EventType_Battle},
                                {tower, EventType_PendingClose}}) {
        // The pair was copied by the loop, so cutting the body leaves the list alone. Half a body
        // ends in the middle of the battle record.
        reply.body.resize(reply.body.size() / 2);
        client.heard();
        client.receive(reply);
        // The spaces on both sides make the search match whole numbers, so that 107 is not found
        // inside 1107.
        EXPECT_NE((" " + client.heard() + " ").find(" " + std::to_string(event) + " "), std::string::npos);
    }
    EXPECT_TRUE(opened.empty());
}

// Positions are a level and a side; who loses stands on the same level of the other side.
TEST(messages_battle, CountryWarMovesPlayersAbout) {
    Bench client;
    client.model.getUser().name = "Ann";
    CTInforStruct& war = client.model.getCTInforStruct();
    const Reply state =
        plain(145, fields(0_1, 1_1, 600_4, 2_1, 10_4, 20_4, 5_2, 1_1, 0_1, 6_1, 6_1, 0_1, "Eve", 3_1,  //
                          1_1, 3_1, 1_2, "Eve", 0_1, 1_1, 3_1, 1_2, "Ann", 1_1));
    // Sent twice to show that a full state replaces the lists: there is still one level with an
    // enemy afterwards.
    client.receive(state);
    client.receive(state);
    ASSERT_EQ(war.eData.size(), 1u);
    // The low hex digit of a position is the level, so 0x45 puts Bob on level 5. 0x85 has a side
    // that does not exist, and its entry must be skipped without losing the one after it. That one
    // lets Ann beat Eve at 0x43, which takes Eve off level 3 of the other side.
    client.receive(plain(147, fields(10_4, 20_4, 3_2,        //
                                     0_1, 0x45_1, "Bob",     // enters a level of his own
                                     0_1, 0x85_1, "Nobody",  // nowhere
                                     4_1, 0x43_1, "Ann", 4_1, 9_1, "Eve", 0_1)));
    EXPECT_TRUE(war.eData.front().usersData.empty());
    EXPECT_EQ(war.eData.front().num, 0);
    ASSERT_EQ(war.kData.size(), 2u);
    EXPECT_EQ(war.kData.back().level, 5);
    EXPECT_EQ(war.win, 2);
    // The 4 comes from the last entry, while the longest streak keeps the 6 of the full state.
    EXPECT_EQ(war.curStreak, 4);
    EXPECT_EQ(war.maxStreak, 6);
    EXPECT_EQ(war.msName, "Ann");
    EXPECT_EQ(war.msCountry, 1);
    EXPECT_EQ(client.model.getCTDynamicStructDataPersonal().size(), 1u);
}

// The bracket goes by places, so a match that has not been fought must keep its own.
TEST(messages_battle, BracketStopsAtTheFirstMissingMatch) {
    Bench client;
    GSBData& data = *GSBData::getInstance();
    // Sends group 0 with eight players and seven matches, and returns one digit of state for each
    // player. Matches 0 to 3 are the quarter-finals, 4 and 5 the semi-finals and 6 the final.
    // Match 5 is always left out, and in the others the first of the two wins.
    const auto stage = [&](int phase, int round, int fought) {
        Buffer body = fields(5_1, 1_1, 0_1);
        for (int player = 0; player < 8; ++player) body.pushRaw(fields(1_1, 50_1, 900_4, 3_2, "Bob"));
        push8(body, round);
        for (int match = 0; match < 7; ++match)
            body.pushRaw(match < fought && match != 5 ? fields(1_1, 0_1, 77_4) : fields(0_1));
        data.m_state1 = std::uint8_t(phase);
        client.receive(plain(93, body));
        std::string states;
        for (const GSPlayer& player : data.groupPlayers[0]) states += char('0' + player.state);
        return states;
    };
    EXPECT_EQ(stage(11, 3, 0), "00000000");
    EXPECT_EQ(stage(10, 3, 4), "22222222");
    // Of each pair the first is still in (2) and the second is out (1).
    EXPECT_EQ(stage(11, 3, 4), "21212121");
    // Player 0 beats player 2 in match 4, so the third digit turns to 1. Players 4 and 6 keep
    // their 2, and the final is ignored although it was sent.
    EXPECT_EQ(stage(15, 5, 7), "21112121") << "the second semi-final is missing";
    EXPECT_EQ(data.winners2[0], std::vector<std::int32_t>{0});
}

TEST(messages_battle, DropsOfAutomaticFightsAddUp) {
    Bench client;
    client.model.getCopyAutoFightInfo().FightDrops.clear();
    for (int report = 0; report < 2; ++report)
        client.receive(plain(150, fields(3_1, 1_1, 2_1, 3_1, 2_1, 502_2, 2_1, 502_2, 1_1)));
    // One report lists item 502 twice, with 2 and with 1. Two reports make 2 * (2 + 1) = 6.
    EXPECT_EQ(client.model.getCopyAutoFightInfo().FightDrops, (std::map<int, int>{{502, 6}}));
    EXPECT_EQ(client.heard(), "140 140");
}

TEST(messages_battle, ExpeditionPointListedTwiceHasOneState) {
    Bench client;
    // Three points come first: 4 leading to 7, 2 leading nowhere, and 4 again leading to 9. Then
    // one entry gives point 2 its state, and 99 is the seed. The two lists of point 4 are joined.
    client.receive(plain(58, fields(7_1, 1_1, 3_1, 4_1, 1_1, 7_1, 2_1, 0_1, 4_1, 1_1, 9_1, 1_1, 2_1, 99_4)));
    auto& points = client.model.expeditionMapPoints();
    ASSERT_EQ(points.size(), 2u);
    EXPECT_EQ(points[2].state, 1);
    EXPECT_EQ(points[4].nextPoints, (std::set<std::uint8_t>{7, 9}));
    EXPECT_EQ(client.payload(EventType_Expedition).getInt("randomSeed"), 99);
}

// Numbers from the server that are too big for their place.

TEST(messages_bounds, BetsOfUnknownKinds) {
    Bench client;
    GSBData& data = *GSBData::getInstance();
    // The low hex digit is the kind, and kind 3 goes to slot 2. Kinds 7, 0 and 11 fall outside the
    // five slots, but their second byte must still be read to reach the next bet.
    client.receive(plain(93, fields(4_1, 3_1, 4_1, 0x17_1, 1_1, 0x10_1, 1_1, 0x13_1, 5_1, 0x1B_1, 6_1)));
    EXPECT_EQ(data.betFlags, (std::array<std::uint8_t, 5>{0, 0, 1, 0, 0}));
    EXPECT_EQ(data.bets[2].extra, 5);
    EXPECT_EQ(data.bets[0].group, 0);
    client.receive(plain(93, fields(4_1, 3_1, 0_1)));
    EXPECT_EQ(data.betFlags, (std::array<std::uint8_t, 5>{})) << "old bets";
}

TEST(messages_bounds, MorePlayersThanTheTowerHasPlaces) {
    Bench client;
    Buffer body = fields(1_1, 12_2, 1_2, 8_2);
    for (int player = 0; player < 8; ++player) body.pushRaw(fields("Bob\x0C", 77_4, 12_2, 0_1, 20_2));
    body.pushRaw(fields(3_1, 1_1));
    client.receive(plain(189, body));
    ClimbTowerData& tower = client.model.getClimbTowerData();
    // Places run from 1 to 6. The last two players are read but not kept; otherwise the ticket
    // count of 3 behind them would come out wrong.
    EXPECT_EQ(tower.players.size(), 6u);
    EXPECT_EQ(tower.players[6].name, "Bob");
    EXPECT_EQ(tower.ticketCount, 3);
}
