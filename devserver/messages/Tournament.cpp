#include "devserver/replies/Tournament.h"

#include <algorithm>
#include <map>

#include "base/Log.h"
#include "devserver/Clock.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/replies/Battles.h"
#include "logic/ServerName.h"
#include "time/WallClock.h"

// The cross-server tournament. Its switches:
//   gsb.phase=0..16     by GSBData::Phase
//   gsb.signup=SECONDS  until phase 1, from the player's first look on, instead of midnight
//   gsb.ground=0        no ground list
//   gsb.poor=1          no bet can be paid
//   gsb.push=1          one more report, two seconds after the list
namespace devserver {
namespace {

constexpr int edition = 12, qualifyingStage = 2, top32Stage = 3, top8Stage = 4, finalStage = 7;

struct Entrant {
    void startDay() { adored = false; }

    // The player's first look, and how long he can sign up from then on.
    std::int64_t since = wallClock::seconds();
    int signupTime = int(secondsUntilMidnight());
    bool signedUp = false, synced = false, adored = false;
    std::map<int, GSBet> bets;  // by their stage, see placeBet()
};

int signupSeconds(Request& request) {
    const Entrant& entrant = request.player.of<Entrant>();
    return int(secondsUntil(entrant.since + request.world.setting("gsb.signup", entrant.signupTime)));
}

int phaseOf(Request& request) {
    const int phase = request.world.setting("gsb.phase");
    return phase == GSBData::Signup && signupSeconds(request) == 0 ? GSBData::BeforeQualifying : phase;
}

// Who begins in a later phase has signed up in time.
bool takesPart(Request& request) {
    return request.player.of<Entrant>().signedUp || request.world.setting("gsb.phase") != GSBData::Signup;
}

// Two of three come from other servers.
std::string rivalName(int number) {
    constexpr const char* families[] = {"云", "叶", "萧", "楚", "洛", "秦", "苏", "白"};
    constexpr const char* names[] = {"无涯", "惊鸿", "听雪", "问天", "长歌", "青岚", "归尘", "若水"};
    return ServerName::wire(format("%s%s.S%d", families[number % 8], names[(number + number / 8) % 8], 1 + number % 3));
}

// -- Signing up

void tellState(Request& request) {
    request.answer(replies::tournamentState(edition, phaseOf(request), takesPart(request),
                                            request.world.setting("gsb.ground", 1)));
}

void tellSignup(Request& request) {
    const int seconds = phaseOf(request) == GSBData::Signup ? signupSeconds(request) : 0;
    const int entrants = 127 + takesPart(request);
    request.answer(replies::signupState(takesPart(request), seconds, entrants));
}

void signUp(Request& request) {
    constexpr int leastLevel = 70, tooLow = 1, already = 2;
    if (request.player.character().level < leastLevel) return request.answer(replies::signedUp(tooLow));
    request.answer(replies::signedUp(std::exchange(request.player.of<Entrant>().signedUp, true) ? already : 0));
}

// Renews the tournament's copy of the player's soul, at which no fight here looks.
void syncSoul(Request& request) {
    constexpr int coolingDown = 2;
    request.answer(replies::soulSynced(std::exchange(request.player.of<Entrant>().synced, true) ? coolingDown : 0));
}

// -- The qualifying round and the top 32

GSReportData report(int stage, int number) {
    return {.lost = number % 3 == 2,
            .reportId = std::uint32_t(100 * stage + number),
            .rivalName = rivalName(stage * 9 + number)};
}

BattleRecord ownBattle(const Player& player, std::uint32_t reportId) {
    const GSReportData told = report(int(reportId / 100 % 10), int(reportId % 100));
    const Foe self{.name = player.user.name, .portrait = player.fighters.front().id};
    const Foe rival{.name = ServerName::shown(told.rivalName, player.server),
                    .portrait = std::uint16_t(1 + reportId % 6)};
    return knownFight(self, rival, !told.lost);
}

void tellAutomaticRound(Request& request, int stage) {
    constexpr int ownReports = 0, played = 6;
    const bool isQualifying = stage == qualifyingStage;
    if (request.body.readByte() != ownReports)
        return request.answer(replies::playersLeft(stage, isQualifying ? 96 : 48));
    std::vector<GSReportData> reports;
    if (phaseOf(request) >= (isQualifying ? GSBData::Qualifying : GSBData::Top32))
        for (int number = 0; number < played; ++number) reports.push_back(report(stage, number));
    request.answer(replies::ownReports(stage, reports));
    if (request.world.setting("gsb.push")) request.answerLater(2, replies::reportPushed(report(stage, played)));
}

// -- The knock-out rounds, 1 to 5

bool leftWins(int round, int match) {
    return (round + match) % 3 != 0;
}

// Tells a report of these rounds from the player's own, and holds whose game it was.
constexpr std::uint32_t firstGame = 3'000'000'000, ofDivision = 100'000, ofRound = 1000, ofMatch = 10;

// The winner takes the first game and every other one. A set bit is a game that the left player has lost.
GSTaoTaiData games(int division, int round, int match, int phase) {
    const int betPhase = GSBData::BeforeRound1 + 2 * (round - 1), all = round <= 2 ? 3 : round <= 4 ? 5 : 7;
    const int played = phase <= betPhase ? 0 : phase == betPhase + 1 ? 2 : all;
    GSTaoTaiData result{.mask = std::uint8_t((leftWins(round, match) ? 0xAA : 0x55) & ((1 << played) - 1))};
    for (int game = 0; game < played; ++game)
        result.reportIds.push_back(firstGame + ofDivision * unsigned(division) + ofRound * unsigned(round) +
                                   ofMatch * unsigned(match) + unsigned(game));
    return result;
}

// Where among the 32 the winner of that match began.
int seedOfWinner(int round, int match) {
    return round == 0 ? match : seedOfWinner(round - 1, 2 * match + !leftWins(round, match));
}

GSPlayer contender(int division, int seed) {
    const int number = 32 * (division - 1) + seed;
    return {.head = std::uint8_t(1 + number * 5 % 6),
            .level = std::uint8_t(99 - number % 20),
            .power = std::uint32_t(980'000 - 7310 * number),
            .supports = std::uint16_t(10 + seed),
            .name = rivalName(number)};
}

// Of a number that no game has, one that was played all the same.
BattleRecord gameOf(const Player& player, std::uint32_t reportId) {
    const std::uint32_t number = reportId - firstGame;
    const int division = std::clamp(int(number / ofDivision), 1, 2);
    const int round = std::clamp(int(number % ofDivision / ofRound), 1, 5);
    const int match = int(number % ofRound / ofMatch) % (32 >> round), game = int(number % ofMatch);
    const auto side = [&](int pairing) {
        const GSPlayer one = contender(division, seedOfWinner(round - 1, pairing));
        return Foe{.name = ServerName::shown(one.name, player.server), .portrait = one.head};
    };
    return knownFight(side(2 * match), side(2 * match + 1), leftWins(round, match) == (game % 2 == 0));
}

void tellBracket(Request& request, int stage) {
    const int division = request.body.readByte() == 2 ? 2 : 1, phase = phaseOf(request);
    // The first of these stages leads from 32 players to 8 in two rounds, the others have a round each.
    const bool of32 = stage == top8Stage;
    replies::Bracket bracket{.stage = stage, .division = division};
    bracket.round = !of32 ? stage - 2 : phase <= GSBData::BeforeRound1 ? 0 : phase <= GSBData::BeforeRound2 ? 1 : 2;
    for (int place = 0; place < (of32 ? 32 : 8); ++place)
        bracket.players.push_back(contender(division, of32 ? place : seedOfWinner(2, place)));
    for (int round = of32 ? 1 : 3; round <= bracket.round; ++round)
        for (int match = 0; match < 32 >> round; ++match)
            bracket.matches.push_back(games(division, round, match, phase));
    for (const auto& [betStage, bet] : request.player.of<Entrant>().bets) {
        if (bet.group != division) continue;
        bracket.bets.push_back(bet);
        // In the first two rounds a bet is on one of the 32, later on one of the 8.
        if ((bet.kind <= 2) == of32 && bet.position < bracket.players.size()) ++bracket.players[bet.position].supports;
    }
    request.answer(replies::bracket(bracket));
}

void tellStage(Request& request) {
    const int stage = request.body.readByte();
    if (stage == qualifyingStage || stage == top32Stage) tellAutomaticRound(request, stage);
    if (stage >= top8Stage && stage <= finalStage) tellBracket(request, stage);
}

void placeBet(Request& request) {
    constexpr int already = 2, poor = 3;
    // Bets have stages of their own: the first knock-out round is 2. The kind of a bet is its round.
    const int stage = request.body.readByte(), round = stage - 1;
    request.body.readByte();  // always 0
    const int position = request.body.readUInt16(), division = request.body.readByte();
    auto& bets = request.player.of<Entrant>().bets;
    const int result = bets.contains(stage) ? already : request.world.setting("gsb.poor") ? poor : 0;
    if (result == 0) bets[stage] = {std::uint8_t(round), std::uint8_t(position), std::uint8_t(division)};
    request.answer(replies::betPlaced(result, stage, position, division));
}

void playReport(Request& request) {
    request.body.readByte();  // always 3
    const std::uint32_t id = request.body.readUInt();
    request.answer(replies::battle(id, id < firstGame ? ownBattle(request.player, id) : gameOf(request.player, id)));
}

// -- Champions

GSPlayer champion() {
    return contender(1, seedOfWinner(5, 0));
}

// The last of them is also the one whom players adore.
void tellPastChampions(Request& request) {
    std::vector<GSChampionData> champions{{edition - 1, champion().name}};
    for (int past = edition - 2; past >= 1; --past) champions.push_back({std::uint16_t(past), rivalName(past * 5)});
    request.answer(replies::pastChampions(champions));
}

void tellChampion(Request& request) {
    const GSPlayer winner = champion();
    request.answer(replies::champion({winner.name, winner.level, winner.power, winner.head}));
}

void adore(Request& request) {
    constexpr int plain = 1, withGold = 2, already = 3;
    const int flag = request.body.readByte() ? withGold : plain;
    request.answer(replies::adored(std::exchange(request.player.of<Entrant>().adored, true) ? already : flag));
}

const on handlers[] = {
    {234, 0, tellState}, {234, 1, tellSignup}, {232, 1, signUp}, {232, 2, placeBet},          {232, 4, syncSoul},
    {232, 17, adore},    {93, tellStage},      {95, playReport}, {235, 1, tellPastChampions}, {235, 3, tellChampion},
};

}  // namespace
}  // namespace devserver
