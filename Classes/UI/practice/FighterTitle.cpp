/*
 * Builds a card with a fighter's head and a button that starts or stops his practice through the
 * dialog. The constructor joins the card to the dialog at once, and each factory adds its own
 * pictures. The pattern's visibility is the card's only record of whether he practises, so it and
 * the button's text must change together.
 */
#include "UI/practice/FighterTitle.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/practice/PracticingDlg.h"
#include "logic/GameLogic.h"

constexpr Point headPlace{50, 63.2f};

FighterTitle::FighterTitle(PracticingDlg* dialog) {
    dialog->addChild(this, 1);
    setContentSize(ui().getSize(55, 73.5f));
    addChild(ColourLayer::create({0, 0, 0}, getContentSize()));
    button_ = putControl(dialog, this, ui().createFlexibleTextButton("修  炼", {}, 55, eButtonStyle0), {50, 14.3f});
}

FighterTitle* FighterTitle::create(PracticingDlg* dialog, std::uint16_t fighterId, bool practising) {
    auto* card = autoreleased(new FighterTitle(dialog));
    card->fighterId_ = fighterId;
    putPicture(card, "practice/item_bk2.png", headPlace);
    putPicture(card, GameLogic::sharedGameLogic()->getHeadFile(fighterId), headPlace)->setScale(1.2f);
    card->pattern_ = putPicture(card, "practice/item_pattern.png", {50, 50});
    card->pattern_->setScale(0.95f);
    card->pattern_->setVisible(practising);
    if (practising) card->button_->setText("停止修炼");
    card->button_->setPress({card, &FighterTitle::onButtonClicked});
    return card;
}

FighterTitle* FighterTitle::createForNoBody(PracticingDlg* dialog) {
    auto* card = autoreleased(new FighterTitle(dialog));
    putPicture(card, "practice/noBody.png", headPlace);
    // There is no pattern_ on this card, and onButtonClicked would need one; no press is set
    // either.
    card->button_->setDisable(true);
    return card;
}

void FighterTitle::onButtonClicked() {
    // Holds only while the card is a direct child of the dialog, as the constructor made it.
    auto* dialog = static_cast<PracticingDlg*>(getParent());
    // Read before anything changes. A start that the dialog turns down leaves the card as it was,
    // while a stop always switches it.
    const bool stops = pattern_->isVisible();
    if (stops)
        dialog->onUnPracticeFighter(fighterId_);
    else if (!dialog->onPracticeFighter(fighterId_))
        return;
    pattern_->setVisible(!stops);
    button_->setText(stops ? "修炼" : "停止修炼");
}
