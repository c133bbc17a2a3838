/*
 * Takes in shop pages that lie back to back in one message. The type of a page picks both the
 * reader of its entries and the map that keeps it. The event goes out once, after the last page,
 * so its listeners find all the sent pages renewed.
 */
#include "logic/records/Shop.h"
#include "logic/rules/ShopRules.h"
#include "messages/ParserSupport.h"

namespace {

// leftTime is not part of this entry; StoreDisLimitMsg fills it in later for goods with the same
// flag.
ShopItemDiscount readDiscount(IPacket& body) {
    ShopItemDiscount item;
    item.itemId = body.readUInt16();
    item.flag = body.readByte();
    item.left = body.readUInt();
    item.beginTime = body.readUInt();
    item.endTime = body.readUInt();
    item.discountPrice = body.readUInt16();
    item.price = body.readUInt16();
    return item;
}

ShopItemExchange readExchange(IPacket& body) {
    ShopItemExchange item;
    item.itemId = body.readUInt16();
    item.priceId = body.readUInt16();
    item.priceNum = body.readUInt16();
    return item;
}

ShopItemNormal readNormal(IPacket& body) {
    ShopItemNormal item;
    item.itemId = body.readUInt16();
    item.price = body.readUInt16();
    return item;
}

template <class Item>
std::list<Item> readPage(IPacket& body, int count, Item (*readItem)(IPacket&)) {
    std::list<Item> items;
    readList(body, unsigned(count), [&](IPacket& in) { items.push_back(readItem(in)); });
    return items;
}

}  // namespace

// Pages of the shops, each in place of its old one. A page type that does not exist ends them.
class StoreListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        constexpr int exchangeOfScripts = 100;  // no screen of the client shows it
        for (;;) {
            const std::uint8_t page = body->readByte();
            // Read before the type is judged, so the type that ends the pages has a count byte
            // behind it as well.
            const int count = body->readByte();
            // Discounts and exchanges are tested first, since a number from 2 to 17 would
            // otherwise count as a normal page.
            if (page == ShopRules::discounts)
                model().getShopDataDiscount()[page] = readPage(*body, count, readDiscount);
            else if (ShopRules::isExchange(page) || page == exchangeOfScripts)
                model().getShopDataExchange()[page] = readPage(*body, count, readExchange);
            else if (page >= 2 && page <= 17)
                model().getShopDataNormal()[page] = readPage(*body, count, readNormal);
            else
                break;
        }
        announce(EventType_StoreList);
    }
};
static const ParserEntry<StoreListMsg> entry(Route::Main, 220, 222);
