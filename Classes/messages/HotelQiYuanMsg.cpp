#include "core/Pair.h"
#include "logic/records/Hotel.h"
#include "messages/ParserSupport.h"

// Wishes in the tavern: the points the player has, or what one wish brought.
class HotelQiYuanMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        Pair payload;
        const int operation = body->readByte();
        payload.set("opcode", operation);
        if (operation == 0) model().getHotelData().wishPoints = body->readUInt();
        if (operation == 1) {
            payload.set("ret", body->readByte());
            payload.set("id", body->readInt());
        }
        announce(EventType_HotelQiYuan, payload);
    }
};
static const ParserEntry<HotelQiYuanMsg> entry(Route::Main, 45);
