#include "logic/records/Hotel.h"
#include "messages/ParserSupport.h"

// The six fighters in the tavern.
class HotelListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        HotelData& tavern = model().getHotelData();
        tavern.fighters.clear();
        tavern.timeLeft = body->readUInt16();
        tavern.refreshCount = body->readUInt16();
        for (int i = 0; i < 6; ++i) {
            HotelList fighter;
            fighter.fighterId = body->readUInt16();
            fighter.value = body->readInt();  // means nothing
            tavern.fighters.push_back(fighter);
        }
        tavern.guaranteeLimit = body->readUInt16();
        tavern.refreshFlag = body->readByte() != 0;  // means nothing
        announce(EventType_HotelList, {{"timeLeft", tavern.timeLeft}, {"refreshCount", tavern.refreshCount}});
        // The day's schedule shows the time of the free refresh too, but from the daily data.
        model().requestDailyData();
    }
};
static const ParserEntry<HotelListMsg> entry(Route::Main, 211);
