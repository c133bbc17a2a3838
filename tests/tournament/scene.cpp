/*
 * These tests drive the tournament screens through fake network traffic and check what is sent and
 * drawn. Most begin with enter(), which clears the shared tournament data, enters the scene and
 * hands it a state answer. Replies then go in through receive(), taps through press() and tap(),
 * and sent() gives back the requests collected since it was last called. The bracket replies come
 * from one builder whose supporter counts differ by player, so a changed count can be traced to
 * the player it belongs to.
 */
#include "UI/tournament/GSBBetDlg.h"
#include "UI/tournament/GSBChampionHistory.h"
#include "UI/tournament/GSTextPanel.h"
#include "UI/tournament/TournamentRequests.h"
#include "devserver/replies/Tournament.h"
#include "logic/GameLogic.h"
#include "tests/panels/PanelTest.h"

using namespace tournament;

namespace {
struct tournament_scene : PanelTest {
    // What the scene asks for on its own is thrown away by sent(), so the log afterwards starts
    // with what the state answer sets off. With phase 7 and no ground list that is one bracket
    // request.
    void enter(int phase, bool hasGroundList = true) {
        // The data is a singleton that outlives a test, so it is emptied before the scene can draw
        // what the last test left.
        data = {};
        ui->enterScene(SceneType_GlobalServerBattle);
        sent();
        receive(replies::tournamentState(12, phase, true, hasGroundList));
    }
    // Player N has 100 + N supporters. The left one has won each of so many matches.
    static Reply bracket(int stage, int round, int matches, int division = Sky) {
        replies::Bracket bracket{.stage = stage, .division = division, .round = round};
        // Stage 4 gets 32 players and the other stages 8, with supporters from 100 up to 131 or
        // 107.
        for (int i = 0; i < (stage == 4 ? 32 : 8); ++i)
            bracket.players.push_back({.head = 1, .supports = std::uint16_t(100 + i), .name = "Bob"});
        bracket.matches.assign(matches, {0, {0xF0000001, 2}});
        return replies::bracket(bracket);
    }
    GSBData& data = *GSBData::getInstance();
};
}  // namespace

// Numbers go out low byte first: player 9 is written 0900, and battle 0xF0000001 ends in 010000f0.
// The reports need two requests, which differ in their second byte.
TEST_F(tournament_scene, RequestsHaveTheirWidths) {
    const std::pair<std::function<void()>, std::string> cases[] = {
        {requestState, "234:0000000000 "},
        {requestSignupState, "234:0100000000 "},
        {[] { requestReports(GSPanel_32); }, "93:0300000000 93:0301000000 "},
        {[] { requestBracket(GSPanel_Semi, Ground); }, "93:0602000000 "},
        {requestSignup, "232:01 "},
        {[] { requestBet(7, Ground, 9); }, "232:020300090002 "},
        {[] { requestBet(3, Ground, 9); }, "232:020100090000 "},
        {requestSyncSoul, "232:04 "},
        {[] { requestAdore(true); }, "232:1101 "},
        {requestHistory, "235:01 "},
        {requestChampion, "235:03 "},
        {[] { requestBattle(0xF0000001); }, "95:03010000f0 "}};
    for (const auto& [request, bytes] : cases) {
        request();
        EXPECT_EQ(sent(), bytes);
    }
}

TEST_F(tournament_scene, NoChartWithoutData) {
    // Phase 200 is none that the other tests use. The chart button must then ask for nothing.
    enter(200);
    press("gsb/week0.png");
    EXPECT_EQ(sent(), "");

    enter(7, false);
    EXPECT_EQ(sent(), "93:0401000000 ");
    receive(bracket(4, 1, 16));
    EXPECT_EQ(count("gsb/3.png"), 2);
    press("gsb/ground1.png");
    press("gsb/sky1.png");
    EXPECT_EQ(sent(), "");

    // A new panel, and a group button before its answer.
    press("gsb/week3.png");
    // The group button has no name of its own to find, so the tap goes 80 to the right of the
    // background's point.
    tap(at("gsb/group_btn_bk.jpg") + Point(80, 0));
    EXPECT_TRUE(find("gsb/bing.png"));
    EXPECT_EQ(count("gsb/3.png"), 0);

    // An answer for round 9 and one cut to 30 bytes must both leave the chart empty, although the
    // first is otherwise built like the one that was drawn above.
    receive(bracket(4, 9, 16));
    EXPECT_EQ(count("gsb/3.png"), 0);
    Reply cut = bracket(4, 1, 16);
    cut.body.resize(30);
    receive(cut);
    EXPECT_EQ(count("gsb/3.png"), 0);
    EXPECT_FALSE(GSBBetDlg::create(current(), Match{0, 9, OpenForBets}.packed()));
    EXPECT_FALSE(GSBBetDlg::create(current(), Match{0, 200, OpenForBets}.packed()));

    enter(13);
    // Five matches already give one entry in winners2[0], but the picture is drawn only when the
    // answer holds six.
    receive(bracket(7, 5, 5));
    EXPECT_EQ(data.winners2[0].size(), 1u);
    EXPECT_EQ(count("gsb/2.png"), 0);
    receive(bracket(7, 5, 6));
    EXPECT_EQ(count("gsb/2.png"), 1);
}

TEST_F(tournament_scene, OnlyASuccessfulBetMarksAndOnlyItsPlayer) {
    enter(5);
    receive(bracket(4, 0, 0));
    GSBBetDlg* dialog = GSBBetDlg::create(current(), Match{2, 3, OpenForBets, 1}.packed());
    // None of these results is 0, so no flower may appear, whatever the number.
    for (int refusal : {1, 2, 3, 9}) receive(replies::betPlaced(refusal, 2, 3, Sky));
    EXPECT_EQ(count("gsb/flower.png"), 0);
    sent();
    press("支 持");
    EXPECT_EQ(sent(), "232:020200030001 ");

    // Both answers report success, but for players who are not in this dialog. 999 is also beyond
    // the 32 players of the bracket.
    for (int stranger : {7, 999}) receive(replies::betPlaced(0, 2, stranger, Sky));
    EXPECT_EQ(count("gsb/flower.png", dialog), 0);
    EXPECT_TRUE(find("支持数:103"));
    receive(replies::betPlaced(0, 2, 3, Sky));
    EXPECT_EQ(count("gsb/flower.png", dialog), 1);
    // Player 3 had 100 + 3 supporters and now shows 104, while player 2 keeps 102.
    EXPECT_TRUE(finds({"支持数:102", "支持数:104"}));
    press("支 持");
    EXPECT_EQ(sent(), "");

    dialog->close();
    receive(replies::betPlaced(0, 2, 3, Sky));
    EXPECT_EQ(data.groupPlayers[0][3].supports, 104) << "the open dialog counts";
}

TEST_F(tournament_scene, AMatchShowsTheGamesPlayedSoFar) {
    enter(6);
    receive(bracket(4, 1, 16));
    // The fourth value is 63 here, while only sixteen matches have come. The result is used at
    // once, so create must still return a dialog.
    GSBBetDlg::create(current(), Match{0, 1, Running, 63}.packed())->close();
    GSBBetDlg::create(current(), Match{0, 1, Running, 0}.packed());
    pass(0.1f);
    // Two games are over, so there are two reports and the third game is the one announced. The
    // left player won both, which puts the win picture to the left of the lost one.
    EXPECT_EQ(count("战报"), 2);
    EXPECT_TRUE(find("第 三 战"));
    EXPECT_LT(at("gsb/win.png").x, at("gsb/lost.png").x);
    EXPECT_FALSE(find("支 持"));
}

TEST_F(tournament_scene, TheCountDownAsksOnceAndOnlyWhileSigningUp) {
    enter(0);
    pass(3);
    EXPECT_EQ(sent(), "234:0100000000 ");
    // The same answer twice must not leave two buttons or two running counts: six seconds later a
    // single state request is in the log.
    for (int twice = 0; twice < 2; ++twice) receive(replies::signupState(false, 2, 5));
    EXPECT_EQ(count("gsb/btn_signup1.png"), 1);
    pass(6);
    EXPECT_EQ(sent(), "234:0000000000 ");

    receive(replies::signupState(false, 1, 5));
    // Three seconds were enough for a request after enter(0). With the rules open the same time
    // must pass in silence.
    press("规则");
    pass(3);
    EXPECT_EQ(sent(), "");

    enter(4);
    press("gsb/week0.png");
    sent();
    receive(replies::signupState(false, 0, 5));
    pass(3);
    EXPECT_EQ(sent(), "");
}

TEST_F(tournament_scene, EachHistoryReplacesTheLast) {
    GSBChampionHistory::create(current());
    receive(replies::pastChampions({}));
    EXPECT_TRUE(find("暂无历届冠军"));
    // The second identical answer must replace the first row, not add to it, and the text for an
    // empty history has to go.
    for (int twice = 0; twice < 2; ++twice) receive(replies::pastChampions({{7, "Bob\x05\x02"}}));
    EXPECT_EQ(count("Bob.S36"), 1);
    EXPECT_FALSE(find("暂无历届冠军"));
}

TEST_F(tournament_scene, TheClosedPanelSaysSo) {
    GSTextPanel::create(current(), GSPanel_Closed);
    EXPECT_TRUE(find("跨服战维护中，请稍后再来..."));
}
