#pragma once
#include "UI/item/ItemInfor.h"
#include "logic/rules/SkillRules.h"

struct CittaNewInfor;
struct ItemInfo;

// What the windows of skills and of mind arts share: both show the book that teaches them.
class BookInfor : public ItemInfor {
public:
    // Behind each button stands which of the ItemActions it calls, and with which value.
    enum Layout {
        View = 0,
        OnSkillPage = 1,  // "更换心法": first {"cittaType": its CittaKind}, "升级心法": second {"cittaId"}
        InBag = 2,        // "入鼎": first {"function": 1}, "卖出": second {"function": 2}, "学习": third
    };
    using ItemInfor::ItemInfor;

protected:
    using CittaKind = SkillRules::CittaKind;

    static ItemInfo bookOf(int cittaId);
    // Without a mind art there is no cost.
    static void addHeadBlock(ItemPanel* panel, const ItemInfo& book, CittaKind kind, const CittaNewInfor* citta);
    // Gives "升级心法", if the layout has it.
    Node* addOperations(ItemPanel* panel, int layout, CittaKind kind, int cittaId, int fighterId);
};
