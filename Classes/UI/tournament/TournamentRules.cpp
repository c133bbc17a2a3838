/*
 * Turns the server's phase, round and lists into what the screens may show: a panel, a stage for
 * bets, or a match with its button. Charts take their layout from a table by phase and round.
 * shownMatch() then drops a match that has no button or lacks a player, so callers can draw what
 * they get. The lists of winners hold indices into the division's list of players, not the players
 * themselves.
 */
#include "UI/tournament/TournamentRules.h"

#include "config/ScreenTables.h"
#include "logic/records/Tournament.h"

namespace tournament {
namespace {

// Rounds run from 0 to 5, so 6 is the width of the table and never a valid round.
constexpr int rounds = 6, finalNumber = 6;

// The stages are awaited in every other phase.
bool awaitsStage(int phase) {
    // Odd phases are those that wait. A negative odd phase passes as well, since its remainder is
    // -1, which is why hasBet() also checks the lower end.
    return phase % 2 && phase <= GSBData::BeforeRound5;
}

// Buttons left out of a layout are NoMatch. The trailing true is winnerUnknown, set while the
// chart has no winner to show.
constexpr ChartLayout none{};
constexpr ChartLayout pairsOpen{{OpenForBets, OpenForBets}, true};
constexpr ChartLayout pairsRun{{Running, Running}, true};
constexpr ChartLayout pairsDone{{Finished, Finished}, true};
constexpr ChartLayout thirdOpen{{Finished, Finished, OpenForBets}, true};
constexpr ChartLayout thirdRuns{{Finished, Finished, Running}, true};
constexpr ChartLayout allDone{{Finished, Finished, Finished}};
constexpr ChartLayout finalOpen{{OpenForBets}}, finalRuns{{Running}}, finalDone{{Finished}};

// By phase, and by the latest round in the bracket that the server has sent, 0 before the first. Later phases keep the
// earlier rounds, for the player can look back at them.
// clang-format off
constexpr ChartLayout m_uicfg[][rounds] = {
    // round 0  1          2          3          4          5
    {pairsOpen, none,      none,      none,      none,      none},       // BeforeRound1
    {pairsRun,  pairsRun,  none,      none,      none,      none},
    {none,      thirdOpen, thirdOpen, none,      none,      none},
    {none,      thirdOpen, thirdRuns, none,      none,      none},
    {none,      allDone,   allDone,   pairsOpen, none,      none},       // BeforeRound3
    {none,      allDone,   allDone,   pairsRun,  none,      none},
    {none,      allDone,   allDone,   pairsDone, thirdOpen, none},
    {none,      allDone,   allDone,   pairsDone, thirdRuns, none},
    {none,      allDone,   allDone,   pairsDone, allDone,   finalOpen},  // BeforeRound5
    {none,      allDone,   allDone,   pairsDone, allDone,   finalRuns},
    {none,      allDone,   allDone,   pairsDone, allDone,   finalDone},
    {none,      allDone,   allDone,   pairsDone, allDone,   finalDone},
};
// clang-format on

// -1, which is nobody, beyond the list.
int winnerAt(const std::vector<std::int32_t>& winners, int index) {
    // The -1 travels on as a player's index. findPlayer() answers null to it, and so the match is
    // not shown until its winner is known.
    return index >= 0 && index < std::ssize(winners) ? winners[index] : -1;
}

// With the kind that its button has now.
std::optional<Match> shownMatch(const GSBData& data, Match match, int button) {
    // The layout depends on the round of the data now held, so the same phase gives other buttons
    // when an earlier bracket is looked at.
    const auto layout = chartLayout(data.m_state1, data.currentRound);
    match.kind = layout ? layout->buttons[button] : NoMatch;
    if (match.kind == NoMatch) return {};
    if (!findPlayer(data, match.division, match.left) || !findPlayer(data, match.division, match.right)) return {};
    return match;
}

}  // namespace

// --- Phases

GSPanelID panelOfPhase(int phase) {
    // Sorted by phase, and the first entry that is not below the phase wins. A phase just after
    // Top32 therefore already belongs to GSPanel_8. Negative phases end at the first entry, those
    // past Champion fall through the loop; both give GSPanel_None.
    constexpr std::pair<int, GSPanelID> upTo[] = {{-1, GSPanel_None},
                                                  {GSBData::Signup, GSPanel_Signup},
                                                  {GSBData::Qualifying, GSPanel_Group},
                                                  {GSBData::Top32, GSPanel_32},
                                                  {GSBData::Round2, GSPanel_8},
                                                  {GSBData::Round3, GSPanel_4},
                                                  {GSBData::Round4, GSPanel_Semi},
                                                  {GSBData::AfterRound5, GSPanel_Finals},
                                                  {GSBData::Champion, GSPanel_Champion}};
    for (auto [last, panel] : upTo)
        if (phase <= last) return panel;
    return GSPanel_None;
}

GSPanelID lastOpenStage(int phase) {
    return phase == GSBData::Champion ? GSPanel_None : panelOfPhase(phase);
}

// While no stage is awaited, the server is given the phase itself, and refuses the bet.
int betStage(int phase) {
    // Phase 5 gives stage 5 / 2 = 2, while phase 6 awaits nothing and stays 6.
    return awaitsStage(phase) ? phase / 2 : phase;
}

bool hasBet(const GSBData& data) {
    const int phase = data.m_state1;
    // The order matters: only when the first two tests hold is the difference a valid index into
    // the flags. BeforeRound1 has the first flag.
    return awaitsStage(phase) && phase >= GSBData::BeforeRound1 && data.betFlags[betStage(phase) - firstKnockOutStage];
}

int gamesOfRound(int round) {
    return ScreenTables::at(std::array{3, 3, 3, 5, 5, 7}, round);
}

// --- Charts

std::optional<ChartLayout> chartLayout(int phase, int round) {
    if (phase < GSBData::BeforeRound1 || phase > GSBData::Champion || round < 0 || round >= rounds) return {};
    // The table has one row for each phase from BeforeRound1 to Champion. A new phase between them
    // needs a new row, or the later ones shift.
    return m_uicfg[phase - GSBData::BeforeRound1][round];
}

std::uint32_t Match::packed() const {
    // From the lowest bit: 8 bits each for left and right, 2 for the kind, 6 for the number, then
    // the division. Larger or negative values would spill into their neighbours. Players 2 and 3,
    // Running, number 1, in Sky make 2 + 768 + 131072 + 262144 + 16777216 = 17171202.
    return std::uint32_t(left | right << 8 | kind << 16 | number << 18 | division << 24);
}

Match Match::unpack(std::uint32_t packed) {
    // Mirrors the shifts and widths of packed(); the two must change together.
    return {int(packed & 255), int(packed >> 8 & 255), MatchKind(packed >> 16 & 3), int(packed >> 18 & 63),
            int(packed >> 24 & 3)};
}

const GSPlayer* findPlayer(const GSBData& data, int division, int index) {
    // Every division but Sky reads the second list, so an odd number from the server stays within
    // the pair.
    const auto& players = data.groupPlayers[listOf(division)];
    // A reply that was cut short leaves nameless places.
    return index >= 0 && index < std::ssize(players) && !players[index].name.empty() ? &players[index] : nullptr;
}

std::optional<Match> chartMatch(const GSBData& data, int first, int button) {
    const int division = data.shownGroup, round = data.currentRound;
    if (button < 2) {
        // The chart that begins with player 4 has 4 against 5 under button 0, as number 2, and 6
        // against 7 under button 1, as number 3.
        const int left = first + 2 * button;
        return shownMatch(data, {.left = left, .right = left + 1, .number = left / 2, .division = division}, button);
    }
    // In `groupReports` the matches of the winners, in rounds 2 and 4, follow those of the pairs. That round 1 has
    // buttons for them, too, under the pairs' numbers, came with the game.
    constexpr std::array firstNumberOfRound{0, 0, 16, 0, 4, finalNumber};
    const auto& winners = (round == 1 || round == 2 ? data.winners16 : data.winners4)[listOf(division)];
    // Each chart owns two neighbouring winners. In round 2 the chart with first = 8 is chart 2: it
    // takes entries 4 and 5 of winners16 and the number 16 + 2 = 18. In round 4 the chart with
    // first = 4 takes entries 2 and 3 of winners4 and the number 4 + 1 = 5.
    const int chart = first / 4;
    return shownMatch(data,
                      {.left = winnerAt(winners, 2 * chart),
                       .right = winnerAt(winners, 2 * chart + 1),
                       .number = ScreenTables::at(firstNumberOfRound, round) + chart,
                       .division = division},
                      button);
}

const GSPlayer* chartWinner(const GSBData& data, int first) {
    const int division = data.shownGroup, round = data.currentRound;
    const auto layout = chartLayout(data.m_state1, round);
    // Round 1 can have a finished layout too, but a winner is given only for the rounds in which
    // the winners of the pairs meet.
    if (!layout || layout->winnerUnknown || (round != 2 && round != 4)) return nullptr;
    const auto& winners = (round == 2 ? data.lineup8 : data.winners2)[listOf(division)];
    // One winner for each chart of four, so first = 4 reads entry 1.
    return findPlayer(data, division, winnerAt(winners, first / 4));
}

std::optional<Match> finalMatch(const GSBData& data, int division) {
    const auto& finalists = data.winners2[listOf(division)];
    // A final uses button 0, the only one that its layouts fill.
    return shownMatch(
        data,
        {.left = winnerAt(finalists, 0), .right = winnerAt(finalists, 1), .number = finalNumber, .division = division},
        0);
}

bool isBeaten(const GSPlayer& player) {
    return player.state == 1;
}

}  // namespace tournament
