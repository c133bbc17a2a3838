#pragma once

// The book merchant. A purchase from the shop itself is Bag::buyItem.
namespace shop {

void requestBooks();
// The server decides whether it costs anything.
void requestNewBooks();
// By its place on the shelf, 0 to 5.
void requestBuyBook(int place);

}  // namespace shop
