/*
 * Lets the player set a target level and a limit of uses for automatic enhancing, then checks both
 * and returns them with the values it was given. Each number lives only in its text field: the
 * buttons read it, change it and write it back, and the checks read it again. The limits are
 * tested when the keyboard closes and once more on confirming, since the first test only informs.
 */
#include "UI/upgrade/UpgradeAutoEnhanceDlg.h"

#include <algorithm>
#include <cstdlib>

#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/KeyboardLift.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "core/Openers.h"

static const Opens<&UpgradeAutoEnhanceDlg::create> opener(openers::upgradeAutoEnhanceDlg);

constexpr int lowestTarget = 5, mostDigits = 3;

static void refuse(const std::string& reason) {
    CommonUI::sharedCommonUI()->showMsgDlg(reason);
}

int UpgradeAutoEnhanceDlg::Row::get() const {
    return std::atoi(field->getString().c_str());
}

void UpgradeAutoEnhanceDlg::Row::set(int number) {
    field->setString(std::to_string(number));
}

// With minLevel 7 the lowest target is 8; with minLevel 2 it is 5, as 3 lies below lowestTarget.
UpgradeAutoEnhanceDlg::UpgradeAutoEnhanceDlg(Node* parent, Callback answer, const Pair& limits)
    : Dialog(parent, Level::popUp),
      answer_(std::move(answer)),
      values_(limits),
      level_{std::max(limits.getInt("minLevel") + 1, lowestTarget), limits.getInt("maxLevel")},
      count_{1, limits.getInt("maxCount")} {}

void UpgradeAutoEnhanceDlg::init() {
    DialogFrame::small(this);
    putText(this, "自动强化", {50, 86}, {.size = 14, .colour = UIAdapter::light});
    putText(this, "自动强化需要使用太乙精金", {50, 72}, {.size = 14, .colour = UIAdapter::light});
    addRow(level_, "目标等级", 55);
    addRow(count_, "次数限制", 35);
    TextButton* confirm = putButton(this, "确  定", {this, &UpgradeAutoEnhanceDlg::onBtnAutoEnhanceClick}, {50, 14});
    KeyboardLift::create(this, ui().getSize(35), /*seconds*/ 0.3f)->onClosed = [this] { acceptTyped(); };

    GuideSteps* guide = GuideSteps::create(this);
    guide->add({3603}, level_.add);
    guide->add({3604}, count_.max);
    // The tap that the tutorial asks for presses nothing: whether to spend the material is up to the player.
    guide->add({3605}, confirm, [] {});
}

// The buttons capture the row by reference, so it must be a member that lives as long as the
// dialog.
void UpgradeAutoEnhanceDlg::addRow(Row& row, const std::string& caption, float y) {
    putText(this, caption, {22, y}, {.colour = UIAdapter::light});
    row.field = put(this, ui().createTextField("", 50, 10, 12), {55, y}, 2);
    row.field->setDelegate(this);
    row.set(row.lowest);

    const char* box = "common/num_input.png";
    putControl(this, SpriteButton::buttonWithFiles({this, [&row] { row.field->attachKeyboard(); }}, box, box), {55, y});
    // The comparison counts as 1 or 0, so at the lowest value nothing is taken off. A typed number
    // below it stays as it is too.
    putPictureButton(this, "common/cut.png", {this, [&row] { row.set(row.get() - (row.get() > row.lowest)); }},
                     {42, y});
    row.add = putPictureButton(this, "common/add.png",
                               {this, [&row] { row.set(row.get() + (row.get() < row.highest)); }}, {68, y});
    row.max = putPictureButton(this, "common/max.png", {this, [&row] { row.set(row.highest); }}, {81, y});
}

// Returning true refuses the text. The length includes what is already there: with two digits in
// the field, a pasted 45 would make four and is turned away.
bool UpgradeAutoEnhanceDlg::onTextFieldInsert(TextField* field, const std::string& text) {
    if (text == "\n") return false;
    return text.find_first_not_of("0123456789") != std::string::npos ||
           field->getCharCount() + int(text.size()) > mostDigits;
}

bool UpgradeAutoEnhanceDlg::acceptTyped() {
    // An emptied count reads as 0 and becomes 1. A level that is too low passes here and is judged
    // on confirming.
    if (count_.get() < 1) count_.set(1);
    if (level_.get() > level_.highest)
        refuse(format("等级最大数不得超过%d", level_.highest));
    else if (count_.get() > count_.highest)
        refuse(format("使用次数最大数不得超过%d", count_.highest));
    else
        return true;
    return false;
}

void UpgradeAutoEnhanceDlg::onBtnAutoEnhanceClick() {
    if (!acceptTyped()) return;
    // With the piece at level 7, a target of 4 fails here and one of 6 or 7 in the next test, each
    // with its own words.
    if (level_.get() < lowestTarget) return refuse("自动强化目标等级至少为5！");
    if (level_.get() < level_.lowest) return refuse("已强化至目标等级！");
    values_.set("levelNum", level_.get());
    values_.set("countNum", count_.get());
    answer_(values_);
    close();
}
