#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

class TurnTableBeckonMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanTurnTable& table = model().getClanTurnTable();
        table.beckonResult = body->readByte();
        table.beckonPos = body->readByte();
    }
};
static const ParserEntry<TurnTableBeckonMsg> entry(Route::TurnTable, 3);
