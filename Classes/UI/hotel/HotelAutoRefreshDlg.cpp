/*
 * Lets the player set up a run of renewals: a wanted class, a largest number of tries and a
 * confirm button. The choices stay in type_ and in the stepper until onBtnConfirmRefresh writes
 * both into the dialog's own values and passes them to the answer. Nothing is sent to the server
 * from here.
 */
#include "UI/hotel/HotelAutoRefreshDlg.h"

#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/KeyboardLift.h"
#include "UI/common/kit/ScreenKit.h"
#include "core/Openers.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"
#include "logic/rules/HotelRules.h"

static const Opens<&HotelAutoRefreshDlg::create> opener(openers::hotelAutoRefreshDlg);

// Types 1, 2 and 3 land at x 30, 50 and 70. Buttons, frames and the highlight share this place, so
// they stay aligned.
static Point placeOfType(int type) {
    return {10 + 20 * float(type), 58.5f};
}

void HotelAutoRefreshDlg::init() {
    DialogFrame::small(this, {.size = {320, 240}, .divider = true});
    putText(this, "自动刷新", {50, 93}, {.size = 16, .colour = UIAdapter::light});
    addTypes();
    addCount();
    putText(this, "刷出目标散仙后，多余的仙石将退回", {50, 29.5f}, {.colour = {0, 255, 0}});
    putPicture(this, "hotel/x1.png", {50, 24});
    putButton(this, "开始刷新", {this, &HotelAutoRefreshDlg::onBtnConfirmRefresh}, {50, 13});
}

void HotelAutoRefreshDlg::addTypes() {
    putText(this, "目标散仙品质", {50, 77.5f}, {.size = 14});
    putPicture(this, "hotel/x2.png", {50, 72});
    int type = 1;
    for (const char* picture : {"hotel/yx.png", "hotel/cj.png", "hotel/cq.png"}) {
        putPictureButton(this, picture, {this, [this, type] { onBtnChoseType(type); }}, placeOfType(type));
        // The tap handler above has copied type before it is raised here, so the three buttons
        // report 1, 2 and 3.
        putPicture(this, "common/item_bk7.png", placeOfType(type++), 1);
    }
    highlight_ = putPicture(this, "common/item_bk5.png", placeOfType(type_), 2);
}

void HotelAutoRefreshDlg::addCount() {
    putText(this, "最大刷新次数", {30, 39});
    // A function rather than a number, so that the limit follows the coupons and gold held when it
    // is called.
    const auto affordable = [] { return HotelRules::mostRenewals(model().getUser().coupon, model().getUser().gold); };
    count_ = CountStepper::create(this, {.lowest = 0, .highest = affordable});
    TextField* field = ui().createTextField("", 70, 14, 14);
    putPictureButton(this, "hotel/k.png", {field, [field] { field->attachKeyboard(); }}, {53.5f, 39})
        ->addChild(field, 101);
    count_->showIn(field);
    count_->setCount(1);
    count_->addMaxButton(70, 39);
    KeyboardLift::create(this, ui().getSize(30))->onClosed = [this] { checkCount(); };
}

void HotelAutoRefreshDlg::onBtnChoseType(int type) {
    type_ = type;
    ui().setPosition(highlight_, placeOfType(type).x, placeOfType(type).y);
}

// A field left without a number falls back to 1.
void HotelAutoRefreshDlg::checkCount() {
    if (count_->read() == CountStepper::Typed::NoNumber) count_->setCount(1);
}

void HotelAutoRefreshDlg::onBtnConfirmRefresh() {
    // Checked here too, so the count is valid even if the keyboard has not reported closing.
    checkCount();
    values_.set("type", type_);
    values_.set("countNum", count_->getCount());
    answer_(values_);
    close();
}
