#pragma once
#include <string>

#include "UI/common/kit/ScreenKit.h"

struct TradeSaleListStruct;

// What both pages of the market show of a listing.
namespace trade {

// "太乙真金x5"
std::string nameAndCount(const TradeSaleListStruct& listing);
// The number begins at the place, and gold's sign follows it.
void putPrice(Node* parent, const TradeSaleListStruct& listing, Point place, const TextLook& look);

}  // namespace trade
