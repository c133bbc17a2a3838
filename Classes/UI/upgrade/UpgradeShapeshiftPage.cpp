/*
 * Offers the transfer between two trumps: a text, a button, and the check behind it. The two
 * pieces come from slots_, and what passes the checks goes out through sendInheritRequest.
 */
#include "UI/upgrade/UpgradeShapeshiftPage.h"

#include "UI/common/kit/TwoSlots.h"
#include "config/ScreenTables.h"
#include "logic/rules/InheritRules.h"

// These trumps have a rank in place of the enhance level that the slots would show.
UpgradeShapeshiftPage::UpgradeShapeshiftPage(Dialog* dialog, UpgradeDelegate* delegate, int source, int target)
    : UpgradeTwoPiecesPage(dialog, delegate, source, target, /*showsEnhanceLevels*/ false) {}

void UpgradeShapeshiftPage::init() {
    Layer* frame = ui().createFrameLayer(220, 185);
    addChild(frame);
    frame->setPosition(ui().getSize(5), ui().getSize(45));
    putText(frame, ScreenTables::shapeshiftTexts[0], {50, 50},
            {.size = 10, .colour = UIAdapter::light, .width = 180, .align = Align::Left});
    putButton(this, "开始转移", {this, &UpgradeShapeshiftPage::onBtnShapeshiftClick}, {48, 10}, asWideAsText);
}

void UpgradeShapeshiftPage::onBtnShapeshiftClick() {
    // Judged at the click from what the slots hold then, not from the pieces the constructor was
    // given.
    const InheritRules::State verdict = InheritRules::transfer(slots_->getSource(), slots_->getTarget());
    // Only Refused ends it here, with its reason shown; other verdicts go on to mayInherit.
    if (verdict.state == InheritRules::Refused) return notice(verdict.reason);
    if (TwoSlots::mayInherit()) sendInheritRequest(InheritRules::transferFlag);
}
