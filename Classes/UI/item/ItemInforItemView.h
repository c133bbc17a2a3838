#pragma once
#include "UI/item/ItemInfor.h"

struct ItemInfo;

// The window of an ordinary item: its description and its melt value.
class ItemInforItemView : public ItemInfor {
public:
    // The buttons call first, second and third with the {"function"} in brackets.
    enum Layout {
        View = 0,
        Usable = 1,        // "入鼎" (1), "卖出" (2), "使用" (3)
        Gem = 2,           // "使用" (3), "卖出" (2), "镶嵌" (3)
        Composable = 3,    // "入鼎" (1), "卖出" (2), "合成" (3)
        Decomposable = 4,  // "入鼎" (1), "卖出" (2), "分解" (4)
        RuneMelt = 5,      // "熔 炼" alone, without a "function"
    };
    using ItemInfor::ItemInfor;

    // For the bag and, without buttons, for openItemInfo.
    static ItemInforItemView* createWithPackItemPage(Node* parent, int itemId, int layout = View,
                                                     const ItemActions& actions = {});
    // For openItemInfo, above the chat.
    static ItemInforItemView* createWithPackItemPageInChat(Node* parent, int itemId, int layout = View,
                                                           const ItemActions& actions = {});
    static ItemInforItemView* createWithPackItemPageLua(Node* parent, int itemId, int layout, bool withFlaunt);

private:
    void build(int itemId, int layout);
    // Gives the button at which the tutorial points, if any.
    Node* addOperations(ItemPanel* panel, const ItemInfo& item, int itemId, int layout);
};
