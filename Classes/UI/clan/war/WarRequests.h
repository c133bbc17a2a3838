#pragma once
#include <cstdint>
#include <vector>

// What the screens of the clan war ask of the server.
namespace clanWar {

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
