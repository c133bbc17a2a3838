#pragma once
#include "UI/item/BookInfor.h"

// The window of a mind art that raises attributes. One that brings a skill has the window of that skill.
class ItemInforCittaView : public BookInfor {
public:
    using BookInfor::BookInfor;

    // For the skill page, with its buttons.
    static ItemInforCittaView* create(Node* parent, int cittaId, int fighterId, const ItemActions& actions);
    // For the bag, with its buttons; the second for scripts.
    static ItemInforCittaView* createWithPackItemPage(Node* parent, int cittaId, const ItemActions& actions = {});
    static ItemInforCittaView* createWithPackItemPageLua(Node* parent, int cittaId);
    // With the buttons of the layout, by default none; the second stands above the chat.
    static ItemInforCittaView* createWithLayoutType(Node* parent, int cittaId, int layout = View,
                                                    const ItemActions& actions = {});
    static ItemInforCittaView* createWithLayoutTypeInChat(Node* parent, int cittaId, int layout = View,
                                                          const ItemActions& actions = {});

private:
    void build(int cittaId, int layout, int fighterId);
};
