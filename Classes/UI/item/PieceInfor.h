#pragma once
#include "UI/item/ItemInfor.h"

struct Equipment;
struct ItemInfo;

// What the windows of equipment, trumps and artefacts share.
class PieceInfor : public ItemInfor {
public:
    using ItemInfor::ItemInfor;

protected:
    // Title and head block. The mode is an ItemTexts::TitleMode.
    static void addHead(ItemPanel* panel, const Equipment& piece, const ItemInfo& item, int titleMode);
    // "装备" or "卸载", which call ItemActions::main. Gives the button.
    Node* addMainRow(ItemPanel* panel, const std::string& text, int runningNumber);
    // "拆下", out of a slot of the upgrade screens.
    void addTakeDownRow(ItemPanel* panel, int runningNumber);
};
