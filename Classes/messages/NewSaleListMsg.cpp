#include <algorithm>

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"
#include "logic/records/Daily.h"
#include "messages/EquipmentWire.h"
#include "messages/ParserSupport.h"

// One page of what players sell.
struct NewSaleListMsg : IMsgParser {
    void parse(IPacket* body, IPair*) override {
        auto& page = model().getCurrentTradeSaleList();
        auto& offers = model().getTradeSaleLists();
        page.clear();
        const int start = body->readUInt16();
        const unsigned announced = body->readUInt16();
        const int total = body->readUInt16();
        const unsigned count = readList(*body, announced, [&](IPacket& in) {
            TradeSaleListStruct offer;
            offer.id = in.readUInt();
            offer.hasNotify = in.readByte();
            // Any other mark stands for an offer that is gone, of which nothing more follows.
            if (offer.hasNotify == 0) {
                readOffer(in, offer);
                offers[offer.id] = offer;
            }
            page.push_back(std::move(offer));
        });
        announce(EventType_SaleList, {{"start", start}, {"num", int(count)}, {"totalNum", total}});
    }

private:
    static void readOffer(IPacket& body, TradeSaleListStruct& offer) {
        offer.name = readName(body);
        offer.price = body.readUInt();
        offer.priceType = body.readByte();
        offer.is.itemId = body.readUInt();
        offer.is.binding = body.readByte();
        offer.is.itemNums = body.readUInt16();
        if (offer.is.itemNums && offer.is.itemId >= Bag::firstPiece) readPiece(body, offer.is);
    }

    // Unlike everywhere else, the number of the piece decides about its soul and its divine weapon.
    static void readPiece(IPacket& body, ItemStruct& item) {
        item.type = 1;
        item.eq.eqId = body.readUInt16();
        item.eq.enhanceLevel = body.readByte();
        EquipmentWire::readGemsAndProperties(body, item.eq);
        const int type = tables().getItemConfig()->getItemInfo(item.eq.eqId).type;
        if (type == 11 || type == 16 || type == 17) EquipmentWire::readTrump(body, item.eq.trump);
        if (hasSoul(item.eq.eqId)) EquipmentWire::readSoul(body, item.eq.soul);
        if (item.eq.eqId >= 3500 && item.eq.eqId <= 3521) {
            item.type = 12;
            EquipmentWire::readGodWeapon(body, item.eq.god_weapon);
        }
    }

    static bool hasSoul(int eqId) {
        static constexpr std::pair<int, int> ranges[] = {{1750, 1799}, {2544, 3499}, {4101, 4432}, {4997, 4999}};
        return std::any_of(std::begin(ranges), std::end(ranges),
                           [&](const auto& range) { return eqId >= range.first && eqId <= range.second; });
    }
};
static const ParserEntry<NewSaleListMsg> entry(Route::Extend, 133);
