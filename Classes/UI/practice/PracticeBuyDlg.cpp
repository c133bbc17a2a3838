/*
 * Lays out a small dialog that sells one item, the talisman, with its price and a stepper for the
 * number. Buying checks the gold for a single one, sends the order with the stepper's count and
 * closes without waiting for an answer.
 */
#include "UI/practice/PracticeBuyDlg.h"

#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Player.h"
#include "logic/rules/PracticeRules.h"
#include "logic/rules/ShopRules.h"

using namespace PracticeRules;

// The stepper's upper end, whatever the player's gold would pay for.
constexpr int mostAtOnce = 10;

void PracticeBuyDlg::init() {
    DialogFrame::small(this, {.size = {230, 168}, .title = "购买修为加速符"});
    putPicture(this, "copy/line4.png", {50, 82});
    Sprite* frame = putPicture(this, "copy/item_bk2.png", {20.86f, 53.5f});
    frame->setScale(1.1f);
    // Fitted to the frame's size before scaling, so the frame, enlarged by 1.1, shows a rim around
    // the picture.
    fitInto(putPicture(this, GameLogic::sharedGameLogic()->getItemFile(talisman), {20.86f, 53.5f}),
            frame->getContentSize(), Fit::Both);

    const TextLook look{.colour = UIAdapter::light, .align = Align::Left};
    putText(this, tables().getItemConfig()->getItemInfo(talisman).name, {36.5f, 68.75f}, look);
    putText(this, std::to_string(talismanPrice), {65.2f, 68.75f}, look);
    putPicture(this, "icon/gold.png", {75.5f, 68.75f});
    putText(this, "x 1", {80.5f, 68.75f}, look);

    constexpr float y = 43.4f;
    // Made before its buttons and its text, which are added through it; buy() reads the number
    // from it.
    count_ = CountStepper::create(this, {.highest = [] { return mostAtOnce; }});
    count_->addCutButton(48.5f, y);
    putPicture(this, "copy/num_input.png", {61, y});
    count_->showIn(putText(this, "", {61.2f, y}, {.colour = UIAdapter::light}));
    count_->addAddButton(73.5f, y);
    count_->addMaxButton(86, y);
    putButton(this, "购 买", {this, &PracticeBuyDlg::buy}, {50, 11.9f});
}

// Whether the gold reaches for more than one is the server's to say.
void PracticeBuyDlg::buy() {
    // At a price of 20, a player with 19 gold gets the prompt and the dialog stays open, while one
    // with 30 may order five.
    if (model().getUser().gold < talismanPrice) {
        ChoiceDlg::createForPrompt("您目前的仙石不足, 无法购买");
        return;
    }
    Bag::buyItem(talisman, count_->getCount(), ShopRules::goldShop);
    close();
}
