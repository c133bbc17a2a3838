#pragma once
#include "UI/common/kit/OpenItemInfo.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"

// Of what a merchant or a player sells, only a whole book has a window of its own: that of what it teaches.
inline ItemInfoRule goodsInfoRule(int itemId) {
    constexpr int wholeBook = 40;
    return tables().getItemConfig()->getItemInfo(itemId).type == wholeBook ? ItemInfoRule::EquipmentAndBooks
                                                                           : ItemInfoRule::Ordinary;
}
