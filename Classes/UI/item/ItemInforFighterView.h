#pragma once
#include "UI/item/DetailLine.h"
#include "UI/item/ItemInfor.h"

// The window of a fighter and his attributes. It stands above the chat.
class ItemInforFighterView : public ItemInfor {
public:
    enum Mode {
        Own = 1,
        Flaunted = 2,  // the one whom somebody showed in chat last
    };
    using ItemInfor::ItemInfor;

    // With a callback, one of the player's own has the round button that hands back {"fighterId"}.
    static ItemInforFighterView* create(Node* parent, int fighterId, int mode, Callback flaunt = {});

private:
    void build(int fighterId, int mode);
    static void describe(ItemPanel* panel, int fighterId, int level, float potential, const DetailLines& lines);
};
