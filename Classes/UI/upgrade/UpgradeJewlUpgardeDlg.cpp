/*
 * Confirms the making of one gem out of several, with a charm as an option. The made gem and its
 * material come in with the caller's values, and the window keeps its own copy of them. A press on
 * the charm switches usesCharm_, and the final press adds that and the split of the material to
 * the copy before it answers.
 */
#include "UI/upgrade/UpgradeJewlUpgardeDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/upgrade/UpgradePieces.h"
#include "core/Openers.h"
#include "logic/Bag.h"
#include "logic/rules/ComposeRules.h"
#include "logic/rules/EmbedRules.h"

static const Opens<&UpgradeJewlUpgardeDlg::create> opener(openers::upgradeJewlUpgardeDlg);

UpgradeJewlUpgardeDlg::UpgradeJewlUpgardeDlg(Node* parent, Callback answer, const Pair& gems)
    : Dialog(parent, Level::thirdPopUp), answer_(std::move(answer)), values_(gems) {}

void UpgradeJewlUpgardeDlg::init() {
    DialogFrame::small(this, {.title = "快速合成"});
    const TextLook caption{.size = 11, .outline = true};
    const int gem = values_.getInt("jewlId");
    ItemCell* made = put(this, ItemCell::create(gem), {28, 48});
    made->setDisable(true);
    // How many it takes, not how many it makes.
    addAmount(made, std::to_string(ComposeRules::gemsForOne));
    putText(this, upgrade::itemInfo(gem).name, {28, 76}, caption);

    const Press toggle{this, &UpgradeJewlUpgardeDlg::onBtnUseItemClick};
    ItemCell* charm = putControl(this, ItemCell::create(EmbedRules::gemCharm, {.press = toggle}), {72, 48});
    // The first picture stays in view. Only the second, laid over it at the same place, is shown
    // and hidden.
    putPicture(charm, "common/gou.png", {32, 32}, 5);
    tick_ = putPicture(charm, "common/gou1.png", {32, 32}, 5);
    tick_->setVisible(false);
    charmText_ = putText(this, "不使用保护符", {72, 76}, caption);
    putButton(this, "合成", {this, &UpgradeJewlUpgardeDlg::onBtnUpgradeClick}, {50, 15});
}

void UpgradeJewlUpgardeDlg::onBtnUseItemClick() {
    // The bag is asked only when the charm is switched on, so switching it off can't be refused.
    if (!usesCharm_ && Bag::count(EmbedRules::gemCharm) < 1) return notice("宝石保护符不足，请去商城购买！");
    usesCharm_ = !usesCharm_;
    tick_->setVisible(usesCharm_);
    // Off again, it reads shorter than at first.
    charmText_->setString(usesCharm_ ? "使用保护符" : "不用保护符");
}

void UpgradeJewlUpgardeDlg::onBtnUpgradeClick() {
    const int material = values_.getInt("src_jewlId");
    // With too few gems left the window closes without an answer, so the caller starts nothing.
    if (Bag::count(material) >= ComposeRules::gemsForOne) {
        const ComposeRules::Spent spent = ComposeRules::gemsSpent(material, ComposeRules::BoundGemsFirst, 1);
        values_.set("useItem", int(usesCharm_));
        values_.set("binding", spent.bound);
        values_.set("unbinding", spent.free);
        answer_(values_);
    }
    close();
}
