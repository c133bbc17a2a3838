/*
 * Lays out the buttons for one tab and one mode at creation and keeps neither, so a change of
 * either needs a new bar, which the bag makes. Most presses lead back into the bag; the one for
 * more places is handled here and ends in a request to the server.
 */
#include "UI/pack/PackItemBottomPag.h"

#include "UI/common/kit/ScreenKit.h"
#include "UI/pack/PackDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/PackExtendConfig.h"
#include "logic/DataManager.h"
#include "logic/records/Player.h"

using pack::Mode;
using PackRules::Tab;

static Press switchTo(PackDlg* bag, Mode mode) {
    // The mode is captured by value, so one function serves for entering a batch and, with Browse,
    // for leaving it.
    return {bag, [bag, mode] { bag->onRefreshPackBottom(mode); }};
}

PackItemBottomPag* PackItemBottomPag::create(PackDlg* bag, Tab tab, Mode mode) {
    auto* bar = autoreleased(new PackItemBottomPag(bag));
    bar->setContentSize(ui().getSize(480, 37));
    ui().setLayerPosition(bar, 50, 5);
    if (mode == Mode::Browse)
        bar->createDefaultBottom(bag, tab);
    else
        bar->createConfimBottom(bag, mode);
    return bar;
}

void PackItemBottomPag::createDefaultBottom(PackDlg* bag, Tab tab) {
    putText(this, format("背包空间:%d/%d", model().getCurPackNum(), model().getUser().capacity), {5.5f, 50},
            {.size = 14, .colour = UIAdapter::light, .align = Align::Left});
    putPictureButton(this, "common/add.png", {this, &PackItemBottomPag::onBtnAddPackRoom}, {33, 50});
    if (tab == Tab::Gear)
        putButton(this, "装备分解", switchTo(bag, Mode::Decompose), {60, 50});
    else
        putButton(this, "道具合成", {bag, &PackDlg::onShowPackToComposePage}, {60, 50});
    // Artefacts are kept from the cauldron batch already here; pack::submit turns them away from
    // every batch.
    putButton(this, "批量入鼎", switchTo(bag, Mode::IntoCauldron), {75, 50})->setDisable(tab == Tab::Artefacts);
    putButton(this, "批量卖出", switchTo(bag, Mode::Sell), {90, 50});
}

void PackItemBottomPag::createConfimBottom(PackDlg* bag, Mode mode) {
    if (mode == Mode::IntoCauldron) putText(this, "选择需要入鼎的道具", {16, 50}, {.colour = UIAdapter::light});
    if (mode == Mode::Sell) putButton(this, "全选蓝绿白装备", {bag, &PackDlg::selectAll}, {16, 50}, asWideAsText);
    if (mode == Mode::Decompose)
        putButton(this, "全选蓝绿装备", {bag, &PackDlg::selectAllGreenBlueEquip}, {16, 50}, asWideAsText);
    putButton(this, "确 定", {bag, &PackDlg::onItemSelectConfirmClick}, {65, 50});
    // Going back to Browse rebuilds the grid, and that drops what was chosen.
    putButton(this, "取 消", switchTo(bag, Mode::Browse), {80, 50});
}

void PackItemBottomPag::onBtnAddPackRoom() {
    const User& user = model().getUser();
    // The row is found by the present capacity and holds the new total, not the increase: going
    // from 40 to 45, the question speaks of 5. A capacity of 0 means there is no further step, so
    // it is tested before the price.
    const PackExtendInfo next = tables().getPackExtendConfig()->getPackExtendInfo(user.capacity);
    if (!next.capacity) return notice("背包已达上限");
    if (std::int64_t(user.gold) < next.gold) return notice("仙石不足");
    ask({.title = "扩充背包",
         .text = format("增加背包上限%d格,花费%d仙石,是否继续?", next.capacity - user.capacity, next.gold),
         .yes = pack::requestMorePlaces});
}
