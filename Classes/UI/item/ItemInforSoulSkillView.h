#pragma once
#include "UI/item/ItemInfor.h"

// The window of a soul skill.
class ItemInforSoulSkillView : public ItemInfor {
public:
    using ItemInfor::ItemInfor;

    // "取 下" hands back {"itemId"}.
    static ItemInforSoulSkillView* create(Node* parent, int itemId, Callback takeOff);
    // Without buttons. Scripts pass a fighter, who makes no difference.
    static ItemInforSoulSkillView* createWithLua(Node* parent, int itemId, int fighterId);

private:
    void build(int itemId, bool withButtons);
};
