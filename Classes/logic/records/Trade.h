#pragma once
#include <cstdint>
#include <string>

#include "logic/records/Item.h"

struct ItemStruct {
    std::uint32_t type = 0;  // 1 a piece of equipment, 12 an artefact, 0 anything else
    std::uint32_t itemId = 0;
    std::uint32_t binding = 0;
    std::uint32_t itemNums = 0;
    Equipment eq;  // filled when the item is equipment
};

// An offer on the market.
struct TradeSaleListStruct {
    std::uint32_t id = 0;
    std::string name;
    std::uint32_t price = 0;
    std::uint8_t priceType = 0;
    std::uint8_t hasNotify = 0;  // other than 0 where only the id was sent, of an offer that was told before
    std::uint32_t count = 0;
    ItemStruct is;
};

// An entry of the market reply, which scripts get as text. MarketPage.lua says what its numbers mean.
struct MarketSalesItemData {
    std::uint32_t value1 = 0;
    std::uint8_t flag1 = 0;
    std::uint8_t flag2 = 0;
    std::uint32_t value2 = 0;
    std::uint8_t buyState = 0;  // changed by a purchase
    std::uint8_t flag3 = 0;     // that page ignores it
};
