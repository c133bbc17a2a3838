/*
 * Asks the player to confirm a dispersal and lets him switch the use of a charm on or off.
 * usesCharm_ is the one state behind the switch: showSwitch() and getKnobPlace() both read it, so
 * it has to be changed before they are called. Only the confirm button calls the handler;
 * cancelling closes the dialog without an answer.
 */
#include "UI/skill/SkillFuWenDestroyDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/skill/SkillTexts.h"
#include "base/Log.h"
#include "logic/rules/SkillRules.h"
#include "scene/Motions.h"

using namespace skill;
using SkillRules::refundCharm;

SkillFuWenDestroyDlg::SkillFuWenDestroyDlg(Node* parent, Handler<bool> confirm)
    : Dialog(parent, Level::secondPopUp), confirm_(std::move(confirm)), usesCharm_(Bag::count(refundCharm) > 0) {}

void SkillFuWenDestroyDlg::init() {
    DialogFrame::small(this, {.size = {230, 158}, .title = "提示", .closeButton = false});
    closeByTouchOut = true;
    putText(this, format("确定要散功符文吗？散功后会返还符文消耗熔炼值的%d%%。", SkillRules::refundPercent), {50, 75},
            {.colour = beige, .width = 210, .align = Align::Left});

    const int charms = Bag::count(refundCharm);
    put(this, ItemCell::create(refundCharm), {16.5f, 46})->setDisable(true);
    // One charm is the price, so the count turns red exactly when the bag holds none.
    putText(this, format("1/%d", charms), {26, 36},
            {.size = 10, .colour = charms < 1 ? red : Colour::white, .align = Align::Right, .outline = true});
    putText(this, "使用荒古神符可以返还全部熔炼值", {30, 58}, {.size = 10, .colour = green, .align = Align::Left});
    putText(this, "荒古神符可以在部分活动中获取", {30, 48.6f}, {.size = 9, .align = Align::Left});
    putSwitch();

    putButton(this, "确 定", {this, &SkillFuWenDestroyDlg::onBtnYesClick}, {32, 15});
    putButton(this, "取 消", {this, &SkillFuWenDestroyDlg::close}, {68, 15});
}

void SkillFuWenDestroyDlg::putSwitch() {
    Node* button =
        putPictureButton(this, "system/switch_bk.png", {this, &SkillFuWenDestroyDlg::onBtnUseItemClick}, {77, 36});
    on_ = putPicture(button, "system/open.png", {}, 2);
    off_ = putPicture(button, "system/close.png", {}, 2);
    knob_ = putPicture(button, "system/round_rot.png", {}, 3);
    // getKnobPlace() works from knob_, so the knob must exist by now. The first placing is
    // immediate; later ones glide.
    knob_->setPosition(getKnobPlace());
    // Created without text, because showSwitch() sets both wording and colour from usesCharm_.
    switchLabel_ = putText(this, "", {30, 36}, {.size = 11, .align = Align::Left});
    showSwitch();
}

void SkillFuWenDestroyDlg::showSwitch() {
    on_->setVisible(usesCharm_);
    off_->setVisible(!usesCharm_);
    switchLabel_->setString(usesCharm_ ? "使用荒古神符" : "不使用荒古神符");
    switchLabel_->setColour(usesCharm_ ? green : red);
}

Point SkillFuWenDestroyDlg::getKnobPlace() const {
    return ui().getPosition(knob_, usesCharm_ ? 30 : -30, 0);
}

void SkillFuWenDestroyDlg::onBtnUseItemClick() {
    // Only switching on needs a charm in the bag; switching off is possible at any count.
    if (!usesCharm_ && Bag::count(refundCharm) < 1) return notice("持有的荒古神符不足");
    usesCharm_ = !usesCharm_;
    showSwitch();
    knob_->runMotion(MoveTo::create(0.2f, getKnobPlace()));
}

void SkillFuWenDestroyDlg::onBtnYesClick() {
    // The answer is handed over while the dialog, which owns confirm_, is still open.
    confirm_(usesCharm_);
    close();
}
