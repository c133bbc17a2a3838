#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// When the player last took the award of the gathering array.
class TurnTableSelfMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override { model().getClanTurnTable().last_award_time = body->readUInt(); }
};
static const ParserEntry<TurnTableSelfMsg> entry(Route::TurnTable, 7);
