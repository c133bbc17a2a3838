#include "core/Pair.h"
#include "logic/records/Trade.h"
#include "messages/ParserSupport.h"

// The eight offers of the market, or a purchase of one of them.
class MarketMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        auto& offers = model().getMarketSalesItemsData();
        Pair payload;
        const int type = body->readByte();
        payload.set("resultType", type);
        if (type == 1) {
            offers.assign(8, {});
            for (MarketSalesItemData& offer : offers) readOffer(*body, offer);
            payload.set("refreshCount", body->readUInt16());
        }
        if (type == 2) {
            if (offers.empty()) return;
            const std::size_t slot = body->readByte();
            const std::uint8_t state = body->readByte();
            if (slot >= 1 && slot <= offers.size()) offers[slot - 1].buyState = state;
            payload.set("buySlot", int(slot) - 1);
        }
        announce(EventType_Market, payload);
    }

private:
    static void readOffer(IPacket& body, MarketSalesItemData& offer) {
        body.readByte();
        offer.value1 = body.readUInt();  // the item
        offer.flag1 = body.readByte();   // how many of it
        offer.flag2 = body.readByte();   // the currency
        offer.value2 = body.readUInt();  // the price
        offer.buyState = body.readByte();
        offer.flag3 = body.readByte();  // for scripts; the market's page does not use it
    }
};
static const ParserEntry<MarketMsg> entry(Route::Main, 244);
