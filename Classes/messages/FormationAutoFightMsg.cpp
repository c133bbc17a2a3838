/*
 * Copies three bytes from the head of the body into the model's record, lets readAutoFight read on
 * into that same record, and then leaves the signal to flagWhileLoadingElseAnnounce, which gets
 * the isFormationing state.
 */
#include "logic/records/Idle.h"
#include "messages/AutoFight.h"
#include "messages/ParserSupport.h"

// How automatic fights for the flags of a formation go on.
class FormationAutoFightMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        FormationAutoFightInfo& fights = model().getFormationAutoFightInfo();
        fights.type = body->readByte();
        fights.fID = body->readByte();
        fights.flagID = body->readByte();
        readAutoFight(*body, fights);
        flagWhileLoadingElseAnnounce(model().getIsFormationing(), EventType_FormationAutoFightUpdate);
    }
};
static const ParserEntry<FormationAutoFightMsg> entry(Route::Main, 152);
