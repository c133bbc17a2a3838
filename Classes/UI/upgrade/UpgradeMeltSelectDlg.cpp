/*
 * Asks for an amount between 0 and what the cell held when the window opened, then answers with
 * the item, its binding and that amount. The stepper keeps the count, and the confirm button reads
 * it only at the press.
 */
#include "UI/upgrade/UpgradeMeltSelectDlg.h"

#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/upgrade/UpgradePieces.h"

UpgradeMeltSelectDlg::UpgradeMeltSelectDlg(Node* parent, const Bag::Cell& cell, Callback answer)
    : Dialog(parent, Level::thirdPopUp), cell_(cell), answer_(std::move(answer)) {}

void UpgradeMeltSelectDlg::init() {
    DialogFrame::small(this, {.size = {260, 160}});
    putText(this, upgrade::itemInfo(cell_.itemId).name, {50, 85},
            {.size = 14, .colour = UIAdapter::light, .outline = true});
    put(this, ItemCell::create(cell_.itemId), {18, 57})->setDisable(true);

    // The limit is a copy of the cell's count, so it stays the same while the window is open.
    count_ = CountStepper::create(this, {.lowest = 0, .highest = [most = cell_.count] { return most; }});
    putPicture(this, "common/num_input.png", {55, 55});
    count_->showIn(putText(this, "", {55, 55}));
    // The range starts at 0, but the player is first offered a single piece.
    count_->setCount(1);
    count_->addCutButton(41, 55);
    count_->addAddButton(68, 55);
    count_->addMaxButton(81, 55);

    putButton(this, "确定熔炼", {this, &UpgradeMeltSelectDlg::onBtnMeltConfirmClick}, {35, 30});
    putButton(this, "取  消", {this, &Dialog::close}, {65, 30});
}

void UpgradeMeltSelectDlg::onBtnMeltConfirmClick() {
    Pair choice;
    choice.set("itemId", cell_.itemId);
    choice.set("binding", int(cell_.bound));
    choice.set("num", count_->getCount());
    answer_(choice);
    close();
}
