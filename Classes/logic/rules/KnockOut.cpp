#include "logic/rules/KnockOut.h"

#include <algorithm>
#include <numeric>

#include "logic/records/Tournament.h"

namespace {

using Players = std::vector<std::int32_t>;

struct Bracket {
    GSBData& data;
    int group;

    struct Round {
        GSBData::Phase phase;  // from which on the results of the round may be shown
        Players* winners;
    };

    // Rounds before the last are over, whatever the phase says.
    void play(Players players, int rounds, const std::vector<Round>& order) const {
        std::size_t match = 0;
        for (int round = 0; round < rounds; ++round) {
            if (round == rounds - 1 && data.m_state1 < order[round].phase) return;
            Players& winners = *order[round].winners;
            for (std::size_t i = 0; i + 1 < players.size(); i += 2)
                if (!playMatch(match++, players[i], players[i + 1], winners)) return;
            players = winners;
        }
    }

    // False when the server has not sent the players or the games of the match.
    bool playMatch(std::size_t match, std::size_t left, std::size_t right, Players& winners) const {
        auto& players = data.groupPlayers[group];
        const auto& matches = data.groupReports[group];
        if (match >= matches.size() || matches[match].reportIds.empty()) return false;
        if (std::max(left, right) >= players.size()) return false;
        const bool leftWins = GSBData::isLeftSidePlayerWinByTaoTaiReport(matches[match]);
        players[leftWins ? right : left].state = 1;  // eliminated
        winners.push_back(std::int32_t(leftWins ? left : right));
        return true;
    }
};

Players firstPlayers(int count) {
    Players players(count);
    std::iota(players.begin(), players.end(), 0);
    return players;
}

}  // namespace

void KnockOut::updatePlayerLiminateByRound(GSBData& data, int group) {
    const int g = group == 1 ? 0 : 1;
    for (auto* list : {&data.seedOrder, &data.winners16, &data.lineup8, &data.winners4, &data.winners2})
        (*list)[g].clear();
    if (data.currentRound == 0) data.seedOrder[g] = firstPlayers(32);
    const auto& matches = data.groupReports[g];
    if (std::all_of(matches.begin(), matches.end(), [](const auto& match) { return match.reportIds.empty(); })) return;
    for (GSPlayer& player : data.groupPlayers[g]) player.state = 2;  // still in

    // The first two rounds lead from 32 players to 8, the other three from those to the champion.
    Bracket bracket{data, g};
    std::vector<std::int32_t> champion;
    switch (data.currentRound) {
        case 1:
        case 2:
            bracket.play(firstPlayers(32), data.currentRound,
                         {{GSBData::BeforeRound2, &data.winners16[g]}, {GSBData::BeforeRound3, &data.lineup8[g]}});
            break;
        case 3:
        case 4:
        case 5:
            data.lineup8[g] = firstPlayers(8);
            bracket.play(data.lineup8[g], data.currentRound - 2,
                         {{GSBData::BeforeRound4, &data.winners4[g]},
                          {GSBData::BeforeRound5, &data.winners2[g]},
                          {GSBData::AfterRound5, &champion}});
            break;
    }
}
