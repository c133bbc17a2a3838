/*
 * Puts together what the windows of single pieces share: the head block and two kinds of button
 * row. The piece supplies what belongs to it alone, such as its binding, and the item what its
 * whole kind has in common.
 */
#include "UI/item/PieceInfor.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/item/ItemPanel.h"
#include "UI/item/ItemTexts.h"
#include "config/ItemConfig.h"
#include "draw/Sprite.h"
#include "logic/GameLogic.h"
#include "logic/records/Item.h"
#include "logic/records/ItemKinds.h"

void PieceInfor::addHead(ItemPanel* panel, const Equipment& piece, const ItemInfo& item, int titleMode) {
    // An artefact's own level counts from 0, so 0 is shown as 1; other pieces show the config's
    // level.
    const int level = item.type == ItemType::Artefact ? piece.god_weapon.currentLevel + 1 : item.level;
    panel->addTitle(item);
    panel->addMovingIcon(piece.eqId);
    if (piece.binding == 1) panel->addToHead(Sprite::create("common/lock.png"), 15, 20);
    panel->addHeadLine(ItemPanel::Kind, ItemTexts::binding(piece, item, titleMode));
    panel->addHeadLine(ItemPanel::Level, ItemTexts::level(level), ink::light);
    panel->addHeadLine(ItemPanel::Career, ItemTexts::career(item.career));
    panel->addHeadLine(ItemPanel::Price, ItemTexts::price(item.price));

    // Everything below is for ShowsWorn only; the mode is tested first, so other windows do not
    // ask GameLogic.
    if (titleMode != ItemTexts::ShowsWorn || !GameLogic::sharedGameLogic()->isItemEquiped(int(piece.itemId))) return;
    Label* worn = ui().createSimpleLabel_Lang("[装备中]", 17);
    worn->setColour(ink::green);
    panel->addToHead(worn, 170, 50);
}

Node* PieceInfor::addMainRow(ItemPanel* panel, const std::string& text, int runningNumber) {
    // front relies on the main button coming first in what addRowWithFlaunt returns.
    return addRowWithFlaunt(panel, {{text, handBack(&ItemActions::main)}}, flauntItem(runningNumber)).front();
}

void PieceInfor::addTakeDownRow(ItemPanel* panel, int runningNumber) {
    // The 1 came with the game: the slot is emptied whatever the value.
    addRowWithFlaunt(panel, {{"拆下", handBack(&ItemActions::firstButton, "function", 1)}}, flauntItem(runningNumber));
}
