/*
 * Checks how a player gets into dungeons and formations: which request leaves, what it costs and
 * what is shown when a table has no entry. The tests press buttons, hand in the server's answer
 * with receive() and compare the requests that sent() collected since it was last read. The answer
 * must come before the question or notice that it causes can be looked for. Paid entries are tried
 * just below and at their price.
 */
#include "UI/copy/DropDlg.h"
#include "UI/copy/FormationDlg.h"
#include "UI/idle/PayChoiceDlg.h"
#include "devserver/replies/Battles.h"
#include "logic/records/Copy.h"
#include "tests/copy/CopyTest.h"

using copy_entry = CopyTest;

TEST_F(copy_entry, HardModeIsJudgedAsItsOwnDungeonAndPaidInGoldOnly) {
    land(101);
    choose("copy/hard_star.png");
    // The request ends in the dungeon's number in hexadecimal: 97 is 151, the hard form of 101.
    EXPECT_EQ(sent(), "148:0097 ");
    // There are coupons enough for the price, so a request at 199 gold would mean that they were
    // counted.
    model.getUser().coupon = 1000;
    for (auto [gold, request] : {std::pair(199u, ""), {200u, "148:0197 "}}) {
        model.getUser().gold = gold;
        receive(replies::dungeon({.copyId = 151, .useTime = 0x01, .maxTime = 0x11}));
        EXPECT_TRUE(find("本周免费的副本次数已满, 是否花费200仙石再次进入?"));
        choose("确 定");
        EXPECT_EQ(sent(), request);
        // With too little gold another window with the same button is open, and it has to be
        // closed before the next round.
        if (gold < 200) choose("确 定");
    }
}

TEST_F(copy_entry, TooLowALevelEndsTheWishForATeam) {
    setLevel(19);
    land(1);
    choose("copy/duoren.png");
    receive(replies::dungeon({.copyId = 1, .maxTime = 2}));
    EXPECT_TRUE(find("您当前等级不够进入该副本, 当前等级19, 需要等级20"));
    choose("确 定");
    setLevel(20);
    choose("copy/danren.png");
    receive(replies::dungeon({.copyId = 1, .maxTime = 2}));
    // Read once, so it holds the whole course: one question per button and then a single entry.
    // Had the wish for a team survived the refusal, the last request would differ.
    EXPECT_EQ(sent(), "148:0001 148:0001 148:0101 ");
}

TEST_F(copy_entry, WhatTheTablesLackGivesEmptyPages) {
    // Neither the dungeon 77 nor the formation 77 has a row, so the windows have to show a default
    // picture and no drops.
    land(77);
    EXPECT_TRUE(finds({"copy/1_3.jpg", "copy/danren.png"}));
    model.getFormationInfo() = {.formationID = 77};
    Node* dialog = FormationDlg::create(current());
    for (DropType type : {DropType::Single, DropType::Team, DropType::Formation}) DropDlg::creat(dialog, type);
    pass(0.1f);
    EXPECT_TRUE(finds({"formMap/fmap1.jpg", "掉 落 信 息"}));
    EXPECT_EQ(count("task/headframe2.png"), 0);
}

TEST_F(copy_entry, FormationAsksForTwentyGoldWhateverThePrice) {
    setLevel(30);  // just enough
    receive(replies::formation({.formationID = 1, .leftTime = 0x10}));
    // A second tap has an answer of its own.
    EXPECT_EQ(FormationDlg::create(current()), FormationDlg::create(current()));
    pass(0.05f);
    // At 19 gold nothing may be sent after the confirmation; 20 is just enough.
    for (auto [gold, request] : {std::pair(19u, ""), {20u, "149:0101 "}}) {
        model.getUser().gold = gold;
        choose("破  阵");
        EXPECT_TRUE(find("今日免费阵图次数已满, 是否花费60仙石再次进入?"));
        choose("确 定");
        EXPECT_EQ(sent(), request);
        if (gold < 20) choose("确 定");
    }
    // A map that is begun needs no entry.
    receive(replies::formation({.formationID = 1, .FlagInfos = {{1, 1}}}));
    // A flag already taken means the map is begun, so the request goes out without a question
    // first.
    choose("破  阵");
    EXPECT_EQ(sent(), "149:0101 ");
}

TEST_F(copy_entry, RunIsPaidFromOnePurse) {
    struct Case {
        const char* button;
        unsigned silver, gold, coupons;
        const char* request;
    };
    model.getFormationInfo().formationID = 1;
    model.getUser().capacity = 100;
    // The run costs 500 silver or 10 of either gold or coupons. 9 gold and 9 coupons do not add up
    // to 10, but 10 in one of them is enough. The last digit of the request tells silver, 0, from
    // the other two, 1.
    for (const Case& c : {Case{"银币自动", 499, 99, 99, ""},
                          {"银币自动", 500, 0, 0, "152:000100 "},
                          {"仙石自动", 999, 9, 9, ""},
                          {"仙石自动", 0, 9, 10, "152:000101 "},
                          {"仙石自动", 0, 10, 0, "152:000101 "}}) {
        enterScene();
        // The order of both lists must agree, since the amounts are assigned by position.
        std::tie(user.tael, user.gold, user.coupon) = std::tie(c.silver, c.gold, c.coupons);
        FormationPayChoiceDlg::create(current(), 500, 10);
        pass(0.05f);
        press(c.button);
        EXPECT_EQ(sent(), c.request) << c.silver << " " << c.gold << " " << c.coupons;
    }
}
