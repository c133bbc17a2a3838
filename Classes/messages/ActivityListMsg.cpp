#include "logic/records/Daily.h"
#include "messages/ParserSupport.h"

// The activity points of the day.
class ActivityListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int sections = body->readByte();
        if (sections & 1) skipRewards(*body);
        if (sections & 2) readActivity(*body, model().getActiveData());
        announce(EventType_ActivityList);
    }

private:
    // Seven of three bytes each, a byte, and a list of further ones. Nobody is shown them.
    static void skipRewards(IPacket& body) {
        body.read(7 * 3 + 1);
        body.read(body.readByte() * 5);
    }

    static void readActivity(IPacket& body, ActiveData& active) {
        active.currActive = body.readByte();
        active.totalActive = body.readByte();
        active.currScores = body.readUInt();  // from here to taskNum kept for scripts
        active.sign = body.readByte();
        active.goodsId = body.readUInt16();
        active.goodsN = body.readByte();
        active.goodsS = body.readUInt16();
        active.activeList.clear();
        active.taskNum = std::uint8_t(readList(body, body.readByte(), [&](IPacket& in) {
            ActiveProject& project = active.activeList[int(active.activeList.size())];
            project.activeId = in.readByte();
            project.makeActiveNum = in.readByte();
            project.totalActive = in.readByte();
        }));
        const int taken = body.readUInt16();
        active.isAwardList.clear();
        // Each stage is a bit, from 4 on.
        for (int stage = 1; stage <= 7; ++stage) active.isAwardList[stage] = taken >> (stage + 1) & 1;
    }
};
static const ParserEntry<ActivityListMsg> entry(Route::Main, 74);
