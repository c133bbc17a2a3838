#include "messages/FightStartMsg.h"

#include "base/Log.h"
#include "core/SendRequest.h"
#include "logic/GameLogic.h"
#include "logic/records/Battle.h"
#include "messages/ParserSupport.h"

static const ParserEntry<FightStartMsg> entry(Route::Main, 111);

void FightStartMsg::parse(IPacket* body, IPair*) {
    sendRequest(156);  // the battle has arrived
    Battle& battle = model().getBattle();
    battle.resetForMessage();
    battle.reportId = body->readUInt();
    const bool whole = GameLogic::sharedGameLogic()->parseBattleData(body);
    logLine("FightStartMsg::parse %d : %d", int(battle.reportId), battle.result);
    if (whole) GameLogic::sharedGameLogic()->processBattle(/*queueWhenOpen*/ true);
    // Also for half a battle: dialogs and the waiting indicator wait for it.
    announce(EventType_Battle);
}
