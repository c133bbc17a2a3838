#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// The answer about the player's first seat. The seats themselves come with the whole array.
class TurnTableOccupyMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanTurnTable& table = model().getClanTurnTable();
        table.occupyResult = body->readByte();
        table.occupyPos = body->readByte();
    }
};
static const ParserEntry<TurnTableOccupyMsg> entry(Route::TurnTable, 2);
