/*
 * Turns the model's shop lists into text for scripts and keeps three values for them in file-level
 * variables, which last as long as the program. The converters read with operator[], which adds an
 * empty list where a type has none. isShopDataExit then finds that list, so its answer depends on
 * whether a converter ran before it.
 */
#include "UI/shop/LuaShopDlgDataSender.h"

#include "base/Log.h"
#include "core/CoreSlots.h"
#include "logic/DataManager.h"
#include "logic/records/Shop.h"
#include "logic/rules/ShopRules.h"

using ShopRules::discounts;

// Static construction fills the slot, so that its users reach setSendFlag without including this
// class.
static const Fill sendFlag(slots::setShopSendFlag, &LuaShopDlgDataSender::setSendFlag);

namespace {

int bIsRefreshScrollViewContentOffset = 1;
float fScrollViewContentOffsetY = 0;
int canSend = 1;

std::string withoutLastSemicolon(std::string text) {
    // pop_back needs a character to remove; an empty list stays an empty text.
    if (!text.empty()) text.pop_back();
    return text;
}

template <class Lists>
int hasGoods(const Lists& lists, std::uint8_t type, int whenMissing) {
    const auto list = lists.find(type);
    // whenMissing counts only for a type without a list: exchanges pass 1, normal goods 0. A list
    // that is there but empty gives 0 for both.
    return list == lists.end() ? whenMissing : !list->second.empty();
}

}  // namespace

std::string LuaShopDlgDataSender::convertShopItemNormalToLongString(int tab) {
    std::string text;
    // Tabs count from 1 and store types from 0, so tab 3 reads type 2. Item 7 at 50 and item 9 at
    // 80 become "7,50;9,80".
    for (const ShopItemNormal& item : model().getShopDataNormal()[std::uint8_t(tab - 1u)])
        text += format("%d,%d;", item.itemId, item.price);
    return withoutLastSemicolon(text);
}

std::string LuaShopDlgDataSender::convertShopItemExchangeToLongString(int tab) {
    std::string text;
    for (const ShopItemExchange& item : model().getShopDataExchange()[std::uint8_t(tab - 1u)])
        text += format("%d,%d,%d;", item.itemId, item.priceId, item.priceNum);
    return withoutLastSemicolon(text);
}

// Scripts rely on every difference between the kinds of lists: here the last semicolon stays.
std::string LuaShopDlgDataSender::convertShopItemDiscountToLongString() {
    std::string text;
    for (const ShopItemDiscount& item : model().getShopDataDiscount()[discounts])
        text += format("%d,%d,%d,%d,%d,%d;", item.itemId, item.price, item.flag, int(item.left), int(item.leftTime),
                       item.discountPrice);
    return text;
}

int LuaShopDlgDataSender::isShopDataExit(int type) {
    if (type == discounts) return !model().getShopDataDiscount().contains(discounts);
    if (ShopRules::isExchange(type)) return hasGoods(model().getShopDataExchange(), type, 1);
    return hasGoods(model().getShopDataNormal(), type, 0);
}

std::string LuaShopDlgDataSender::getPayChannelsJsonString() {
    return model().getItemConfigJsonStr();  // as the login calls the pay channels
}

int LuaShopDlgDataSender::getOffsetFlag() {
    return bIsRefreshScrollViewContentOffset;
}

void LuaShopDlgDataSender::setOffsetFlag(int restores) {
    bIsRefreshScrollViewContentOffset = restores;
}

float LuaShopDlgDataSender::getOffsetY() {
    return fScrollViewContentOffsetY;
}

void LuaShopDlgDataSender::setOffsetY(float offset) {
    fScrollViewContentOffsetY = offset;
}

int LuaShopDlgDataSender::getSendFlag() {
    return canSend;
}

void LuaShopDlgDataSender::setSendFlag(int maySend) {
    canSend = maySend;
}
