/*
 * Builds the messages of the shop, gifts, books and market. The push() overloads fix the wire
 * layout of each kind of entry, and page() puts any shop list into the same frame. Fields pushed
 * directly keep the width of their record type, while push8, push16 and push32 force one. The
 * samples register the messages that are not compared elsewhere.
 */
#include "devserver/replies/Shops.h"

#include "logic/records/Shop.h"
#include "logic/records/Trade.h"

namespace replies {

namespace {

void push(Buffer& body, const ShopItemDiscount& item) {
    body.push(item.itemId);
    body.push(item.flag);
    body.push(item.left);
    body.push(item.beginTime);
    body.push(item.endTime);
    body.push(item.discountPrice);
    body.push(item.price);
}

void push(Buffer& body, const ShopItemExchange& item) {
    body.push(item.itemId);
    body.push(item.priceId);
    body.push(item.priceNum);
}

void push(Buffer& body, const ShopItemNormal& item) {
    body.push(item.itemId);
    body.push(item.price);
}

void push(Buffer& body, const TimeLimitGiftListInfo& gift) {
    body.push(gift.giftId);
    body.push(gift.kind);
    body.push(gift.flag);
    body.push(gift.leftTime);
}

// The item's type picks the push() overload, so the three kinds of page differ only in their
// entries. The overloads stand above this template so that it finds them. The count is one byte,
// which limits a page to 255 items.
template <class Item>
Reply page(int page, const std::vector<Item>& items) {
    Buffer body;
    push8(body, page);
    push8(body, std::int64_t(items.size()));
    for (const Item& item : items) push(body, item);
    // No further page.
    push8(body, 0);
    push8(body, 0);
    return plain(220, body);
}

}  // namespace

Reply discounts(const std::vector<ShopItemDiscount>& items) {
    return page(1, items);
}
Reply exchanges(int number, const std::vector<ShopItemExchange>& items) {
    return page(number, items);
}
Reply goods(int number, const std::vector<ShopItemNormal>& items) {
    return page(number, items);
}

Reply bought(int result, int page, int itemId, int count, int paid) {
    Buffer body;
    // Widths differ within this body: result and page take one byte, item and count two, the price
    // paid four.
    push8(body, result);
    push8(body, page);
    push16(body, itemId);
    push16(body, count);
    push32(body, paid);
    return plain(221, body);
}

// No count is sent; the array type fixes the number of entries at three.
Reply discountLimits(const DiscountLimit (&limits)[3]) {
    Buffer body;
    for (const DiscountLimit& limit : limits) {
        push8(body, limit.group);
        body.push(limit.time);
        body.push(limit.left);
    }
    return plain(10, body);
}

Reply gifts(int kind, const std::vector<TimeLimitGiftListInfo>& gifts) {
    Buffer body;
    push8(body, kind);
    // The number of gifts takes 32 bits here, unlike the one-byte count of a shop page.
    push32(body, std::int64_t(gifts.size()));
    for (const TimeLimitGiftListInfo& gift : gifts) push(body, gift);
    return plain(38, body);
}

Reply newGift(const TimeLimitGiftListInfo& gift) {
    Buffer body;
    // Kind 2 announces a single gift, so no count comes between the kind and the gift.
    push8(body, 2);
    push(body, gift);
    return plain(38, body);
}

Reply books(const BookData& books) {
    Buffer body;
    body.push(books.freeRefreshTime);
    // A copy, because resize() would change the caller's const data. A shelf of four books gains
    // two default slots, and one of seven loses its last.
    auto shelf = books.shelf;
    shelf.resize(6);  // empty slots are sent, too
    for (const BookSlot& book : shelf) {
        body.push(book.itemId);
        body.push(book.value);  // the price
    }
    return plain(236, body);
}

Reply bookBought(int place, int result) {
    Buffer body;
    push8(body, place);
    push8(body, result);
    return plain(237, body);
}

Reply marketOffers(const std::vector<MarketSalesItemData>& offers, int refreshCount) {
    Buffer body;
    // The first byte separates the two forms of message 244: 1 for the whole list, 2 for one sale.
    // No count of offers is written, so the caller must pass the fixed number.
    push8(body, 1);
    for (const MarketSalesItemData& offer : offers) {
        push8(body, 0);
        body.push(offer.value1);  // the item
        body.push(offer.flag1);   // how many of it
        body.push(offer.flag2);   // the currency
        body.push(offer.value2);  // the price
        body.push(offer.buyState);
        body.push(offer.flag3);  // the market's page does not use it
    }
    push16(body, refreshCount);
    return plain(244, body);
}

Reply marketSold(int place, int state) {
    Buffer body;
    push8(body, 2);
    // Places count from 0 here and from 1 on the wire: marketSold(2, 1) gives the bytes 2, 3, 1.
    push8(body, place + 1);
    push8(body, state);
    return plain(244, body);
}

static const Sample samples[]{
    Sample([] { return marketOffers(std::vector<MarketSalesItemData>(8), 3); }),
    Sample([] { return marketSold(2, 1); }),
    Sample([] { return bought(0, 5, 502, 1, 50); }),
    Sample([] {
        return discountLimits({{1, 60, 3}, {2, 60, 3}, {3, 60, 3}});
    }),
    Sample([] {
        return newGift({1, 3, 0, 600});
    }),
    Sample([] { return bookBought(2, 0); }),
};

}  // namespace replies
