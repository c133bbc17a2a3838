#include "UI/clan/war/WarRequests.h"

#include <set>

#include "core/SendRequest.h"
#include "logic/GameLogic.h"
#include "logic/records/Battle.h"
#include "logic/records/Clan.h"

// The server reads only the first byte of a sub-id, and gets them in several widths.

void clanWar::requestState() {
    sendRequest(89, u8(WarState));
}

void clanWar::requestSignUp() {
    sendRequest(89, u8(SignedUp), u8(7));  // the server wants the 7
}

void clanWar::requestWithdraw() {
    sendRequest(89, u32(Withdrawn));
}

void clanWar::requestRoundState() {
    sendRequest(90, u32(RoundState));
}

void clanWar::requestLineUp() {
    sendRequest(90, u8(LineUp));
}

void clanWar::requestMove(std::uint64_t memberId, int field, int slot) {
    sendRequest(90, u8(LineUpChanged), u64(memberId), u8(field), u8(slot));
}

void clanWar::requestStrengthenings() {
    sendRequest(90, u32(Strengthenings));
}

void clanWar::requestStrengthen(int id) {
    sendRequest(90, u8(Strengthened), u8(id));
}

void clanWar::requestLiveState() {
    sendRequest(90, u8(LiveState));
}

// A report has one place in the batch. A second answer would find none, and open the full battle screen.
void clanWar::requestReports(const std::vector<std::uint32_t>& reportIds) {
    GameLogic& logic = *GameLogic::sharedGameLogic();
    std::set<std::uint32_t> awaited;
    for (const auto& [id, battle] : logic.getBatchedBattleData())
        if (!battle.reportId) awaited.insert(id);
    for (std::uint32_t id : reportIds)
        if (awaited.insert(id).second) logic.reqBatchedBattleData({id});
}
