#pragma once
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/OpenItemInfo.h"
#include "UI/common/widgets/SpriteButton.h"

struct ItemCellLook {
    std::string frame = "common/item_bk5.png";
    // In points; 0 is the frame's own.
    float size = 0;
    // Shown from 1 on.
    int count = 0;
    bool bound = false;
    DockType boundPlace = DockType_CornerTL;
    // Moves when the item has moving pictures on the device.
    bool animated = false;
    // Which information window a press opens.
    ItemInfoRule rule = ItemInfoRule::Equipment;
    // In place of the item's information window.
    Press press = {};
};

// An item in its frame. A press opens its information window.
//   putControl(this, ItemCell::create(id, {.count = 3, .rule = ItemInfoRule::Ordinary}), {20, 50});
class ItemCell : public SpriteButton {
public:
    // Item 0 is an empty frame.
    static ItemCell* create(int itemId, const ItemCellLook& look = {});

    void setItem(int itemId, int count = 0, bool bound = false);
    void setCount(int count);
    // "+3" in the upper right corner; nothing for level 0.
    void setEnhanceLevel(int level);
    int getItem() const { return itemId_; }

private:
    explicit ItemCell(const ItemCellLook& look);
    void showInfo();

    ItemCellLook look_;
    int itemId_ = 0;
    Node *icon_ = nullptr, *lock_ = nullptr, *count_ = nullptr, *level_ = nullptr;
};
