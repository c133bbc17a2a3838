#include "logic/records/Scene.h"
#include "messages/ParserSupport.h"

// Where the player stands in the city.
class CityInsideMoveMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        model().getCity().locID = body->readUInt16();
        announce(EventType_CityInsideMove);
    }
};
static const ParserEntry<CityInsideMoveMsg> entry(Route::Main, 160);
