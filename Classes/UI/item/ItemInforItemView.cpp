/*
 * Builds the window of an item from its config record. Each factory picks a place below or above
 * the chat and passes its arguments through make to build, which fills the panel from the title
 * down to the description. The layout decides which buttons appear, which of the ItemActions they
 * call and with what value. addOperations hands the third button back to build, which passes it on
 * to guide for the tutorial.
 */
#include "UI/item/ItemInforItemView.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/item/ItemPanel.h"
#include "UI/item/ItemTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"
#include "logic/records/ItemKinds.h"

static const Fill opener(openers::itemInforItemView, [](Node* parent, int itemId, bool inChat) -> Node* {
    return inChat ? ItemInforItemView::createWithPackItemPageInChat(parent, itemId)
                  : ItemInforItemView::createWithPackItemPage(parent, itemId);
});

ItemInforItemView* ItemInforItemView::createWithPackItemPage(Node* parent, int itemId, int layout,
                                                             const ItemActions& actions) {
    return make(parent, BelowChat, actions, &ItemInforItemView::build, itemId, layout);
}

ItemInforItemView* ItemInforItemView::createWithPackItemPageInChat(Node* parent, int itemId, int layout,
                                                                   const ItemActions& actions) {
    return make(parent, AboveChat, actions, &ItemInforItemView::build, itemId, layout);
}

ItemInforItemView* ItemInforItemView::createWithPackItemPageLua(Node* parent, int itemId, int layout, bool withFlaunt) {
    return createWithPackItemPage(parent, itemId, layout, {.showsFlaunt = withFlaunt});
}

void ItemInforItemView::build(int itemId, int layout) {
    ItemPanel* panel = addPanel();
    if (itemId <= 0) return;
    const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
    panel->addTitle(item);
    Node* frame = panel->addMovingIcon(itemId);
    // isJewlItem serves as a level here, not as a yes or no: 3 puts common/level/3.png on the
    // icon's frame, 0 adds nothing.
    if (const int gemLevel = GameLogic::sharedGameLogic()->isJewlItem(itemId); gemLevel > 0)
        putPicture(frame, format("common/level/%d.png", gemLevel), {80, 75});
    panel->addHeadLine(ItemPanel::Kind, "道具");
    panel->addHeadLine(ItemPanel::Level, ItemTexts::level(item.level), ink::light);
    panel->addHeadLine(ItemPanel::Price, ItemTexts::price(item.price));

    Node* guided = addOperations(panel, item, itemId, layout);
    guide({703, 3103, 3403, 3803}, guided, handBack(&ItemActions::thirdButton, "function", Use));
    panel->addList({{item.tips, ink::light}, {format("熔炼值:%d", item.trumpExp)}}, {.height = 194, .bottom = 0});
}

Node* ItemInforItemView::addOperations(ItemPanel* panel, const ItemInfo& item, int itemId, int layout) {
    if (layout == RuneMelt) panel->addRow({{"熔 炼", handBack(&ItemActions::firstButton)}});
    if (layout < Usable || layout > Decomposable) return nullptr;

    // Indexed by layout minus Usable, so the order must follow the enum: Composable is 3, index 2,
    // "合成".
    static constexpr const char* thirdTexts[] = {"使用", "镶嵌", "合成", "分解"};
    std::vector<ItemOperation> row = bagRow(thirdTexts[layout - Usable]);
    // References into row, so what is changed below reaches the buttons; row must not grow while
    // they are in use. The gem's new first button still reads the old enabled before it is
    // overwritten, and so stays disabled if bagRow disabled it.
    ItemOperation &first = row[0], &sell = row[1], &third = row[2];
    // Whatever stands in the cauldron's place waits for the cauldron to be opened.
    if (layout == Gem)
        first = {"使用", handBack(&ItemActions::firstButton, "function", Use), first.enabled && item.useable == 1};
    else if (item.type == ItemType::ArtefactMaterial)
        first.enabled = false;
    sell.enabled = item.price >= 1;
    third.press = handBack(&ItemActions::thirdButton, "function", layout == Decomposable ? Decompose : Use);
    // Only the usable layout asks for useable; the other three always enable their third button.
    third.enabled = layout != Usable || item.useable == 1;
    return addRowWithFlaunt(panel, row, flauntItem(itemId))[2];
}
