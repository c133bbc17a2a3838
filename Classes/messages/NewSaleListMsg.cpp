/*
 * Reads one page of offers into the current page and keeps full offers by id as well. An offer
 * told before comes as an id and a mark, so its details have to be looked up in the kept offers.
 * The length of a full one depends on the item.
 */
#include "logic/records/Trade.h"
#include "logic/rules/TradeRules.h"
#include "messages/EquipmentWire.h"
#include "messages/ParserSupport.h"

// One page of what players sell.
class NewSaleListMsg : public IMsgParser {
public:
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
            // Any other mark stands for an offer that the client has been told before; nothing more follows.
            if (offer.hasNotify == 0) {
                readOffer(in, offer);
                // A copy, since the page takes the offer itself below.
                offers[offer.id] = offer;
            }
            page.push_back(std::move(offer));
        });
        // The number is what readList returned, not what the message announced.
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
        // With a count of 0, or for an item that is no piece, no equipment data follows.
        if (offer.is.itemNums && TradeRules::isPiece(offer.is)) readPiece(body, offer.is);
    }

    static void readPiece(IPacket& body, ItemStruct& item) {
        enum { Gear = 1, Artefact = 12 };
        item.type = Gear;
        EquipmentWire::readHead(body, item.eq);
        // The head must be read first, as its eqId decides which blocks follow.
        const TradeRules::Blocks blocks = TradeRules::blocksOf(item.eq.eqId);
        if (blocks.trump) EquipmentWire::readTrump(body, item.eq.trump);
        if (blocks.soul) EquipmentWire::readSoul(body, item.eq.soul);
        if (blocks.artefact) {
            // Overrides the type set above, so a piece with this block ends as 12 and one without
            // it stays 1.
            item.type = Artefact;
            EquipmentWire::readGodWeapon(body, item.eq.god_weapon);
        }
    }
};
static const ParserEntry<NewSaleListMsg> entry(Route::Extend, 133);
