#pragma once
#include "UI/common/kit/OpenItemInfo.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/records/ItemKinds.h"

// Of what a merchant or a player sells, only a whole book has a window of its own: that of what it teaches.
inline ItemInfoRule goodsInfoRule(int itemId) {
    return tables().getItemConfig()->getItemInfo(itemId).type == ItemType::WholeBook ? ItemInfoRule::EquipmentAndBooks
                                                                                     : ItemInfoRule::Ordinary;
}
