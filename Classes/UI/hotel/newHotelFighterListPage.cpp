/*
 * Shows the whole general table as a grid of heads, eight to a row, and opens a card for the head
 * that is pressed. The card's previous and next buttons come back through the delegate into
 * showCard, so grid and card walk the same sorted vector, and an index means something only in
 * that order.
 */
#include "UI/hotel/newHotelFighterListPage.h"

#include <algorithm>

#include "UI/common/base/Dialog.h"
#include "UI/common/kit/RowList.h"
#include "UI/hotel/HotelPieces.h"
#include "config/ConfigManager.h"
#include "logic/GameLogic.h"

void newHotelFighterListPage::init() {
    setContentSize(ui().getSize(460, 225));
    ui().setLayerPosition(this, 50, 52);
    generals_ = tables().getGeneralConfig()->getGeneralInfoList();
    // Stable, so generals of equal potential keep the order of the table.
    std::ranges::stable_sort(generals_, std::greater(), &GeneralInfo::potential);
    list_ = RowList::create(this, {.size = getContentSize(), .cell = ui().getSize(0, 66), .columns = 8});
    list_->setRows(int(generals_.size()), [this](Node* cell, int index) { addHead(cell, index); });
    putText(this, "紫色散仙与橙色散仙拥有专属技能，拥有更强的战斗力\n活动散仙将在活动结束一段时间后加入酒馆招募",
            {50, -11.5f}, {.size = 11, .colour = UIAdapter::light});
}

void newHotelFighterListPage::addHead(Node* cell, int index) {
    const GeneralInfo& general = generals_[size_t(index)];
    auto* head = SpriteButton::buttonWithSingleFile({this, [this, index] { showCard(index); }},
                                                    GameLogic::sharedGameLogic()->getHeadFile(general.id));
    list_->putControl(cell, head, {50, 62})->setScale(1.15f);
    hotel::addFrame(head);
    putText(cell, general.name, {50, 13},
            {.size = 11, .colour = hotel::classColour(GameLogic::getFighterBasicStar(general.potential))});
}

void newHotelFighterListPage::showCard(int index) {
    // The card's buttons pass index_ - 1 or index_ + 1 unchecked. At the first general -1 becomes
    // 0, and the same card is built anew.
    index_ = std::clamp(index, 0, int(generals_.size()) - 1);
    if (card_) card_->close();
    card_ = HotelFighterShowPage::create(static_cast<Dialog*>(getParent()), this, generals_[size_t(index_)].id);
}

void newHotelFighterListPage::onExit() {
    if (card_) card_->close();
    Page::onExit();
}
