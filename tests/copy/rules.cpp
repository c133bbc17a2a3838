/*
 * Runs CopyRules on tables of plain values, without a scene, a server or shared state, so the rows
 * don't depend on their order. A failing row of a table prints its input.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "logic/records/Copy.h"
#include "logic/rules/CopyRules.h"

using CopyRules::Entry;

TEST(copy_rules, EntriesCostMoreEachTimeAndHardModesMost) {
    struct Case {
        std::uint8_t copy, freeUsed, paidUsed, paid, floor, npc, needsNormal;
        Entry entry;
    };
    // With two free entries, the second is still free. Paid ones then cost 20, 40 and 60, and a
    // fourth has no price in copy 1 though it is allowed, while copy 151 asks 200. On floor 2 a
    // used-up copy is free again once npcId is 1, but a missing normal pass comes before that.
    for (const Case& c : std::vector<Case>{{1, 1, 0, 3, 0, 0, 0, {Entry::Free}},
                                           {1, 2, 0, 3, 0, 0, 0, {Entry::Paid, 20}},
                                           {149, 2, 1, 3, 0, 0, 0, {Entry::Paid, 40}},
                                           {1, 2, 2, 3, 0, 0, 0, {Entry::Paid, 60}},
                                           {1, 2, 3, 4, 0, 0, 0, {Entry::Unpriced}},
                                           {150, 2, 0, 3, 0, 0, 0, {Entry::Unpriced}},
                                           {151, 2, 3, 4, 0, 0, 0, {Entry::Paid, 200}},
                                           {1, 2, 3, 3, 2, 0, 0, {Entry::UsedUp}},
                                           {1, 2, 3, 3, 2, 1, 0, {Entry::Free}},
                                           {151, 0, 0, 3, 2, 1, 1, {Entry::NormalFirst}}})
        EXPECT_EQ(CopyRules::nextEntry({.copyId = c.copy,
                                        .floorId = c.floor,
                                        .npcId = c.npc,
                                        .useTime_pay = c.paidUsed,
                                        .useTime_free = c.freeUsed,
                                        .maxTime_pay = c.paid,
                                        .maxTime_free = 2,
                                        .needNormalPass = c.needsNormal}),
                  c.entry)
            << int(c.copy) << " " << int(c.paidUsed);
}

TEST(copy_rules, FormationPriceFollowsFromRankAndEntriesLeft) {
    // Twenty more for each entry used: rank 5 pays 20 with three left and 60 with one left, rank 2
    // pays 40 for its last. Rank 0 counts like rank 5 here.
    for (auto [rank, left, gold] : {std::tuple(2, 2, 20), {2, 1, 40}, {5, 3, 20}, {5, 1, 60}, {0, 1, 60}})
        EXPECT_EQ(CopyRules::formationPrice(rank, left), gold) << rank << " " << left;
}

TEST(copy_rules, OnlyRealItemsDrop) {
    // NAN and 1e20 must go before the conversion, as no int can hold them. Duplicates stay, and
    // 7.5 becomes 7.
    EXPECT_EQ(CopyRules::drops({0, 502, -3, 502, NAN, 1e20f, 7.5f}), (std::vector{502, 502, 7}));
}

TEST(copy_rules, RoomLevelStaysBetweenNothingAndAHundred) {
    for (auto [typed, level] : {std::pair("150", 100), {"-5", 0}, {"", 0}, {"x", 0}, {"3.9", 3}, {"+30", 30}})
        EXPECT_EQ(CopyRules::roomLevel(typed), level) << typed;
}
