/*
 * Turns a listing into the name, count and price that the market's pages show, with the item's
 * name looked up by the id that TradeRules gives.
 */
#include "UI/trade/ListingLook.h"

#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/records/Trade.h"
#include "logic/rules/TradeRules.h"

std::string trade::nameAndCount(const TradeSaleListStruct& listing) {
    const ItemInfo item = tables().getItemConfig()->getItemInfo(TradeRules::itemOf(listing.is));
    return item.name + "x" + std::to_string(listing.is.itemNums);
}

void trade::putPrice(Node* parent, const TradeSaleListStruct& listing, Point place, const TextLook& look) {
    const Label* number = putText(parent, std::to_string(listing.price), place, look);
    // The sign is placed from the right edge of the finished number, so it follows prices of any
    // length.
    putPicture(parent, "icon/gold.png", place)->setPositionX(number->getBoundingBox().right() + ui().getSize(8));
}
