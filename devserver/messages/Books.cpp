/*
 * Keeps a shelf of books for the player, shows it on message 236 and sells from it on message 237.
 * The shelf starts with fineGoods, and a refresh swaps it whole for the other list, free once
 * freeAt has passed and for refreshPrice before that. A paid refresh leaves freeAt as it is. A
 * sale empties its slot until the next refresh.
 */
#include "devserver/Goods.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/Shops.h"
#include "logic/records/Shop.h"
#include "time/WallClock.h"

// The book merchant.
namespace devserver {
namespace {

// Refreshing takes turns between them. The tutorial buys from the first, at 0, 2 or 4 by the player's career.
const std::vector<BookSlot> fineGoods{{1200, 100}, {1410, 60}, {1204, 100}, {21202, 1200}, {1207, 100}, {504, 40}};
const std::vector<BookSlot> plainGoods{{1205, 60}, {7001, 120}, {504, 40}, {1205, 60}, {7301, 120}, {5001, 80}};
constexpr int refreshPrice = 100, refreshTime = 3600;

struct Shelf {
    std::vector<BookSlot> books = fineGoods;
    bool isFine = true;
    double freeAt = 0;

    // Cut to whole seconds, so with 0.8 seconds left the refresh is already free.
    int secondsToWait() const { return int(std::max(0.0, freeAt - wallClock::now())); }
};

void refresh(Request& request, Shelf& shelf) {
    if (shelf.secondsToWait() == 0)
        shelf.freeAt = wallClock::now() + refreshTime;
    else if (!pay(request, Money::Tael, refreshPrice))
        return;
    shelf.isFine = !shelf.isFine;
    shelf.books = shelf.isFine ? fineGoods : plainGoods;
}

const on show(236, [](Request& request) {
    Shelf& shelf = request.player.of<Shelf>();
    if (request.body.readByte() == 1) refresh(request, shelf);
    request.answer(replies::books({std::uint16_t(shelf.secondsToWait()), {shelf.books.begin(), shelf.books.end()}}));
});

bool sell(Request& request, BookSlot& book) {
    // The payment comes last because it takes something: an emptied slot, whose itemId is 0, or a
    // full pack ends the sale before any silver is gone.
    if (!book.itemId || !hasRoom(request.player, book.itemId, 1) || !pay(request, Money::Tael, book.value))
        return false;
    give(request, book.itemId, 1);
    book = {};
    countDeed(request.player, ActivityRules::BuyBook);
    return true;
}

const on buy(237, [](Request& request) {
    auto& books = request.player.of<Shelf>().books;
    const int place = request.body.readByte();
    request.answer(replies::bookBought(place, place < std::ssize(books) && sell(request, books[place]) ? 0 : 1));
});

const inDay freeRefresh([](DailyData& day, Player& player, const World&) {
    day.bookstoretime = std::uint16_t(player.of<Shelf>().secondsToWait());
});

}  // namespace
}  // namespace devserver
