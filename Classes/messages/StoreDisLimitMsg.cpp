/*
 * Renews the remaining time and number of the discounted goods already held, and then announces
 * it; goods are neither added nor removed here.
 */
#include "logic/records/Shop.h"
#include "logic/rules/ShopRules.h"
#include "messages/ParserSupport.h"

// How long and how often the three groups of discounted goods can still be bought.
class StoreDisLimitMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        std::list<ShopItemDiscount>& goods = model().getShopDataDiscount()[ShopRules::discounts];
        readList(*body, 3, [&](IPacket& in) {
            const int group = in.readByte();
            const std::uint32_t time = in.readUInt();
            const std::uint32_t left = in.readUInt();
            // Several goods can share a group, so the loop goes on after a match. A group without
            // goods is read and has no effect.
            for (ShopItemDiscount& item : goods) {
                if (item.flag != group) continue;
                item.leftTime = time;
                item.left = left;
            }
        });
        announce(EventType_StoreDislimit);
    }
};
static const ParserEntry<StoreDisLimitMsg> entry(Route::Main, 10);
