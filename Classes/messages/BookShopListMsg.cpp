#include "logic/records/Shop.h"
#include "messages/ParserSupport.h"

// What the book shop offers on its six places.
class BookShopListMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        BookData& books = model().getBookData();
        books.freeRefreshTime = body->readUInt16();
        books.shelf.clear();
        for (int place = 0; place < 6; ++place) {
            BookSlot slot;
            slot.itemId = body->readUInt16();
            slot.value = body->readInt();  // the price
            books.shelf.push_back(slot);
        }
        announce(EventType_BookList);
        // The day's schedule shows the time of the free refresh too, but from the daily data.
        model().requestDailyData();
    }
};
static const ParserEntry<BookShopListMsg> entry(Route::Main, 236);
