/*
 * Lets the player pay with one of two stones to take a gem out of its hole. While the window is
 * being built, addStoneChoice looks at the gem and at the stones in the bag and sets one message
 * with its buttons. The buttons that agree go through onBtnOKClick, which answers and then closes,
 * while the others close without an answer.
 */
#include "UI/upgrade/UpgradeJewlUnembedDlg.h"

#include "UI/common/kit/DialogFrame.h"
#include "UI/upgrade/UpgradePieces.h"
#include "core/Openers.h"
#include "logic/Bag.h"
#include "logic/rules/EmbedRules.h"

static const Opens<&UpgradeJewlUnembedDlg::create> opener(openers::upgradeJewlUnembedDlg);

UpgradeJewlUnembedDlg::UpgradeJewlUnembedDlg(Node* parent, Callback answer, const Pair& gem)
    : Dialog(parent, Level::popUp), answer_(std::move(answer)), slot_(gem.getInt("slot")), gem_(gem.getInt("jewlId")) {}

void UpgradeJewlUnembedDlg::init() {
    DialogFrame::small(this);
    putText(this, "宝石拆卸", {50, 83}, {.size = 14, .colour = UIAdapter::light});
    put(this, ItemCell::create(gem_), {20, 50})->setDisable(true);
    const ItemInfo gem = upgrade::itemInfo(gem_);
    putText(this, gem.name, {37.7f, 63}, {.colour = ui().getColorByItemColorType(gem.color), .align = Align::Left});
    addStoneChoice();
}

void UpgradeJewlUnembedDlg::addStoneChoice() {
    const auto say = [this](const char* text) {
        putText(this, text, {65, 44}, {.colour = UIAdapter::light, .width = 120, .height = 34, .align = Align::Left});
    };
    // The kind of stone is fixed in the button when it is built, so the press sends what the
    // message announced.
    const auto use = [this](bool fine) { return Press(this, [this, fine] { onBtnOKClick(fine); }); };
    const Press cancel{this, &Dialog::close};
    const bool needsFine = EmbedRules::isOverDegreeThreeJewl(gem_);
    // A coarse stone is taken whenever the gem allows it and one is held. With 0 coarse and 2 fine
    // stones, such a gem reaches the last branch, which asks before the better stone is used.
    if (!needsFine && Bag::count(EmbedRules::coarseStone) > 0) {
        say("拆卸需要粗制拆卸石");
        putButton(this, "拆卸", use(false), {50, 16});
    } else if (Bag::count(EmbedRules::fineStone) < 1) {
        say("拆卸石不足，请去商城购买");
        putButton(this, "确定", cancel, {50, 16});
    } else if (needsFine) {
        say("拆卸需要使用精致拆卸石");
        putButton(this, "拆卸", use(true), {50, 16});
    } else {
        say("粗制拆卸石不足，是否使用精致拆卸石？");
        putButton(this, "使用", use(true), {35, 16});
        putButton(this, "取消", cancel, {65, 16});
    }
}

void UpgradeJewlUnembedDlg::onBtnOKClick(bool fineStone) {
    Pair choice;
    choice.set("slot", int(std::uint8_t(slot_)));  // the width of the request
    choice.set("detachType", int(fineStone));
    answer_(choice);
    close();
}
