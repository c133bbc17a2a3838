/*
 * Shows a gem's three materials, the protective charm and the count, and requests the upgrade. The
 * page is built from the dialog's choice; a new type, result, rule or count goes back to the
 * dialog, which builds another page. The charm switch is the exception: it changes in place, its
 * state lives here, and it is off on a new page.
 */
#include "UI/pack/ComposeGemPage.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/pack/ComposeDlg.h"
#include "UI/pack/FramedItem.h"
#include "UI/pack/PackRequests.h"
#include "logic/Bag.h"
#include "logic/rules/EmbedRules.h"
#include "scene/Motions.h"

using namespace ComposeRules;

constexpr const char* charmOffHint = "点击启用合成保护";

void ComposeGemPage::init() {
    DropDownBox::Entries levels;
    for (int level = lowestGemLevel; level <= highestGemLevel; ++level)
        levels.push_back({level, "合成" + ui().getChineseNumByNum(level) + "级宝石"});
    addTypes(levels, UIAdapter::light);

    // That up to level 10 the rows show the picture of their kind's second gem came with the game.
    std::vector<Row> rows;
    // The number in a row is how many gems the bag's material yields, rounded down: 7 lower gems
    // give 2. At level 5 the picture is that of the id 3 below the gem's own.
    for (int gem : gems(choice_.type))
        rows.push_back(
            {gem, choice_.type > 10 ? gem : gem - choice_.type + 2, Bag::count(gemMaterial(gem)) / gemsForOne});
    addResults(rows);

    if (choice_.result) showMaterials();
    showAmulet();
    addBottom({{BoundGemsOnly, "仅使用绑定材料"},
               {FreeGemsOnly, "仅使用非绑定材料"},
               {BoundGemsFirst, "优先使用绑定材料"},
               {FreeGemsFirst, "优先使用非绑定材料"}});
}

void ComposeGemPage::showMaterials() {
    const int material = gemMaterial(choice_.result);
    for (int i = 0; i < gemsForOne; ++i) {
        Node* slot = put(this, framedItem(material), {61 + 14 * float(i), 89});
        slot->setScale(materialScale);
        // Slots that the bag cannot fill under the binding rule are greyed from the right: with 2
        // gems held, the third one.
        if (i >= gemsHeld(material, choice_.binding)) putPicture(slot, "common/item_bk5_gray.png", {50, 50});
    }
    // That the frame of the result shows the lower gem, too, came with the game.
    put(this, framedItem(material, "common/item_bk6.png"), {75, 68.7f});
}

void ComposeGemPage::showAmulet() {
    const Press press(this, &ComposeGemPage::onBtnTouchAmulet);
    switch_ = putControl(this, SpriteButton::buttonWithColor(press, ui().getSize(165, 45)), {75, 48});
    put(switch_, framedItem(EmbedRules::gemCharm), {-46, 0});
    putPicture(switch_, "system/open.png", {-12, 0});
    // This lies on the "open" picture at the same place, so the switch changes its look when this
    // one is hidden or shown.
    off_ = putPicture(switch_, "system/close.png", {-12, 0});
    knob_ = putPicture(switch_, "system/round_rot.png", {-20, 0});
    putText(switch_, "宝石保护符", {-25, 40}, {.colour = ui().getColorByItemColorType(4), .align = Align::Left});
    status_ = putText(switch_, "", {4, 0}, {.align = Align::Left});
    hint_ = putText(switch_, charmOffHint, {-25, -42}, {.colour = {0, 255, 0}, .align = Align::Left});
}

void ComposeGemPage::onBtnTouchAmulet() {
    withCharm_ = !withCharm_;
    off_->setVisible(!withCharm_);
    status_->setString(withCharm_ ? "保护中" : "");
    hint_->setString(withCharm_ ? "合成失败时宝石不会消失" : charmOffHint);
    // A second tap within 0.3 seconds would otherwise leave two motions pulling the knob different
    // ways.
    knob_->stopAllMotions();
    // MoveTo takes an absolute place: -0.2 of the width is the -20 at which showAmulet put the
    // knob, and -0.05 lies to the right of it.
    knob_->runMotion(MoveTo::create(0.3f, {(withCharm_ ? -0.05f : -0.2f) * switch_->getContentSize().width, 0}));
}

// --- The count

bool ComposeGemPage::hasGem() const {
    if (!choice_.result) notice("请选择需要合成的宝石");
    return choice_.result != 0;
}

int ComposeGemPage::getMaxCount() const {
    // Unlike the numbers in the rows, this counts by the binding rule: 8 gems held under it allow
    // 2. Callers ask hasGem first, as the material is derived from the chosen result.
    return gemsHeld(gemMaterial(choice_.result), choice_.binding) / gemsForOne;
}

void ComposeGemPage::onBtnCut() {
    if (hasGem()) ComposePage::onBtnCut();
}

void ComposeGemPage::onBtnAdd() {
    if (!hasGem()) return;
    if (choice_.count >= getMaxCount()) return notice("已到最大合成数");
    dialog_->chooseCount(choice_.count + 1);
}

void ComposeGemPage::onBtnMax() {
    if (!hasGem()) return;
    const int most = getMaxCount();
    // A maximum of 0 is refused here, so this button does not set the count to 0.
    if (most == 0 || most == choice_.count) return notice("已到最大合成数");
    dialog_->chooseCount(most);
}

void ComposeGemPage::onBtnComfirm() {
    if (!hasGem()) return;
    // The cut button can bring the count down to 0.
    if (choice_.count < 1) return notice("合成数量不正确");
    // The count starts at 1 even if the bag holds fewer than three gems, and it is kept while the
    // bag shrinks after a success, so it is checked again here.
    if (choice_.count > getMaxCount()) return notice("无法合成那么多高级宝石");
    const int material = gemMaterial(choice_.result);
    // The request names the lower gem and what gemsSpent makes of the count, not the result and
    // the count themselves.
    pack::requestComposeGems(material, gemsSpent(material, choice_.binding, choice_.count), withCharm_);
}
