/*
 * Lists pieces in a grid under a fighter filter and passes each tap on to a delegate, without
 * changing the selection itself. create settles the selected piece first, since the drawing of the
 * cells compares against it, then adds the filter, the grid and the tutorial steps in that order,
 * because the steps point at rows of the other two. A new choice shows when the owner builds
 * another picker, which takes over the scroll offset.
 */
#include "UI/upgrade/UpgradeItemPage.h"

#include "UI/common/kit/FighterFilter.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/RowList.h"
#include "UI/upgrade/UpgradeEnhance.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/rules/UpgradeRules.h"

UpgradeItemPage* UpgradeItemPage::create(Dialog* dialog, int kind, UpgradeItemPageDelegate* delegate, int fighterId,
                                         int itemId, float scrolled) {
    auto* page = autoreleased(new UpgradeItemPage(dialog));
    page->delegate_ = delegate;
    page->itemId_ = itemId;
    if (kind != noGrid) page->pieces_ = UpgradeRules::pieces(kind, fighterId, itemId);
    // With no piece given, the first in the list is selected. Tabs that take two pieces are left
    // without a selection.
    if (itemId <= 0 && !page->pieces_.empty() && !UpgradeRules::takesTwoPieces(kind)) page->itemId_ = page->pieces_[0];

    page->setContentSize(ui().getSize(240, 290));
    ui().setLayerPosition(page, 26, 44);
    page->filter_ = FighterFilter::create(page, fighterId, {page, &UpgradeItemPage::chooseFighter});
    page->addGrid(scrolled);
    page->addGuideSteps();
    return page;
}

void UpgradeItemPage::addGrid(float scrolled) {
    grid_ = addPieceGrid(this);
    grid_->setRows(int(pieces_.size()), [this](Node* cell, int index) { drawPiece(cell, pieces_[index]); });
    // Follows setRows, since the offset refers to rows that must exist first.
    grid_->scrollAway(scrolled);
}

void UpgradeItemPage::drawPiece(Node* cell, int itemId) {
    int wearer = 0;
    const Equipment* piece = model().findEquipment(std::uint32_t(itemId), &wearer);
    // The list holds only ids, so a piece may be gone by the time its cell is drawn; the cell then
    // stays empty.
    if (!piece) return;
    ItemCell* icon =
        upgrade::pieceCell(*piece, {.frame = itemId == itemId_ ? "common/item_bk5.png" : "fighter/icon_n.png",
                                    .bound = piece->binding == 1,
                                    .animated = true,
                                    .press = {this, [this, itemId] { choosePiece(itemId); }}});
    addWearer(grid_->putControl(cell, icon, {50, 50}), wearer);
}

void UpgradeItemPage::addGuideSteps() {
    GuideSteps* guide = GuideSteps::create(this);
    guide->add({3202}, filter_->getTitle(), [this] {
        filter_->getTitle()->press();
        UpgradeEnhance::highlightOne = true;  // the first of the two materials, for the steps that follow
    });
    GameLogic* logic = GameLogic::sharedGameLogic();
    const int character = logic->getMyFighterId();
    // The filter may have no row for the player's own character, and then this step gets no area.
    if (Node* row = filter_->getRow(character))
        guide->addArea({3203}, row->getWorldBox(), [this, character] { chooseFighter(character); });

    // The gear of a beginner, piece by piece. What he wears is listed after its like in the bag.
    static const std::map<int, int> stepsByEqId{{2200, 3204}, {2201, 3206}, {2202, 3210}, {2203, 3208},
                                                {2204, 3212}, {2205, 3214}, {2206, 3216}, {2207, 3218}};
    // Keeps one row per step, and a later row replaces an earlier one. If rows 1 and 6 both hold a
    // piece of kind 2200, step 3204 points at row 6. Pieces worn by other fighters are left out.
    std::map<int, int> indexByStep;
    for (int index = 0; index < int(pieces_.size()); ++index) {
        int wearer = 0;
        const Equipment* piece = model().findEquipment(std::uint32_t(pieces_[index]), &wearer);
        // A piece that is no longer found is looked up as 0, which is not in the table.
        const auto step = stepsByEqId.find(piece ? piece->eqId : 0);
        if (step != stepsByEqId.end() && (!wearer || wearer == character)) indexByStep[step->second] = index;
    }
    for (const auto& [step, index] : indexByStep)
        guide->addArea({step}, grid_->getRow(index)->getWorldBox(),
                       [this, itemId = pieces_[index]] { choosePiece(itemId); });
}

float UpgradeItemPage::getScrolledAway() const {
    return grid_->getScrolledAway();
}

void UpgradeItemPage::chooseFighter(int fighterId) {
    if (delegate_) delegate_->onBtnFighterChoose(fighterId);
}

void UpgradeItemPage::choosePiece(int itemId) {
    // The filter is asked first, so a tap that belongs to it does not also choose the piece
    // beneath. The delegate is held weakly and may be gone.
    if (!filter_->swallowsTap() && delegate_) delegate_->onBtnItemChoose(itemId);
}
