/*
 * Passes the place and the result of a purchase on to listeners as an event and stores nothing.
 */
#include "messages/ParserSupport.h"

class BookShopBuyMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int place = body->readByte();
        const int result = body->readByte();
        announce(EventType_BookShopBuy, {{"pos", place}, {"result", result}});
    }
};
static const ParserEntry<BookShopBuyMsg> entry(Route::Main, 237);
