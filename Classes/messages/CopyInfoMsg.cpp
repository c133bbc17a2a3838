/*
 * Follows the dungeon the player is in. The first byte selects the kind: a full state, an answer
 * to entering, a reset, a completed pass or a new position. Position and counts are stored in one
 * shared record, and the rest is only passed on as events. A kind that is not listed changes
 * nothing and raises no event.
 */
#include "logic/records/Copy.h"
#include "logic/rules/CopyRules.h"
#include "messages/ParserSupport.h"

// The dungeon being played.
class CopyInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        CurrentCopyInfo& copy = model().getCurrentCopyInfo();
        switch (body->readByte()) {
            case 0:
                readPosition(*body, copy);
                // How many entries are used and allowed.
                readHalves(*body, copy.useTime, copy.useTime_pay, copy.useTime_free);
                readHalves(*body, copy.maxTime, copy.maxTime_pay, copy.maxTime_free);
                // Further counts, which only scripts read.
                readHalves(*body, copy.duseTime, copy.duseTime_blue, copy.duseTime_yellow);
                readHalves(*body, copy.dmaxTime, copy.dmaxTime_blue, copy.dmaxTime_yellow);
                copy.vipUseTime = body->readByte();
                copy.vipMaxTime = body->readByte();
                copy.needNormalPass = body->readByte();
                return announce(EventType_CopyArrival);
            case 1: {
                // Two declarations in one statement are still carried out from left to right, so
                // the id is read before the result. Reading both inside the call's event choice
                // and list would hide that order.
                const int copyId = body->readByte(), result = body->readByte();
                // The dungeon's id decides which of two events is raised, and both carry the same
                // values.
                return announce(CopyRules::isEnteredAtOnce(copyId) ? EventType_CopyInfoHome : EventType_CopyInfo,
                                {{"copyId", copyId}, {"result", result}});
            }
            case 2:
                // Other lengths answer other requests.
                if (body->getLength() == 3) announce(EventType_CopyReset);
                return;
            case 5:
                return announce(EventType_CopyALLPass);
            case 6:
                // Moves only the position. The counts stay as the last full state set them.
                readPosition(*body, copy);
                return announce(EventType_CopyUpdate);
        }
    }

private:
    // Shared by the full state and the update, which both send these three bytes in the same
    // order.
    static void readPosition(IPacket& body, CurrentCopyInfo& copy) {
        copy.copyId = body.readByte();
        copy.floorId = body.readByte();
        copy.npcId = body.readByte();
    }
};
static const ParserEntry<CopyInfoMsg> entry(Route::Main, 148);
