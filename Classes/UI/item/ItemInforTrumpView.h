#pragma once
#include "UI/item/PieceInfor.h"

// The window of a trump or an artefact.
class ItemInforTrumpView : public PieceInfor {
public:
    // Behind each button stands which of the ItemActions it calls, and with which value.
    enum Layout {
        View = 0,
        OnSkillPage = 1,  // "更换法宝": first, "强化法宝": second, both with {"itemId": the running number}
        Wear = 2,         // "装备": main
        TakeOff = 3,      // "卸载": main
        InBag = 5,        // "入鼎": first {"function": 1}, "卖出": second {"function": 2}, "装备": third
        TakeDown = 6,     // "拆下": first {"function": 1}
    };
    using PieceInfor::PieceInfor;

    // A piece of the player, by its running number, with the fighter's rune for its skill.
    static ItemInforTrumpView* create(Node* parent, int number, int layout, const ItemActions& actions = {},
                                      int fighterId = 0);
    // A kind of item, as it is when new. Title mode 2 says that it binds when bought.
    static ItemInforTrumpView* createWithEqId(Node* parent, int itemId, int titleMode = 0);
    // Anybody's piece; the second stands above the chat.
    static ItemInforTrumpView* createWithEquipment(Node* parent, const Equipment& piece);
    static ItemInforTrumpView* createWithFlauntEquipment(Node* parent, const Equipment& piece);
    static ItemInforTrumpView* createWithLua(Node* parent, int number);

private:
    void buildOwn(int number, int layout, int fighterId);
    void buildRecord(const Equipment& piece);
    void buildPreview(int itemId, int titleMode);
    // Gives the button at which the tutorial points, if any.
    Node* addOperations(ItemPanel* panel, const Equipment& piece, const ItemInfo& item, int layout);
    void guideWearing(Node* button);
};
