/*
 * Runs through the time-limited gifts one dialog at a time. A run begins with createLinkGiftDlg,
 * which copies the model's list into waiting_. Each touch beside the open dialog closes it and
 * takes the next gift from that copy, until none is left. The single TimeLimitGiftFactor keeps the
 * copy and a weak pointer to the latest dialog between touches.
 */
#include "UI/shop/TimeLimitGiftFactor.h"

#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/rules/GiftRules.h"

static const Fill opener(openers::timeLimitGiftFactor,
                         [](Node* parent) { return TimeLimitGiftFactor::getInstance()->createLinkGiftDlg(parent); });

TimeLimitGiftBase* TimeLimitGiftBase::create(Node* parent) {
    auto* dialog = autoreleased(new TimeLimitGiftBase(parent));
    dialog->closeByTouchOut = true;
    return dialog;
}

bool TimeLimitGiftBase::onTouchBegan(Touch& touch) {
    if (getWorldBox().contains(touch.current)) return LuaDlg::onTouchBegan(touch);
    // The parent is fetched and held before close(), because the dialog may have no parent
    // afterwards and the next one needs it.
    const RefPtr<Node> parent = getParent();
    close();
    TimeLimitGiftFactor::getInstance()->showNext(parent);
    return true;
}

TimeLimitGiftFactor* TimeLimitGiftFactor::getInstance() {
    static auto* one = new TimeLimitGiftFactor;
    return one;
}

Node* TimeLimitGiftFactor::createLinkGiftDlg(Node* parent) {
    waiting_ = {model().timeLimitGifts().begin(), model().timeLimitGifts().end()};
    return openFirstWaiting(parent);
}

void TimeLimitGiftFactor::showNext(Node* parent) {
    if (dialog_) dialog_->close();
    openFirstWaiting(parent);
}

Node* TimeLimitGiftFactor::openFirstWaiting(Node* parent) {
    if (waiting_.empty()) return nullptr;
    // Taking the gift out of the map keeps a run from showing it twice. The first key is the
    // lowest id.
    const TimeLimitGiftListInfo gift = waiting_.extract(waiting_.begin()).mapped();
    // The list may have been renewed while he looked at those before.
    const auto offer = model().timeLimitGifts().find(gift.giftId);
    TimeLimitGiftBase* dialog = TimeLimitGiftBase::create(parent);
    dialog_ = dialog;
    dialog->setArgInt("GiftId", int(gift.giftId));
    // The record misnames these two.
    dialog->setArgInt("buyCount", gift.flag);
    dialog->setArgInt("buyCountLimit", gift.kind);
    // A gift that has left the model's list since the run began is still shown, with 0 seconds
    // left.
    dialog->setArgInt("LastTime",
                      offer == model().timeLimitGifts().end() ? 0 : GiftRules::giftSecondsLeft(offer->second));
    dialog->initByLua("TimeLimitGiftDlg.lua", "TimeLimitGiftDlg");
    return dialog;
}
