#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// What another clan tells about itself.
class ClanSomeOneMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanSomeOneInfo& clan = model().getClanSomeOneInfo();
        clan.clanID = body->readUInt();
        clan.ZW = body->readString();  // the number of its chat group
        clan.purpose = body->readString();
        announce(EventType_ClanSomeOneArrived);
    }
};
static const ParserEntry<ClanSomeOneMsg> entry(Route::Main, 102);
