/*
 * Stores the state of the idle fights and restarts their countdown. A time of 0 is reported as a
 * stop, any other as an update.
 */
#include "logic/records/CountdownId.h"
#include "logic/records/Idle.h"
#include "messages/ParserSupport.h"

// Idle fights on the map.
class TaskHookMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        HookInfo& fights = model().getHookInfo();
        fights.npcId = body->readUInt();
        fights.type = body->readByte();
        fights.count = body->readUInt16();
        fights.time = body->readUInt();
        fights.max = body->readByte();
        // Set before the report, so that listeners find the countdown renewed.
        setCountdown(Countdown_Hook, fights.time);
        flagWhileLoadingElseAnnounce(model().getIsHooking(), fights.time ? EventType_HookUpdate : EventType_HookStop);
    }
};
static const ParserEntry<TaskHookMsg> entry(Route::Main, 157);
