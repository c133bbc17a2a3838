/*
 * Common ground for the pages of the upgrade dialog: they look their piece up once, draw it, open
 * its information window and report choices to the delegate. Each report starts from selection(),
 * to which the chosen fighter or item is added. The page for two pieces keeps them in its slots
 * instead, so its selection follows what the slots hold at that moment.
 */
#include "UI/upgrade/UpgradePage.h"

#include "UI/common/kit/TwoSlots.h"
#include "UI/item/ItemInforEquipmentView.h"
#include "UI/item/ItemInforTrumpView.h"
#include "UI/upgrade/UpgradeDlg.h"
#include "logic/GameLogic.h"
#include "logic/records/ItemKinds.h"

// item_ is read through piece_, so piece_ has to stay declared before it in the class. Members are
// set in the order of their declaration.
UpgradePage::UpgradePage(Dialog* dialog, UpgradeDelegate* delegate, int itemId)
    : Page(dialog),
      delegate_(delegate),
      pieceId_(upgrade::pieceNamed(itemId)),
      piece_(GameLogic::sharedGameLogic()->getEquipmentByItemId(itemId)),
      item_(upgrade::itemInfo(piece_.eqId)) {
    setContentSize(ui().getSize(240, 290));
    ui().setLayerPosition(this, 75, 45);
}

ItemCell* UpgradePage::putPiece(Node* parent, Point place, const std::string& frame) {
    const Press open{this, &UpgradePage::onBtnChooseItemClick};
    ItemCell* cell = upgrade::pieceCell(piece_, {.frame = frame, .animated = true, .press = open});
    // Without item data there is no window to open, so the empty frame takes no press.
    cell->setDisable(!item_.id);
    return putControl(this, parent, cell, place);
}

void UpgradePage::putName(Point place, float size) {
    putText(this, item_.name, place,
            {.size = size, .colour = ui().getColorByItemColorType(item_.color), .outline = true});
}

void UpgradePage::onBtnChooseItemClick() {
    ItemActions actions{.flaunt = &UpgradeDlg::sendEquipmentFlauntRequest, .showsFlaunt = true};
    if (ItemType::isTrump(item_.type)) {
        ItemInforTrumpView::create(getParent(), pieceId_.itemId, ItemInforTrumpView::View, actions);
    } else {
        // That a worn piece can't be flaunted here, while a worn trump can, came with the game.
        actions.showsFlaunt = !pieceId_.fighterId;
        ItemInforEquipmentView::create(getParent(), pieceId_.itemId, ItemInforEquipmentView::View, actions);
    }
}

void UpgradePage::onBtnFighterChoose(int fighterId) {
    Pair choice = selection();
    choice.set("fighterId", fighterId);
    delegate_->onBtnNameChoose(choice);
}

void UpgradePage::onBtnItemChoose(int itemId) {
    Pair choice = selection();
    choice.set("itemId", itemId);
    delegate_->onBtnItemChoose(choice);
}

// --- Two pieces

UpgradeTwoPiecesPage::UpgradeTwoPiecesPage(Dialog* dialog, UpgradeDelegate* delegate, int source, int target,
                                           bool showsEnhanceLevels)
    : UpgradePage(dialog, delegate, 0) {
    // The base was given item 0, so pieceId_, piece_ and item_ say nothing about the two pieces
    // here. Ask slots_ for those.
    const auto open = [this](int piece, Callback takeDown) { openInfo(piece, std::move(takeDown)); };
    slots_ = TwoSlots::create(this, {.showsEnhanceLevels = showsEnhanceLevels, .openInfo = open}, source, target);
    // The page brings itself up to date first, and then the delegate gets the pair that is left.
    slots_->onTakenDown = [this] {
        onPiecesChanged();
        Pair choice = selection();
        delegate_->onBtnItemDeselect(choice);
    };
}

Pair UpgradeTwoPiecesPage::selection() const {
    Pair pieces;
    pieces.set("itemId1", slots_->getSource());
    pieces.set("itemId2", slots_->getTarget());
    return pieces;
}

void UpgradeTwoPiecesPage::onBtnItemChoose(int itemId) {
    // A piece that the slots refuse changes nothing and isn't reported.
    if (!slots_->fill(itemId)) return;
    onPiecesChanged();
    // Comes after fill, so the report already has the new piece among "itemId1" and "itemId2",
    // besides its own "itemId".
    UpgradePage::onBtnItemChoose(itemId);
}

void UpgradeTwoPiecesPage::openInfo(int piece, Callback takeDown) {
    const ItemActions actions{
        .firstButton = std::move(takeDown), .flaunt = &UpgradeDlg::sendEquipmentFlauntRequest, .showsFlaunt = true};
    // Trumps have an information window of their own. Both kinds get the slot's take-down callback
    // as their first button.
    if (ItemType::isTrump(upgrade::itemInfo(GameLogic::sharedGameLogic()->getEqIdByItemId(piece)).type))
        ItemInforTrumpView::create(getParent(), piece, ItemInforTrumpView::TakeDown, actions);
    else
        ItemInforEquipmentView::create(getParent(), piece, ItemInforEquipmentView::TakeDown, actions);
}

void UpgradeTwoPiecesPage::sendInheritRequest(int flags) const {
    upgrade::requestInherit(upgrade::pieceNamed(slots_->getSource()), upgrade::pieceNamed(slots_->getTarget()), flags);
}
