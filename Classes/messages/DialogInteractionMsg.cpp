/*
 * Overwrites the one kept dialog step with the fields of the message and then announces it, so
 * listeners read the step from the model.
 */
#include "logic/records/Panels.h"
#include "messages/ParserSupport.h"

// The next step of a talk with an NPC.
class DialogInteractionMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        NpcDialog_Interact& step = model().getNpcDialog_Interact();
        // The reads follow the order of the message; swapping two would garble the fields behind
        // them.
        step.npcId = body->readUInt();
        step.npcMsg = body->readString();
        step.interactType = body->readByte();
        step.interactToken = body->readByte();
        step.interactMsg = body->readString();
        step.interactId = body->readUInt();
        step.interactStep = body->readByte();
        announce(EventType_InteractNpc);
    }
};
static const ParserEntry<DialogInteractionMsg> entry(Route::Main, 81);
