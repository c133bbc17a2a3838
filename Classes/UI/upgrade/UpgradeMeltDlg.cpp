/*
 * Shows a trump's rank and melting progress, and sends requests to raise its rank or to melt other
 * trumps and stacks into it. The page has two states, fixed when it is built: beside the picker,
 * or spread over the whole width with the materials on the right. To change state it slides its
 * halves and the picker, then reports the new state to the delegate. Chosen trumps gather in
 * chosen_ until the confirm button sends them together, while a stack is sent by itself after a
 * pop-up has asked for the amount.
 */
#include "UI/upgrade/UpgradeMeltDlg.h"

#include <algorithm>

#include "UI/common/kit/RowList.h"
#include "UI/upgrade/UpgradeMeltSelectDlg.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Pack.h"
#include "logic/rules/MeltRules.h"
#include "logic/rules/UpgradeRules.h"
#include "scene/Motions.h"

constexpr float halfWidth = 240;
// One for each level, clockwise from the upper right.
constexpr Point spheres[] = {{72, 83},    {84, 67}, {82, 47.5f}, {64.5f, 34}, {36.5f, 34},
                             {17, 47.5f}, {16, 67}, {27, 83},    {49.5f, 90}};

// The state comes in as the number that slideTo reports: 0 is Picking, and any other value is
// ChoosingMaterials.
UpgradeMeltDlg::UpgradeMeltDlg(Dialog* dialog, UpgradeDelegate* delegate, int itemId, int pageState, Page* picker)
    : UpgradePage(dialog, delegate, itemId), state_(pageState ? ChoosingMaterials : Picking), picker_(picker) {}

// --- Layout

void UpgradeMeltDlg::init() {
    left_ = addHalf(0);
    right_ = addHalf(halfWidth);
    addTrump();
    addProgress();
    addButtons();
    // Beside the picker the right half stays empty until slideTo fills it.
    if (state_ == Picking) return;

    // Twice the width that UpgradePage gave it, and centred anew, so the left half covers the
    // picker's place. The picker waits hidden one half further left, because slideTo(Picking)
    // moves it right by just that distance.
    setContentSize(ui().getSize(2 * halfWidth, 290));
    ui().setLayerPosition(this, 50, 45);
    picker_->setVisible(false);
    picker_->setPositionX(picker_->getPosition().x - ui().getSize(halfWidth));
    addMaterials();
}

Node* UpgradeMeltDlg::addHalf(float x) {
    Layer* half = ui().createLayer(halfWidth, 290);
    addChild(half);
    half->setPosition(ui().getSize(x), 0);
    return half;
}

void UpgradeMeltDlg::addTrump() {
    putPicture(left_, "upgrade/melt_pattern.jpg", {50, 62});
    const int level = MeltRules::level(piece_, item_);
    // With a melting level of 2 and a rank of 4, spheres 0 and 1 get picture 3, spheres 2 and 3
    // get picture 2, and the other five get picture 1.
    for (int sphere = 0; sphere < int(std::size(spheres)); ++sphere) {
        // Filled by melting, opened by ranking up, or still closed.
        const int look = sphere < level ? 3 : sphere < piece_.trump.currentLevel ? 2 : 1;
        putPicture(left_, format("upgrade/melt_sphere_%d.png", look), spheres[sphere]);
    }
    putPiece(left_, {50, 62});
    putText(left_, item_.name, {50, 48}, {.size = 11, .colour = UIAdapter::light, .outline = true});
}

void UpgradeMeltDlg::addProgress() {
    Sprite* track = putPicture(left_, "upgrade/melt_progress_bar.png", {50, 23});
    const auto [done, needed] =
        piece_.eqId ? MeltRules::progress(piece_.trump.currentExp, item_.color) : MeltRules::Progress();
    putText(left_, format("%u/%u", done, needed), {50, 23}, {.size = 10, .colour = UIAdapter::light, .outline = true});
    // With nothing done there is no bar to draw, and the division by the needed amount isn't
    // reached.
    if (!done) return;
    // The track's picture has an ornament at either end.
    const float length = track->getContentSize().width - ui().getSize(50);
    // The bar hangs by its left edge, 25 units in, so that scaling lets it grow to the right only.
    // At 30 of 120 it covers a quarter of the length between the ornaments.
    Sprite* bar = putPicture(track, "fighter/exp_content.png", {0, 50});
    bar->setAnchor({0, 0.5f});
    bar->setPositionX(ui().getSize(25));
    bar->setScaleX(length * float(done) / float(needed) / bar->getContentSize().width);
}

void UpgradeMeltDlg::addButtons() {
    const auto add = [this](const char* text, float x, Press press) {
        putControl(this, left_, ui().createCommonButton(text, std::move(press)), {x, 13.5f});
    };
    if (state_ == Picking) {
        add("熔 炼", 35, {this, &UpgradeMeltDlg::onBtnMeltClick});
        add("升 阶", 65, {this, &UpgradeMeltDlg::onBtnUpgradeClick});
    } else {
        add("确 定", 35, {this, &UpgradeMeltDlg::onBtnMeltConfirmClick});
        add("取 消", 65, {this, [this] { slideTo(Picking); }});
    }
    putText(left_, state_ == Picking ? "有副本中最高品质的装备能熔炼" : "作为熔炼材料使用的法宝将会消失", {50, 4.5f},
            {.size = 11, .colour = palette::green});
}

void UpgradeMeltDlg::addMaterials() {
    ui().drawFrameInRect(right_, ui().getSize(2, 2, 236, 278));
    putPicture(right_, "upgrade/select_title.png", {50, 90})->setScale(1.2f);
    putText(right_, "选择熔炼材料", {50, 90}, {.size = 14, .colour = UIAdapter::light});

    // The trump that is being melted into must not be its own material. Sorting by number gives
    // the grid the same order each time it is built.
    std::vector<int> trumps = UpgradeRules::pieces(UpgradeRules::Melt, /*fighterId*/ 0);
    std::erase(trumps, pieceId_.itemId);
    std::ranges::sort(trumps);
    std::vector<Bag::Cell> stacks;
    // Crystals come before essence, and within each the unbound cells come before the bound ones.
    // A material that the model doesn't hold adds no cells.
    for (const int material : {MeltRules::crystal, MeltRules::essence})
        if (const PileItem* stack = model().findItem(material))
            for (const bool bound : {false, true})
                std::ranges::copy(Bag::cells(*stack, bound), std::back_inserter(stacks));

    const Size cell = Sprite::create("common/item_bk5.png")->getContentSize();
    RowList* grid =
        RowList::create(nullptr, {.size = ui().getSize(216, 234), .cell = cell, .columns = 4, .gap = ui().getSize(2)});
    putControl(this, right_, grid, {})->setPosition(ui().getSize(13), ui().getSize(6));
    // Trumps fill the first places and stacks follow. With 3 trumps, index 4 is the second stack.
    // The lambda has its own copies of both lists, so it doesn't lean on locals that end with this
    // method.
    grid->setRows(int(trumps.size() + stacks.size()), [=, this](Node* row, size_t index) {
        const bool isTrump = index < trumps.size();
        grid->putControl(row, isTrump ? createTrumpCell(trumps[index]) : createStackCell(stacks[index - trumps.size()]),
                         {50, 50});
    });
}

ItemCell* UpgradeMeltDlg::createTrumpCell(int itemId) {
    ItemCell* cell = upgrade::pieceCell(GameLogic::sharedGameLogic()->getEquipmentByItemId(itemId), {});
    addWearer(cell, upgrade::pieceNamed(itemId).fighterId);
    Sprite* highlight = putPicture(cell, "pack/item_highlight.png", {0, 0}, 6);
    highlight->setScale(0.9f, 0.7f);
    highlight->setOpacity(150);
    highlight->setVisible(false);
    cell->setPress({this, [=, this] { onBtnMaterialClick(itemId, highlight); }});
    return cell;
}

ItemCell* UpgradeMeltDlg::createStackCell(const Bag::Cell& stack) {
    // Copies the trump's identity and leaves the page out, because the pop-up may answer after
    // this page has been replaced.
    const auto melt = [trump = pieceId_](Pair& choice) {
        upgrade::requestMeltStack(trump,
                                  {choice.getInt("itemId"), choice.getInt("num"), choice.getInt("binding") != 0});
    };
    const Press askCount{this, [=, this] { UpgradeMeltSelectDlg::create(getParent(), stack, melt); }};
    ItemCell* cell = ItemCell::create(stack.itemId, {.bound = stack.bound, .press = askCount});
    cell->setTag(stack.itemId);
    addAmount(cell, std::to_string(stack.count));
    return cell;
}

// --- Handlers

// The dialog builds the page in its new state once everything has arrived.
void UpgradeMeltDlg::slideTo(State state) {
    // The first call sets the flag and goes on, and later ones return here. Nothing clears it,
    // since this page's last act is to report its arrival.
    if (std::exchange(sliding_, true)) return;
    // The materials have to be in the right half before it moves into view. On the way back they
    // are there already, from init.
    if (state == ChoosingMaterials) addMaterials();
    // A maker of motions, because each of the three nodes needs one of its own.
    const auto slide = [state] {
        return MoveBy::create(0.5f, {ui().getSize(state == Picking ? halfWidth : -halfWidth), 0});
    };
    const auto arrive = [this, state] {
        Pair choice;
        choice.set("pageState", int(state));
        choice.set("itemId", pieceId_.itemId);
        delegate_->onBtnStatePage(choice);
    };
    // On the way back init has hidden the picker, so it must be shown before it slides in.
    picker_->setVisible(true);
    picker_->runMotion(slide());
    right_->runMotion(slide());
    // Only this half carries the report, so that the delegate hears of the arrival once. All three
    // motions take the same half second.
    left_->runMotion(Sequence::create({slide(), Call::create({this, arrive})}));
}

void UpgradeMeltDlg::onBtnMeltClick() {
    if (pieceId_.itemId) return slideTo(ChoosingMaterials);
    CommonUI::sharedCommonUI()->showMsgDlg("请选定需要熔炼的法宝");
}

void UpgradeMeltDlg::onBtnUpgradeClick() {
    // The button passes under a thumb that taps twice.
    if (sliding_) return;
    if (Bag::count(UpgradeRules::rankCrystal) < 1) return notice("玲珑冰晶数量不足，请去商城购买");
    if (piece_.trump.currentLevel >= UpgradeRules::highestRank) return notice("该法宝已升阶至最高阶段！");
    upgrade::requestRankUp(pieceId_);
}

void UpgradeMeltDlg::onBtnMaterialClick(int itemId, Node* highlight) {
    // Worn trumps are in the grid too, marked with their wearer, and are refused only here.
    if (upgrade::pieceNamed(itemId).fighterId) return notice("装备的法宝不能作为熔炼材料！！！");
    const bool isChosen = std::ranges::count(chosen_, itemId);
    // Switches the trump in or out: erase counts what it removed, and 0 means that it wasn't
    // chosen yet. With 7 and 9 chosen, a press on 7 leaves 9. The highlight then follows the list.
    const auto choose = [=, this] {
        if (!std::erase(chosen_, itemId)) chosen_.push_back(itemId);
        highlight->setVisible(std::ranges::count(chosen_, itemId));
    };
    const Equipment trump = GameLogic::sharedGameLogic()->getEquipmentByItemId(itemId);
    // Only adding a trump may need a question. Taking one back runs at once.
    if (isChosen || !MeltRules::needsConfirmation(trump, upgrade::itemInfo(trump.eqId))) return choose();
    // The highlight goes with its page, and a new page starts with nothing chosen.
    ask("  所选法宝经过了强化，是否确认将其作为熔炼材料？", {highlight, choose});
}

void UpgradeMeltDlg::onBtnMeltConfirmClick() {
    if (sliding_) return;
    if (chosen_.empty()) return notice("尚未选中任何熔炼材料！！！");
    upgrade::requestMeltTrumps(pieceId_, chosen_);
}

void UpgradeMeltDlg::onRepRecv(EventType type, IPair* payload) {
    const int result = payload->getInt("result");
    // The event called an upgrade answers melting, the other one a rise in rank.
    if (type == EventType_Eq_Trump_Upgrade)
        noticeResult(result, {"熔炼成功!", "熔炼失败", "无法熔炼"});
    else
        noticeResult(result, {"升阶成功!", "升级失败", "无法升阶"});
}
