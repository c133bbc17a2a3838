/*
 * Tables of cases for the rules and texts of the tournament, the ranking and the tower, which work
 * on plain records without a scene or a server. Many rows sit on either side of a limit or outside
 * the valid range, so a changed condition shows up in the row next to it.
 */
#include <gtest/gtest.h>

#include "UI/lockevil/LockEvilTexts.h"
#include "UI/rank/RankTexts.h"
#include "UI/tournament/TournamentRules.h"
#include "UI/tournament/TournamentTexts.h"
#include "logic/records/LockEvil.h"
#include "logic/records/Tournament.h"

using namespace tournament;

TEST(tournament_rules, EachPhaseHasItsPanelItsStagesAndItsBet) {
    // An odd phase up to 13 maps to half of what remains after taking one away, so phase 5 gives
    // bet 2. An even phase gives itself, and so do 15 and 17. A panel or stage of -1 means there
    // is none.
    const struct {
        int phase, panel, lastStage, bet;
    } cases[] = {{-1, -1, -1, -1}, {0, 0, 0, 0},   {1, 1, 1, 0},  {2, 1, 1, 2},   {3, 2, 2, 1},      {4, 2, 2, 4},
                 {5, 3, 3, 2},     {6, 3, 3, 6},   {7, 3, 3, 3},  {8, 3, 3, 8},   {9, 4, 4, 4},      {10, 4, 4, 10},
                 {11, 5, 5, 5},    {12, 5, 5, 12}, {13, 6, 6, 6}, {15, 6, 6, 15}, {16, 101, -1, 16}, {17, -1, -1, 17}};
    for (auto [phase, panel, lastStage, bet] : cases) {
        EXPECT_EQ(panelOfPhase(phase), panel) << phase;
        EXPECT_EQ(lastOpenStage(phase), lastStage) << phase;
        // Bets are not asked for below 0, so the last value of that row is never compared.
        if (phase < 0) continue;
        EXPECT_EQ(betStage(phase), bet) << phase;
    }
}

TEST(tournament_rules, AChartsButtonsNameTheirPlayersAndMatch) {
    GSBData data;
    data.shownGroup = Ground;
    data.groupPlayers[1].assign(32, {.name = "Bob"});
    // Only six winners are known, which leaves the places from index 6 on open. That is why phase
    // 8 has a match at first 8 but none at first 12.
    data.winners16[1] = {0, 2, 4, 6, 9, 11};
    data.winners4[1] = {0, 2, 5, 6};
    // The two low bytes are the players. In phase 5, first 8 and button 1 give 10 and 11, so the
    // value ends in 0B0A. In phase 8 they come from the winners at index 4 and 5, which are 9 and
    // 11. The last rows use a phase or round out of range and must give no match.
    const struct {
        int phase, round, first, button;
        std::uint32_t packed;  // 0 for no button
    } cases[] = {{5, 0, 8, 1, 0x02150B0A}, {5, 0, 8, 2, 0}, {7, 1, 8, 0, 0x02130908},  {8, 2, 8, 2, 0x024A0B09},
                 {8, 2, 12, 2, 0},         {7, 0, 0, 0, 0}, {11, 4, 4, 2, 0x02150605}, {10, 3, 0, 2, 0},
                 {200, 1, 0, 0, 0},        {7, 9, 0, 0, 0}};
    for (auto [phase, round, first, button, packed] : cases) {
        data.m_state1 = std::uint8_t(phase);
        data.currentRound = std::uint8_t(round);
        const auto match = chartMatch(data, first, button);
        EXPECT_EQ(match ? match->packed() : 0, packed) << phase << " " << round << " " << first << " " << button;
        // Packing and unpacking must give the same number back, and this holds for 0 as well.
        EXPECT_EQ(Match::unpack(packed).packed(), packed);
    }

    data.m_state1 = 9;
    data.lineup8[1] = {2, 6};
    data.currentRound = 2;
    // All players share one name, so the address is compared to tell which one was chosen. First 4
    // leads to index 1 of the lineup and so to player 6.
    EXPECT_EQ(chartWinner(data, 4), &data.groupPlayers[1][6]);
    EXPECT_FALSE(chartWinner(data, 8));
    // In round 1 this winner is not decided yet, although the lineup already holds his number.
    data.currentRound = 1;
    EXPECT_FALSE(chartWinner(data, 4));
}

TEST(tournament_rules, WhoHasNoReportsIsToldWhy) {
    // The function is part of the row, so one table covers both stages. Taking part is looked at
    // first: with 64 remaining, a participant is told that he has no report, and only the others
    // that everyone went through. From 65 on, they are told that they did not take part.
    const struct {
        const char* (*status)(const GSBData&);
        std::uint8_t phase, takesPart;
        std::uint16_t remaining;
        std::string text;
    } cases[] = {{qualifyingStatus, 2, 1, 64, "入围赛进行中，没有你的战报"},
                 {qualifyingStatus, 2, 0, 65, "入围赛进行中，很遗憾您没有参赛"},
                 {qualifyingStatus, 2, 0, 64, "报名人数未超过64人，所有报名者都已晋级"},
                 {qualifyingStatus, 3, 1, 99, "入围赛已结束，报名人数未超过64人，所有报名者都已晋级"},
                 {top32Status, 3, 0, 0, "32强赛将于13:00开始，请注意整理装备与同步元神"},
                 {top32Status, 4, 1, 0, "32强赛进行中，没有你的战报"},
                 {top32Status, 4, 0, 0, "32强赛进行中，很遗憾您没有参赛"},
                 {top32Status, 5, 1, 0, "32强赛已结束，很遗憾您没有参赛"}};
    for (const auto& one : cases)
        EXPECT_EQ(one.status({.m_state1 = one.phase, .m_state2 = one.takesPart, .remainCount = one.remaining}),
                  one.text);
}

TEST(tournament_rules, LayersAndRankValuesAreSpelledOut) {
    // Numbers up to 999 are written in characters, with a zero for an empty place of tens as in
    // 105. Larger and negative ones keep their digits.
    for (auto [layer, title] : std::vector<std::pair<int, std::string>>{{0, "第零层"},
                                                                        {10, "第一十层"},
                                                                        {25, "第二十五层"},
                                                                        {100, "第一百层"},
                                                                        {105, "第一百零五层"},
                                                                        {120, "第一百二十层"},
                                                                        {999, "第九百九十九层"},
                                                                        {1000, "第1000层"},
                                                                        {-3, "第-3层"}})
        EXPECT_EQ(lockEvil::layerTitle(layer), title);
    // The units begin at 100000 and 100000000. The rest is cut off, not rounded, so 99999999 stays
    // at 9999.
    for (auto [value, text] : std::vector<std::pair<std::uint64_t, std::string>>{
             {99999, "99999"}, {100000, "10万"}, {99999999, "9999万"}, {100000000, "1亿"}, {50000000000, "500亿"}})
        EXPECT_EQ(rankList::parseValueToString(value), text);
}

TEST(tournament_rules, AutoSealOnlyLeadsUpwards) {
    // The first number is the layer reached and the second the one to reach. Equal numbers leave
    // nothing to seal.
    EXPECT_FALSE(LockEvilRules::canAutoSeal({9, 8}));
    EXPECT_FALSE(LockEvilRules::canAutoSeal({8, 8}));
    // One layer is named alone, several as a range, at 50 silver each.
    EXPECT_EQ(lockEvil::autoSealQuestion(LockEvilRules::autoSealOffer({7, 8})), "确定花费50银币封印第8层吗?");
    EXPECT_EQ(lockEvil::autoSealQuestion(LockEvilRules::autoSealOffer({7, 12})), "确定花费250银币封印第8~12层吗?");
    // The count of layers wraps at 256, so 300 become 44, and the cost follows that count.
    EXPECT_EQ(LockEvilRules::autoSealOffer({0, 300}).cost, 44u * 50);
}
