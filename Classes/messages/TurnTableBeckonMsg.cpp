#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// The answer about a further seat, taken for gold. The seats themselves come with the whole array.
class TurnTableBeckonMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanTurnTable& table = model().getClanTurnTable();
        table.beckonResult = body->readByte();
        table.beckonPos = body->readByte();
    }
};
static const ParserEntry<TurnTableBeckonMsg> entry(Route::TurnTable, 3);
