#include "logic/records/Player.h"
#include "messages/ParserSupport.h"

// The step of the tutorial that the server has noted.
class GuideResponseStepMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int result = body->readByte();
        if (result == 0) model().getUser().guide1 = body->readUInt16();
    }
};
static const ParserEntry<GuideResponseStepMsg> entry(Route::Main, 227);
