#include "messages/ParserSupport.h"

// Whether the gift of the discount shop was taken.
class LuaShopDiscountMsg_ex : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int type = body->readByte();
        if (type == 2) announce(EventType_LuaShopDiscount, {{"type", type}, {"isGetExGift", body->readByte()}});
    }
};
static const ParserEntry<LuaShopDiscountMsg_ex> entry(Route::Main, 56);
