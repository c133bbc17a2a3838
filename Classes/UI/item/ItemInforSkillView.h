#pragma once
#include "UI/item/BookInfor.h"

// The window of a skill at one layer, with the next layer and its rune.
class ItemInforSkillView : public BookInfor {
public:
    // What the id is.
    enum Kind {
        BookId = 0,
        SkillId = 1,
        RuneSkillId = 100,  // a skill id too; the window has no buttons
    };
    using BookInfor::BookInfor;

    // For the skill page and the tavern, with the buttons of the former; without actions they only close the window. A
    // rune tier that is not 0 is shown instead of the fighter's. Extra layers show the skill that much higher.
    static ItemInforSkillView* create(Node* parent, int id, int kind, int fighterId, const ItemActions& actions = {},
                                      int runeTier = 0, int extraLayers = 0);
    // For the bag, with its buttons; the second for scripts.
    static ItemInforSkillView* createWithPackItemPage(Node* parent, int skillId, const ItemActions& actions = {});
    static ItemInforSkillView* createWithPackItemPageLua(Node* parent, int skillId);
    // With the buttons of the layout, by default none. Both do the same: unlike a mind art's, the first stands above
    // the chat, too.
    static ItemInforSkillView* createWithLayoutType(Node* parent, int skillId, int layout = View,
                                                    const ItemActions& actions = {});
    static ItemInforSkillView* createWithLayoutTypeInChat(Node* parent, int skillId, int layout = View,
                                                          const ItemActions& actions = {});

private:
    struct Subject {
        int id = 0, kind = SkillId, fighterId = 0, runeTier = 0, extraLayers = 0;
    };
    void build(const Subject& subject, int layout);
};
