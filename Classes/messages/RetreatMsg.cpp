/*
 * Handles two shapes of one message, told apart by the leading type byte. A list rebuilds the
 * retreat records and the time left on each fighter; an answer only adds its fields to the event.
 * Other types are announced with nothing but their type.
 */
#include "base/Log.h"
#include "core/Pair.h"
#include "logic/records/Fighter.h"
#include "logic/records/Practice.h"
#include "messages/ParserSupport.h"

// Who is in retreat and for how long, or what became of a request about one fighter.
class RetreatMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { List = 0, Answer = 2 };
        const int type = body->readByte();
        Pair event;
        event.set("type", type);
        if (type == List) readRetreats(*body);
        // The fighter's id must be read before the subtype, as they stand in that order in the
        // body.
        if (type == Answer) {
            event.set("heroID", body->readInt());
            event.set("subType", body->readByte());
        }
        announce(EventType_RetreatOP, event);
    }

private:
    static void readRetreats(IPacket& body) {
        // The list names only those in retreat, so all times are zeroed first; otherwise a fighter
        // who has left it would keep his old time.
        for (auto& [id, fighter] : model().getFighters()) fighter.retreatLeftTime = 0;
        model().getCTRetreatHeroInfoData().clear();
        model().UpdateRetreatInfoTime();
        readList(body, body.readByte(), [&](IPacket& in) {
            CTRetreatHeroInfoStruct retreat;
            retreat.heroId = in.readUInt();
            retreat.priceType = in.readByte();
            retreat.time = in.readUInt();
            logLine("oInfo.heroId = %u,oInfo.priceType = %d,oInfo.time = %u", retreat.heroId, retreat.priceType,
                    retreat.time);
            model().getCTRetreatHeroInfoData().push_back(retreat);
            // A fighter the model does not know still gets a record in the list above.
            if (Fighter* fighter = model().findFighter(int(retreat.heroId))) fighter->retreatLeftTime = retreat.time;
        });
    }
};
static const ParserEntry<RetreatMsg> entry(Route::Main, 55);
