#pragma once

// A purchase from the shop itself is Bag::buyItem.
namespace shop {

// The gifts that can be bought for a while. When one has run out, they are asked for anew.
void requestGifts();
void requestNewGifts();
// Whether the gift of the discount shop was taken.
void requestDiscountGift();

// The book merchant.
void requestBooks();
// The server decides whether it costs anything.
void requestNewBooks();
// By its place on the shelf, 0 to 5.
void requestBuyBook(int place);

}  // namespace shop
