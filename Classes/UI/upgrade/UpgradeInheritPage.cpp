/*
 * Lets the player tick which of four properties pass from a source piece to a target, and shows
 * each before and after. The two pieces live in slots_; a change there comes in through
 * onPiecesChanged and a finished transfer through onInherited, and both end in showValues. The
 * ticks are kept as bits, one per option, and go into the request as one number. Whether an option
 * may be ticked is asked of the rules at each tap, for the pieces chosen at that moment.
 */
#include "UI/upgrade/UpgradeInheritPage.h"

#include <algorithm>

#include "UI/common/dialogs/MsgDlgs.h"
#include "UI/common/kit/TwoSlots.h"
#include "UI/upgrade/UpgradeInheritPreviewDialog.h"
#include "base/Log.h"
#include "config/ScreenTables.h"
#include "core/CommonUI.h"
#include "logic/GameLogic.h"
#include "logic/rules/EnhanceRules.h"

using namespace InheritRules;

// Also called with 0 for an empty slot; showValues then blanks the texts made from what comes
// back.
static Equipment pieceOf(int itemId) {
    return GameLogic::sharedGameLogic()->getEquipmentByItemId(itemId);
}

UpgradeInheritPage::UpgradeInheritPage(Dialog* dialog, UpgradeDelegate* delegate, int source, int target)
    : UpgradeTwoPiecesPage(dialog, delegate, source, target, /*showsEnhanceLevels*/ true) {}

// --- Layout

void UpgradeInheritPage::init() {
    Layer* frame = ui().createFrameLayer(220, 185);
    addChild(frame);
    frame->setPosition(ui().getSize(5), ui().getSize(45));
    for (int option = 0; option < int(rows_.size()); ++option) addRow(frame, option);
    putButton(this, "传承说明", {this, &UpgradeInheritPage::onBtnInstructionClick}, {30, 10}, asWideAsText);
    putButton(this, "开始传承", {this, &UpgradeInheritPage::onBtnInheritClick}, {70, 10}, asWideAsText);
    slots_->onSuccess = {this, &UpgradeInheritPage::onInherited};
    // Comes last because it writes into the labels that addRow has just stored in rows_.
    showValues();
}

void UpgradeInheritPage::addRow(Node* frame, int option) {
    static constexpr const char* titles[] = {"强化等级", "附加属性", "宝石镶嵌", "注灵等级"};
    Layer* line = ui().createFrameLayer(200, 40, /*style*/ 3);
    frame->addChild(line, 1);
    // Positions count from the bottom, so the option is subtracted to put the first row on top:
    // with SoulLevels as 3, option 0 lies at 140 and option 3 at 5, inside the frame's 185.
    line->setPosition(ui().getSize(10), ui().getSize(45 * float(SoulLevels - option) + 5));

    Row& row = rows_[option];
    const TextLook look{.size = 10, .colour = UIAdapter::light};
    putText(line, titles[option], {13, 50}, look);
    row.before = putText(line, "", {32, 50}, look);
    putPicture(line, "upgrade/red_sign.png", {50, 50});
    row.after = putText(line, "", {75, 50}, look);
    // A list of attributes does not fit into one label, so this row has a button in the place of
    // the second value, and showValues leaves that label empty.
    if (option == ExtraAttributes) {
        const Press preview{this, &UpgradeInheritPage::onBtnPreviewClick};
        putControl(this, line, ui().createFlexibleTextButton("预览", preview, 40, eButtonStyle0), {75, 50});
    }
    const Press toggle{this, [this, option] { onBtnCheckClick(option); }};
    putControl(this, line, ticks_.createBox(flags[option], toggle), {92.5f, 50});
}

void UpgradeInheritPage::showValues() {
    // The first column needs a source, the second needs both pieces; otherwise the label is
    // emptied, which also wipes what an earlier choice left there.
    const auto show = [this](Option option, const std::string& before, const std::string& after) {
        rows_[option].before->setString(slots_->getSource() ? before : "");
        rows_[option].after->setString(slots_->isFull() ? after : "");
    };
    const Equipment source = pieceOf(slots_->getSource());
    const int level = std::min<int>(source.enhanceLevel, EnhanceRules::topLevel);
    const int holes = int(source.jewelIds.size());
    // A hole with gem id 0 is empty, so jewelIds of {0, 5, 7} read as 2/3.
    const std::string gems = format("%d/%d", holes - int(std::ranges::count(source.jewelIds, 0)), holes);
    const Soul& soul = source.soul;
    const std::string souls = std::to_string(soul.soul1 + soul.soul2 + soul.soul3 + soul.soul4);
    // One enhance level is lost on the way.
    show(EnhanceLevel, format("+%d", level), format("+%d", std::max(level - 1, 0)));
    show(ExtraAttributes, std::to_string(source.exProps.size()), "");
    show(Gems, gems, gems);
    show(SoulLevels, souls, souls);
}

// --- Handlers

State UpgradeInheritPage::check(int option) const {
    return options(slots_->getSource(), slots_->getTarget())[option];
}

void UpgradeInheritPage::onPiecesChanged() {
    // The target's gems are never given up without the warning that comes with the tick.
    if (check(Gems).state == Warned) ticks_.set(flags[Gems], false);
    showValues();
}

// With the ticks cleared, pressing the button again asks for a new choice instead of repeating the
// transfer. The values are read again because both pieces may have changed.
void UpgradeInheritPage::onInherited() {
    ticks_.clear();
    showValues();
}

void UpgradeInheritPage::onBtnCheckClick(int option) {
    const State verdict = check(option);
    if (verdict.state == Refused) return notice(verdict.reason);
    ticks_.toggle(flags[option]);
    // Looks at the tick after the toggle, so the warning comes when the option is switched on and
    // not when it is switched off.
    if (verdict.state == Warned && ticks_.has(flags[option])) CommonUI::sharedCommonUI()->showMsgDlg(verdict.reason);
}

void UpgradeInheritPage::onBtnPreviewClick() {
    if (!slots_->isFull()) return notice("必须选中两件装备");
    const Equipment source = pieceOf(slots_->getSource());
    std::list<ExProp> left, moved;
    // Fills both lists, of which only the second is shown. The pieces are local copies here, and
    // the transfer itself is asked for only in onBtnInheritClick.
    attributesAfter(source, pieceOf(slots_->getTarget()), left, moved);
    UpgradeInheritPreviewDialog::create(getParent(), source.exProps, moved);
}

void UpgradeInheritPage::onBtnInstructionClick() {
    ExtendedMsgDlg::create(getParent(), ScreenTables::upgradeInheritTexts[0], "传承说明", 320, 240, 12)
        ->setContentHorizontalAlignment(Align::Left);
}

void UpgradeInheritPage::onBtnInheritClick() {
    if (!TwoSlots::mayInherit()) return;
    if (!slots_->isFull()) return notice("必须选中两件装备");
    // No bit set means that no option is ticked, and such a request is not sent.
    if (!ticks_.getFlags()) return notice("至少必须选中一项");
    sendInheritRequest(ticks_.getFlags());
}
