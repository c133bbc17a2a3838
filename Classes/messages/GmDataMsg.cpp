#include "logic/GameLogic.h"
#include "logic/records/Panels.h"
#include "messages/ParserSupport.h"

// A notice to everybody, for the marquee.
class GmDataMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        if (body->readUInt16() != 1) return;  // the only kind that is shown
        GmData& notice = model().getGmData();
        notice.action = body->readUInt16();
        notice.notify_msg = body->readString();
        GameLogic::sharedGameLogic()->processGmData();
    }
};
static const ParserEntry<GmDataMsg> entry(Route::Extend, 1);
