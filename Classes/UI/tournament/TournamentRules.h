#pragma once
#include <array>
#include <cstdint>
#include <optional>

#include "logic/records/Tournament.h"

// What the tournament shows in which phase. Phases, rounds and indices are the server's: any number may come.
namespace tournament {

enum Division { Sky = 1, Ground };

// -- Phases

GSPanelID panelOfPhase(int phase);
// The stages up to this one can be looked at. None can once there is a champion.
GSPanelID lastOpenStage(int phase);
// Bets go by the stage that is awaited.
int betStage(int phase);
// Of these stages, the first that has divisions and takes bets.
constexpr int firstKnockOutStage = 2;
// Whether the phase takes bets and the player has placed his.
bool hasBet(const GSBData& data);
// Best of so many; 0 for an unknown round.
int gamesOfRound(int round);

// -- Charts

enum MatchKind : std::uint8_t { NoMatch, OpenForBets, Running, Finished };

// A chart of four players: the buttons of the two pairs, and that of their winners.
struct ChartLayout {
    std::array<MatchKind, 3> buttons{};
    bool winnerUnknown = false;
};
// Nothing outside the knock-out phases and rounds.
std::optional<ChartLayout> chartLayout(int phase, int round);

// Players go by their index in the division's list.
struct Match {
    int left = 0, right = 0;
    MatchKind kind = NoMatch;
    int number = 0;  // its place in the division's `groupReports`
    int division = Sky;

    // In one number, as the window of a match takes it.
    std::uint32_t packed() const;
    static Match unpack(std::uint32_t packed);
};

// These answer null or nothing for what the server has not sent.
const GSPlayer* findPlayer(const GSBData& data, int division, int index);
// Of a button of the shown division's chart that begins with the player `first`.
std::optional<Match> chartMatch(const GSBData& data, int first, int button);
const GSPlayer* chartWinner(const GSBData& data, int first);
std::optional<Match> finalMatch(const GSBData& data, int division);

bool isBeaten(const GSPlayer& player);

// Into GSBData's pairs of lists.
constexpr int listOf(int division) {
    return division == Sky ? 0 : 1;
}

}  // namespace tournament
