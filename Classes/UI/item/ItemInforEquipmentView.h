#pragma once
#include "UI/item/PieceInfor.h"

struct EquipSuitInfor;

// The window of a weapon, a piece of armour or an accessory.
class ItemInforEquipmentView : public PieceInfor {
public:
    // Behind each button stands which of the ItemActions it calls, and with which value.
    enum Layout {
        View = 0,      // may have the round button that flaunts
        TakeOff = 1,   // "卸载": main
        Wear = 2,      // "装备": main
        Compare = 3,   // the worn piece, and beside it the second one with "装备": main
        InBag = 4,     // "入鼎": first {"function": 1}, "卖出": second {"function": 2}, "装备": third
        TakeDown = 5,  // "拆下": first {"function": 1}
    };
    using PieceInfor::PieceInfor;

    // A piece of the player, by its running number. Title mode 1 marks it if it is worn, 2 says it binds when bought.
    static ItemInforEquipmentView* create(Node* parent, int number, int layout, const ItemActions& actions = {},
                                          int fighterId = 0, int secondNumber = 0, int titleMode = 0);
    // A kind of item, as it is when new.
    static ItemInforEquipmentView* createWithEqId(Node* parent, int itemId, int titleMode = 0);
    static ItemInforEquipmentView* createWithEqIdInChat(Node* parent, int itemId);
    // Anybody's piece; the second stands above the chat.
    static ItemInforEquipmentView* createWithEquipment(Node* parent, const Equipment& piece);
    static ItemInforEquipmentView* createWithFlauntEquipment(Node* parent, const Equipment& piece);
    // With layout 100 the id is an item id, else a running number.
    static ItemInforEquipmentView* createWithLua(Node* parent, int id, int layout);

    // How many pieces of the set the fighter wears.
    static int getSuitNum(const EquipSuitInfor& set, int fighterId);

private:
    void buildOwn(int number, int layout, int fighterId, int titleMode);
    void buildComparison(int wornNumber, int number, int fighterId, int titleMode);
    void buildPreview(int itemId, int titleMode);
    void buildRecord(const Equipment& piece);
    // Gives the button at which the tutorial points, if any.
    Node* addOperations(ItemPanel* panel, int number, int layout);
    // False, and nothing drawn, for a piece that does not exist.
    static bool describe(ItemPanel* panel, const Equipment& piece, int fighterId, int titleMode, float topMargin = 10);
};
