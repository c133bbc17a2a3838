/*
 * Checks the rules behind formations, practice and retreat directly, without a dialog or a server.
 * Inputs are mostly chosen on both sides of the point where a result changes, so a shifted limit
 * shows up at once. The tests build their own data and share no state.
 */
#include <gtest/gtest.h>

#include "config/LevelConfig.h"
#include "logic/records/Clan.h"
#include "logic/rules/FormRules.h"
#include "logic/rules/PracticeRules.h"
#include "logic/rules/RetreatRules.h"

using namespace FormRules;

TEST(form_rules, NewFormationPutsTheCharacterFirstAndDropsWhoFindsNoCell) {
    // The new cells are filled from the lowest up. 5 is served first and gets 2, then the others
    // follow in the order of their old cells: 13 gets 8 and 12 gets 17. Nothing is left for 20.
    EXPECT_EQ(carryOver({{6, 13}, {7, 5}, {8, 12}, {11, 20}}, {17, 2, 8}), (LineUp{{2, 5}, {8, 13}, {17, 12}}));
    EXPECT_EQ(carryOver({{6, 13}}, {}), LineUp());
}

TEST(form_rules, Drops) {
    const LineUp before{{7, 5}, {11, 12}};
    // With Keeps::Character fighter 5 may move or change places with 12, but may not go to the
    // list or be displaced by 13 from it. With Keeps::Somebody both are allowed. Refused and
    // Unchanged leave the line-up alike, yet they are told apart for the caller.
    const struct {
        Keeps keeps;
        int fighter, target;
        Drop outcome;
        LineUp after;
    } cases[]{
        {Keeps::Character, 13, 6, Drop::Changed, {{6, 13}, {7, 5}, {11, 12}}},
        {Keeps::Character, 13, 11, Drop::Changed, {{7, 5}, {11, 13}}},
        {Keeps::Character, 13, 7, Drop::Refused, before},
        {Keeps::Character, 13, theList, Drop::Unchanged, before},
        {Keeps::Character, 5, theList, Drop::Refused, before},
        {Keeps::Character, 12, theList, Drop::Changed, {{7, 5}}},
        {Keeps::Character, 12, 7, Drop::Changed, {{7, 12}, {11, 5}}},
        {Keeps::Character, 5, 8, Drop::Changed, {{8, 5}, {11, 12}}},
        {Keeps::Character, 12, 11, Drop::Unchanged, before},
        {Keeps::Character, 12, nowhere, Drop::Unchanged, before},
        {Keeps::Somebody, 13, 7, Drop::Changed, {{7, 13}, {11, 12}}},
        {Keeps::Somebody, 5, theList, Drop::Changed, {{11, 12}}},
    };
    for (const auto& one : cases) {
        LineUp lineUp = before;
        EXPECT_EQ(drop(lineUp, one.fighter, one.target, one.keeps), one.outcome) << one.fighter << " " << one.target;
        EXPECT_EQ(lineUp, one.after) << one.fighter << " " << one.target;
    }
    // Even where the character may leave, the last fighter may not, as the line-up would be empty.
    LineUp last{{7, 12}};
    EXPECT_EQ(drop(last, 12, theList, Keeps::Somebody), Drop::Refused);
}

TEST(form_rules, Practice) {
    using namespace PracticeRules;
    // Up to VIP 4 there are five places. VIP 5 gives 6 and VIP 9 gives 10, which is the most, so
    // 12 gets no more.
    for (auto [vip, places] : {std::pair(0u, 5), {4u, 5}, {5u, 6}, {9u, 10}, {12u, 10}})
        EXPECT_EQ(placeLimit(vip), places);
    // The text names the next VIP level that adds a place: with 7 there are eight places, and
    // level 8 opens the ninth. At 10 there is nothing left to promise.
    EXPECT_TRUE(placesFull(0).ends_with("5级VIP即可开启第6个修炼位"));
    EXPECT_TRUE(placesFull(7).ends_with("8级VIP即可开启第9个修炼位"));
    EXPECT_TRUE(placesFull(10).ends_with("修炼中的散仙"));

    ClanSelfInfo clan;
    clan.name = "青云";
    // A false result means that the site may be used. The clan's own name passes while flag is 0,
    // and the same call is refused once flag is 1.
    EXPECT_FALSE(siteRefusal(0, "青云", clan));
    EXPECT_TRUE(siteRefusal(6, "青云门", clan));
    EXPECT_TRUE(siteRefusal(0, "", clan));
    clan.flag = 1;
    EXPECT_TRUE(siteRefusal(0, "青云", clan));
    EXPECT_FALSE(siteRefusal(6, "", clan));

    // One buff is chosen and the times are not added up: with three running, the 2 seconds of 22
    // are returned and not 6.
    EXPECT_EQ(speedUp({{4, 1}, {22, 2}, {23, 3}}).seconds, 2u);
    EXPECT_EQ(speedUp({{4, 1}, {23, 3}}).bonus, 50);
    // Exactly 98 hours can still be added to; one second more counts as full.
    EXPECT_FALSE(isStackFull(98 * 3600));
    EXPECT_TRUE(isStackFull(98 * 3600 + 1));
}

TEST(form_rules, Retreat) {
    using namespace RetreatRules;
    // The table gives the factor for 1500. Levels beyond 199 keep its value, so 255 also earns
    // 17277 * 1500.
    for (auto [level, exp] : {std::pair(0, 175),
                              {25, 175},
                              {29, 215},
                              {30, 325},
                              {59, 1250},
                              {89, 3185},
                              {90, 3625},
                              {160, 6775},
                              {161, 6946},
                              {199, 17277},
                              {255, 17277}})
        EXPECT_EQ(expPerHour(level, Normal), exp * 1500) << level;
    EXPECT_EQ(expPerHour(1, Advanced), 420000);
    // A started hour counts in full: 3601 seconds give 63000, twice the 31500 of one hour, and
    // even 0 seconds earn 84000. Long times are no plain multiple, as 24 hours give 7363200 and
    // not 24 * 84000 = 2016000.
    for (auto [seconds, ground, exp] :
         {std::tuple(0u, 0, 84000), {3600u, 1, 31500}, {3601u, 2, 63000}, {86400u, 0, 7363200}, {360000u, 1, 2071800}})
        EXPECT_EQ(expectedExp(seconds, ground), exp) << seconds;

    const LevelConfig levels;
    // The ratio is the part of the way to the next level. The sum up to 29 is where level 30
    // starts, and half of what 31 needs gives 0.5.
    EXPECT_NEAR(expRatio(30, levels.getSumExpByLevel(29) + levels.getExpByLevel(31) / 2), 0.5, 0.001);
    // The total lies below the start of level 30. An unsigned subtraction would wrap to a huge
    // number, so 0 is expected.
    EXPECT_EQ(expRatio(30, 1), 0);
    EXPECT_EQ(expRatio(250, UINT64_MAX), 0);
}
