/*
 * Feeds battle records, built in memory as bytes, to the battle parser and checks which side
 * becomes A, what the steps leave of the hit points, and how short input or huge counts are
 * refused. The later tests leave the parser out: they drive the queue of waiting battles and the
 * reckoning of a fighter's power through the shared GameLogic. Model and rules are singletons, so
 * what one test puts there can reach the next; the fixture sets anew just the player's name, his
 * server and the stored bytes.
 */
#include <gtest/gtest.h>

#include <chrono>

#include "core/Account.h"
#include "core/EventManager.h"
#include "core/Packet.h"
#include "core/Pair.h"
#include "devserver/replies/BattleRecord.h"
#include "logic/BattleDataParser.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/ModelSlots.h"
#include "logic/records/Battle.h"
#include "logic/records/Fighter.h"
#include "logic/records/Form.h"
#include "logic/records/Player.h"

namespace {

std::map<std::uint32_t, std::string> stored;
// Takes the place of the slot that keeps a battle's bytes, so the tests can see what was handed
// over and under which report id.
const Fill keepStored(slots::addBattleData, [](std::uint32_t id, std::string_view bytes) { stored[id] = bytes; });

struct model_battle : testing::Test {
    // The parser finds the player by this name and server, so "Ann" on server 7 is the one it has
    // to recognise.
    model_battle() {
        DataManager::sharedDataManager()->getUser().name = "Ann";
        DataManager::sharedDataManager()->getLoginVars().sid = 7;
        stored.clear();
    }
    bool parse(const std::string& bytes) {
        Packet body(bytes);
        return BattleDataParser::parseBattleData(&body, battle);
    }
    Battle battle;
};

}  // namespace

TEST_F(model_battle, PlayerIsSideAWhicheverSideTheServerPutsHimOn) {
    const BattleRecord sample = replies::sampleBattle("Ann", 7);
    for (const std::string& bytes : {sample.bytes(), sample.mirrored().bytes()}) {
        // A new Battle for each round, or results of the first record could satisfy the checks of
        // the second.
        battle = Battle();
        ASSERT_TRUE(parse(bytes));
        EXPECT_EQ(battle.playerNameA, "Ann.S7");
        EXPECT_EQ(battle.levelB, 15);
        EXPECT_EQ(battle.formationA, 1);
        EXPECT_EQ(battle.finalResult, 1);
        ASSERT_EQ(battle.attNpcData.size(), 2u);
        EXPECT_EQ(battle.attNpcData[1].career, 2);
        EXPECT_EQ(battle.defNpcData[4].curHP, 60u);

        // Side, then hit points of both sides: left, and by how much they changed.
        const int expected[4][5] = {
            {0, 170, 130, -10, -50}, {1, 140, 130, -30, 0}, {0, 150, 130, 10, 0}, {0, 150, 0, 0, -130}};
        // The rows build on each other: side A has 170, then 140 after -30 and 150 after +10,
        // while B falls from 130 by 130 to 0. Steps are numbered from 1, hence step - 1 for the
        // table.
        ASSERT_EQ(battle.actions.size(), 4u);
        for (std::uint32_t step = 1; step <= 4; ++step) {
            const Action& action = battle.actions[step];
            const auto& [side, leftA, leftB, deltaA, deltaB] = expected[step - 1];
            EXPECT_EQ(action.side, side);
            EXPECT_EQ(action.brief.att_hp_left, leftA) << "step " << step;
            EXPECT_EQ(action.brief.def_hp_left, leftB) << "step " << step;
            EXPECT_EQ(action.brief.att_hp_delta, deltaA) << "step " << step;
            EXPECT_EQ(action.brief.def_hp_delta, deltaB) << "step " << step;
        }
    }
}

// A fighter's name may say in three parts for whom he fights. The first such name on side B decides.
TEST_F(model_battle, SidesAreToldByThoseWhoFightForThePlayer) {
    // Ann is the player here, not Eve. If the parser finds Ann's fighters on side B, it turns the
    // sides round and Eve ends up as B, which is what the lambda reports.
    const auto onSideB = [&](const std::string& first, const std::string& second) {
        BattleRecord record = replies::sampleBattle("Eve", 3);
        record.b.fighters[0].name = first;
        record.b.fighters[1].name = second;
        battle = Battle();
        EXPECT_TRUE(parse(record.bytes()));
        return battle.playerNameB == "Eve.S3";
    };
    // The first name has no parts and is passed over; the second ends in Ann with byte 7, her
    // server.
    EXPECT_TRUE(onSideB("山贼", "青儿\n 1\n Ann\x07"));
    // The three-part name speaks for Bob and settles it, so the plain "Ann.S7" after it changes
    // nothing.
    EXPECT_FALSE(onSideB("青儿\n 1\n Bob\x07", "Ann.S7"));
    EXPECT_FALSE(onSideB("Ann", "Ann.S70"));
}

TEST_F(model_battle, RecordThatIsCutAnywhereIsRefusedAndNotKept) {
    const std::string whole = replies::sampleBattle("Ann", 7).bytes();
    for (std::size_t length = 0; length < whole.size(); ++length) {
        battle = Battle();
        battle.reportId = 5;
        ASSERT_FALSE(parse(whole.substr(0, length))) << "cut after " << length;
        // A refused record must leave no fighters or actions behind, even if the cut comes after
        // they were read.
        ASSERT_TRUE(battle.actions.empty() && battle.attNpcData.empty());
    }
    EXPECT_TRUE(stored.empty());

    battle.reportId = 5;
    EXPECT_TRUE(parse(whole));
    // The id comes from the battle, set before the call, and the bytes are kept unchanged once the
    // whole record has been read.
    EXPECT_EQ(stored[5], whole);
}

TEST_F(model_battle, CountsBeyondTheBodyEndWithIt) {
    BattleRecord record;
    std::string bytes = record.bytes();
    bytes.replace(bytes.size() - 7, 4, "\xFF\xFF\xFF\xFF");
    bytes.resize(60);
    const auto start = std::chrono::steady_clock::now();
    EXPECT_FALSE(parse(bytes));
    // Four bytes of 0xFF make 4,294,967,295 as a 32-bit count. A loop that went on to such a count
    // after the body had ended would overrun this second.
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(1));
}

namespace {

// A battle screen as far as the queue is concerned.
struct OpenBattleScreen : EventHandler {
    OpenBattleScreen() {
        registerEvent(EventType_QueryUIObject);
        registerEvent(EventType_BatchedBattleData);
    }
    // Events return nothing, so the answer to "is BattleDlg open?" goes back through the temporary
    // bool. It is true here, which makes arriving battles wait.
    void onEventFired(EventType type, IPair* payload) override {
        if (type == EventType_BatchedBattleData)
            batched.push_back(payload->getInt("reportId"));
        else if (payload->getString("object") == "BattleDlg")
            GameLogic::sharedGameLogic()->setTempQueryBoolData("BattleDlg", true);
    }
    std::vector<int> batched;
};

}  // namespace

TEST_F(model_battle, BattlesWaitForTheRunningOneUnlessTheyWereAskedFor) {
    GameLogic& rules = *GameLogic::sharedGameLogic();
    OpenBattleScreen screen;
    // Puts the id on the model's current battle, which processBattle then takes up.
    const auto arrive = [&](std::uint32_t reportId, bool queue = true) {
        DataManager::sharedDataManager()->getBattle().reportId = reportId;
        rules.processBattle(queue);
    };
    arrive(0);
    arrive(1);
    EXPECT_TRUE(rules.processNextBattle());
    EXPECT_TRUE(rules.processNextBattle());
    EXPECT_FALSE(rules.processNextBattle());

    // One that opens at once sends the others away.
    arrive(1);
    arrive(2, false);
    EXPECT_FALSE(rules.processNextBattle());

    // The 0 is dropped from the request, leaving 9 and 4.
    rules.reqBatchedBattleData({9, 0, 4});
    EXPECT_EQ(rules.getBatchedBattleData().size(), 2u);
    arrive(0);
    EXPECT_TRUE(rules.processNextBattle()) << "0 is no report, so nobody asked for it";
    // Report 9 was asked for, so it skips the queue and is announced by the event with its id.
    arrive(9);
    EXPECT_FALSE(rules.processNextBattle());
    EXPECT_EQ(screen.batched, std::vector<int>{9});
    EXPECT_EQ(rules.getBattleData(9).reportId, 9u);
    // The battle is handed out once; a second call gets an empty one with id 0.
    EXPECT_EQ(rules.getBattleData(9).reportId, 0u);
    rules.getBattleData(4);
}

TEST_F(model_battle, PowerFollowsTheServersAttributes) {
    DataManager& model = *DataManager::sharedDataManager();
    model.init();
    model.getFighters()[1].id = 1;
    AttributeInfo& a = model.getFightersAttribute()[1];
    a.def = 100, a.magdef = 50, a.evade = 0.1f, a.magicResist = 0.2f, a.tough = 0.3f;
    a.atk = 300, a.hit = 0.5f, a.criticalDamage = 1.5f, a.bodyMove = 120;
    GameLogic::sharedGameLogic()->refreshFighterPower(1);
    EXPECT_EQ(model.getFighters()[1].power, 211);

    // A formation whose sum is beyond 32 bits.
    model.getFighters()[2].power = model.getFighters()[3].power = 2'000'000'000;
    // 2,000,000,000 twice and 211 make 4,000,000,211, beyond the 2,147,483,647 of a signed 32-bit
    // int. The fighter's own 211 must not suffer from it.
    model.getForm().data = {{1, 1}, {2, 2}, {3, 3}};
    GameLogic::sharedGameLogic()->refreshFighterPower(1);
    EXPECT_EQ(model.getFighters()[1].power, 211);

    // Without attributes the power stays.
    model.getFightersAttribute().clear();
    GameLogic::sharedGameLogic()->refreshFighterPower(1);
    EXPECT_EQ(model.getFighters()[1].power, 211);
}
