#include "logic/records/Tournament.h"
#include "messages/ParserSupport.h"
#include "messages/Tournament.h"

// A match of the automatic rounds has been fought.
class GlobalServerBattleMarchMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        switch (body->readByte()) {
            case 1:
            case 2:  // the same to the client
                GSBData::getInstance()->automatchReports.push_back(readMatchReport(*body));
                payload.set("type", "gsb_push_automatch");
                break;
            case 3:  // the tournament has moved on, and its scene asks where to
                payload.set("type", "gsb_push_automatch2");
                break;
        }
        announce(EventType_GlobalServerBattle, payload);
    }
};
static const ParserEntry<GlobalServerBattleMarchMsg> entry(Route::Main, 94);
