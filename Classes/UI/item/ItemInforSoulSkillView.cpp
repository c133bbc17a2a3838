/*
 * Shows title, icon and description of a soul skill; both factories run the same build, and only
 * create asks it for the buttons.
 */
#include "UI/item/ItemInforSoulSkillView.h"

#include "UI/item/ItemPanel.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/GameLogic.h"

// takeOff becomes the first action, which "取 下" calls with the item's id.
ItemInforSoulSkillView* ItemInforSoulSkillView::create(Node* parent, int itemId, Callback takeOff) {
    return make(parent, BelowChat, {.firstButton = takeOff}, &ItemInforSoulSkillView::build, itemId,
                /*withButtons*/ true);
}

ItemInforSoulSkillView* ItemInforSoulSkillView::createWithLua(Node* parent, int itemId, int) {
    return make(parent, BelowChat, {}, &ItemInforSoulSkillView::build, itemId, /*withButtons*/ false);
}

void ItemInforSoulSkillView::build(int itemId, bool withButtons) {
    hideFromHasUIObject();  // came with the game
    ItemPanel* panel = addPanel();
    // An id of 0 or less leaves an empty panel; the lookups below need a real one.
    if (itemId <= 0) return;
    const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
    panel->addTitle(item);
    panel->addIcon(GameLogic::sharedGameLogic()->getItemFile(itemId));
    panel->addHeadLine(ItemPanel::Kind, "元神技能");
    if (withButtons)
        panel->addRow({{"取 下", handBack(&ItemActions::firstButton, "itemId", itemId)},
                       {"取 消", handBack(&ItemActions::close)}});
    panel->addList({{item.tips, ink::light}}, {.height = 194, .bottom = 0});
}
