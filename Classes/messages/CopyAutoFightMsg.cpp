#include "logic/records/Idle.h"
#include "messages/AutoFight.h"
#include "messages/ParserSupport.h"

// How automatic fights in a dungeon go on.
class CopyAutoFightMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        CopyAutoFightInfo& fights = model().getCopyAutoFightInfo();
        fights.type = body->readByte();
        fights.copyID = body->readByte();
        fights.floorID = body->readByte();
        fights.npcID = body->readByte();
        readAutoFight(*body, fights);
        // The home map reads the flag when it opens.
        flagWhileLoadingElseAnnounce(model().getIsCopyHooking(), EventType_CopyAutoFightUpdate);
    }
};
static const ParserEntry<CopyAutoFightMsg> entry(Route::Main, 150);
