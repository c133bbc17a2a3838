#pragma once
#include <cstdint>
#include <vector>

// What the screens of the clan war ask of the server.
namespace clanWar {

// As EventType_ClanWarOutSideArrived and EventType_ClanWarInSideArrived tell their news apart, by its "type".
enum OuterNews { WarState = 0, SignedUp = 1, Withdrawn = 2, NewPhase = 5, NewNumbers = 6, NewRank = 7 };
enum InnerNews {
    RoundState = 0,
    Strengthenings = 1,
    LineUp = 2,
    LineUpChanged = 3,
    Strengthened = 4,
    LiveState = 5,
    FighterStates = 6,
    Presence = 9,
    FieldDecided = 11,
    Duels = 12,
};

void requestState();
void requestSignUp();
void requestWithdraw();

void requestRoundState();
void requestLineUp();
// Onto a slot that is taken, the two members change places.
void requestMove(std::uint64_t memberId, int field, int slot);
void requestStrengthenings();
void requestStrengthen(int id);

void requestLiveState();
// Each comes as EventType_BatchedBattleData.
void requestReports(const std::vector<std::uint32_t>& reportIds);

}  // namespace clanWar
