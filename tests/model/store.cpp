/*
 * Exercises the shared data model: its countdowns, what initialising it keeps, lookups by id,
 * betting records and the client manifest. The tests write straight into the records, call the
 * model and read the records back. Since the model is one object for the whole program, the
 * fixture initialises it before a test. That does not clear account data or the manifest, so tests
 * that depend on those set them themselves.
 */
#include <gtest/gtest.h>

#include "core/Account.h"
#include "core/EventManager.h"
#include "logic/DataManager.h"
#include "logic/records/CampWar.h"
#include "logic/records/Chat.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Item.h"
#include "logic/records/LockEvil.h"
#include "logic/records/Player.h"
#include "logic/records/Tournament.h"
#include "tests/model/GameFiles.h"

namespace {

struct model_store : testing::Test {
    model_store() { model.init(); }
    DataManager& model = *DataManager::sharedDataManager();
};

// Registers on construction, so it has to exist before time passes, or updates are missed.
struct TickCounter : EventHandler {
    TickCounter() { registerEvent(EventType_UserBuffUpdate); }
    void onEventFired(EventType, IPair*) override { ++ticks; }
    int ticks = 0;
};

}  // namespace

TEST_F(model_store, CountdownsLoseNoFractionOfASecond) {
    TickCounter counter;
    model.getUserBuffList() = {{201, 10}, {202, 1}};
    model.getCTInforStruct().time = 1;
    // A round adds 1.4 seconds. After 1.4, 2.8 and 4.2 seconds, 1, 2 and 4 whole ones are gone,
    // which leaves 9, 8 and 6. Without carrying the fractions the last round would take off one
    // second too few.
    int left[] = {9, 8, 6};
    for (int expected : left) {
        model.passTime(0.7f);
        model.passTime(0.7f);
        EXPECT_EQ(model.getUserBuffList()[201], unsigned(expected));
        // A buff that has run out is erased, not kept at zero.
        EXPECT_EQ(model.getUserBuffList().count(202), 0u);
    }
    // Four seconds went by in three events, so a listener must not count events as seconds.
    EXPECT_EQ(counter.ticks, 3);
    EXPECT_EQ(model.getCTInforStruct().time, 0u);
}

TEST_F(model_store, WhatRunsDownKnowsOfALongSleep) {
    model.getCTInforStruct().time = 1800;
    model.getDailyData().bookstoretime = 3600;
    model.getDailyData().hotelTime = 299;
    model.getLockEvilTowerObject() = {.left_time_to_7pm = 32400, .defend_cd_time = 60, .acc_time = 301};
    // One large step has to take off its full length. Counters with less than 300 left stop at 0,
    // which matters for the unsigned ones, since they would wrap to a huge number.
    model.passTime(300);
    EXPECT_EQ(model.getCTInforStruct().time, 1500u);
    EXPECT_EQ(model.getDailyData().bookstoretime, 3300);
    EXPECT_EQ(model.getDailyData().hotelTime, 0);
    const CTLockEvilTowerInfo& tower = model.getLockEvilTowerObject();
    EXPECT_EQ(std::tuple(tower.left_time_to_7pm, tower.defend_cd_time, tower.acc_time), std::tuple(32100u, 0u, 1u));
}

TEST_F(model_store, RestartForgetsThePlayerAndKeepsTheAccount) {
    model.getUser().name = "Ann";
    model.getFighters()[5].level = 12;
    model.addChatLine({});
    model.getAuthInfo().password = "secret";
    model.getAuthInfo().pf = "platform";
    model.getLoginVars().land = {1, 2, 3};
    model.getCTInforStruct().msFreak = 9;
    // Fighter 5 is taken as the major one here, whereas fighter 12 is not and leaves the level at
    // 1.
    EXPECT_EQ(model.getUserLevel(), 12);

    // The name and the platform survive a second call, while the password is emptied, chat ids
    // start at 1 again and land goes back to its defaults.
    model.init();
    EXPECT_EQ(model.getUser().name, "Ann");
    EXPECT_EQ(model.getAuthInfo().pf, "platform");
    EXPECT_TRUE(model.getFighters().empty() && model.getChatList().empty() && model.getAuthInfo().password.empty());
    EXPECT_EQ(model.getChatMsgId(), 1);
    EXPECT_EQ(model.getLoginVars().land.high, 20);
    // No streak could beat a longest one of 255.
    EXPECT_EQ(model.getCTInforStruct().msFreak, 0);
    EXPECT_EQ(model.getCTInforStruct().flag, 255);
}

TEST_F(model_store, LookupsNeverMakeWhatTheyLookFor) {
    model.getFighters()[12].level = 40;
    EXPECT_EQ(model.getMajorFigher(), nullptr);
    EXPECT_EQ(model.getUserLevel(), 1);
    EXPECT_EQ(model.findFighter(0), nullptr);
    // Cut to 16 bits this would be 12, so the id has to be checked at its full width.
    EXPECT_EQ(model.findFighter(12 + 0x10000), nullptr);
    // Indexing creates an empty piece on purpose. Its id is 0, so a search for 0 would hit it if
    // empty places were not passed over.
    model.getFighters()[12].equipments[2];
    EXPECT_EQ(model.findWorn(12, 2), nullptr);
    EXPECT_EQ(model.findEquipment(0), nullptr) << "an empty slot is no piece of equipment";
    EXPECT_EQ(model.getFighters().size(), 1u);

    // The id has its top bit set and must not be treated as a negative number on the way. The
    // wearer comes back through the pointer.
    model.getFighters()[12].equipments[3] = {.eqId = 2200, .itemId = 0xF0000001};
    int wearer = 0;
    ASSERT_NE(model.findEquipment(0xF0000001, &wearer), nullptr);
    EXPECT_EQ(wearer, 12);
}

TEST_F(model_store, OwnIdKeepsTheServerForAccountsFromTwoToTheThirtyFirst) {
    model.getLoginVars().sid = 7;
    // Negative as an int. Widened with its sign, it would fill the upper half with ones and wipe
    // out the server id, which sits 48 bits up.
    model.getLoginVars().uid = int(0x80000001);
    EXPECT_EQ(model.ownPlayerId(), 0x0007000080000001u);
}

TEST_F(model_store, BetsFitThePanelAndTiesGoToTheRight) {
    GSBData data;
    EXPECT_FALSE(data.isPlayerBetedByPosition(1, 5));
    data.bets[2] = {.kind = 3, .position = 5, .group = 1};
    // A bet of kind 3 shows on panel 4 but not on panel 6, and panel -1 accepts it as well. The
    // group has to match in addition.
    for (auto [panel, group, fits] : {std::tuple{4, 1, true}, {4, 2, false}, {6, 1, false}, {-1, 1, true}}) {
        data.currentPanel = panel;
        EXPECT_EQ(data.isPlayerBetedByPosition(group, 5), fits);
    }
    // Set bits are games that the left side did not win: mask 2 in three games leaves it two wins.
    // It needs more than half, so one of two is not enough, nor is a match without games.
    for (auto [games, mask, leftWins] : {std::tuple{3, 2, true}, {3, 3, false}, {2, 1, false}, {0, 0, false}}) {
        GSTaoTaiData match;
        match.mask = std::uint8_t(mask);
        match.reportIds.resize(std::size_t(games));
        EXPECT_EQ(GSBData::isLeftSidePlayerWinByTaoTaiReport(match), leftWins);
    }
}

TEST_F(model_store, ManifestIsThePackagesOwnAndReadOnce) {
    GameFiles folder;
    const char* const manifest = "Resources/client.xml";
    // An earlier test may have loaded a manifest, which would keep this one from being read.
    model.getClientInfo() = ClientInfo();
    folder.writeToPackage(manifest, "<client height='640'><file");
    // Broken XML leaves the record untouched and does not count as loaded, so the next call tries
    // again.
    model.loadClientInfo();
    EXPECT_EQ(model.getClientInfo().height, 0);

    folder.writeToPackage(
        manifest,
        "<client height='640px' version='1.2'>\n <f name='a' size='1' hash='x'/><f name='a' size='2'/>\n</client>");
    // The copy outside the package differs in height and file name, so reading it by mistake would
    // show.
    folder.write(manifest, "<client height='480'><f name='b'/></client>");
    model.loadClientInfo();
    // A manifest that has been read stays: neither this new text nor init() replaces the 640. Of
    // the two entries for a, the later one won with size 2.
    folder.writeToPackage(manifest, "<client height='960'/>");
    model.loadClientInfo();
    model.init();
    EXPECT_EQ(model.getClientInfo().height, 640);
    ASSERT_EQ(model.getClientInfo().files.size(), 1u);
    EXPECT_EQ(model.getClientInfo().files["a"].size, 2);
}
