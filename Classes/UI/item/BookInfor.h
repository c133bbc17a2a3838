#pragma once
#include "UI/item/ItemInfor.h"

struct CittaNewInfor;
struct ItemInfo;

// What the windows of skills and of mind arts share: both show the book that teaches them.
class BookInfor : public ItemInfor {
public:
    enum Layout {
        View = 0,
        OnSkillPage = 1,  // "更换心法": first {"cittaType": 0 for a skill, else 1}, "升级心法": second {"cittaId"}
        InBag = 2,        // "入鼎": first {"function": 1}, "卖出": second {"function": 2}, "学习": third
    };
    using ItemInfor::ItemInfor;

protected:
    enum CittaType { TeachesSkill = 0, RaisesAttributes = 1 };

    static ItemInfo bookOf(int cittaId);
    // Without a mind art there is no cost.
    static void addHeadBlock(ItemPanel* panel, const ItemInfo& book, CittaType type, const CittaNewInfor* citta);
    // Gives "升级心法", if the layout has it.
    Node* addOperations(ItemPanel* panel, int layout, CittaType type, int cittaId, int fighterId);
};
