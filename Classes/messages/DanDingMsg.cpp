/*
 * Stores the fire that a message brings and passes the rest on as the payload of one event.
 * Messages of type State and NewFire share the four fire fields, while Quality carries a single
 * byte that is not stored.
 */
#include "base/Log.h"
#include "core/Pair.h"
#include "logic/records/Pack.h"
#include "messages/ParserSupport.h"

// The cauldron and its fire.
class DanDingMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { State, NewFire, Quality };
        Pair payload;
        const int type = body->readByte();
        payload.set("type", type);
        if (type == Quality) payload.set("changeInfo", body->readByte());
        if (type == State || type == NewFire) {
            CTCurrentDanDingInfo& fire = model().getDanDingInfo();
            fire.fire_type = body->readByte();
            fire.fire_quality = body->readByte();
            fire.item_count = body->readByte();
            fire.item_id = body->readUInt();
            // Only State has the two values behind the fire; reading them for NewFire would run
            // past its fields.
            if (type == State) {
                payload.set("totalValue", body->readInt());
                payload.set("currentValue", body->readInt());
            }
            logLine("fire_id = %d,quality = %d,itemNum = %d,itemID = %d,totalValue = %d,currentValue = %d",
                    fire.fire_type, fire.fire_quality, fire.item_count, int(fire.item_id), payload.getInt("totalValue"),
                    payload.getInt("currentValue"));
        }
        // Sent for an unknown type too, with nothing but the type in the payload.
        announce(EventType_DanDingOP, payload);
    }
};
static const ParserEntry<DanDingMsg> entry(Route::Main, 206);
