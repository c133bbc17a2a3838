/*
 * Shows the ranking five layers at a time and lets the player travel to one of them. The dialog
 * builds its buttons first, then registers for events and asks for the first page. Each ranking
 * answer replaces the rows and sets start_ and total_, from which the paging buttons work out
 * their next request. Every way to a layer ends in leaveFor, which sends the jump and closes the
 * dialog.
 */
#include "UI/lockevil/LockEvilRankDlg.h"

#include <algorithm>

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/DialogFrame.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/lockevil/LockEvilRequests.h"
#include "UI/lockevil/LockEvilTowerMainPanel.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/TowerConfig.h"
#include "logic/DataManager.h"
#include "logic/records/LockEvil.h"

namespace {
constexpr int pageSize = 5;

TextLook column(float width) {
    return {.colour = UIAdapter::light, .width = width, .align = Align::Left};
}
}  // namespace

void LockEvilRankDlg::init() {
    Node* background = DialogFrame::full(this, {.title = "镇妖榜", .closeByTouchOut = false}).background;
    const auto [width, height] = background->getContentSize();
    const Rect header(0.01f * width, 0.75f * height, 0.98f * width, 0.15f * height);
    const Rect list(0.01f * width, 0.1f * height, 0.98f * width, 0.65f * height);
    ui().drawFrameInRect(background, header);
    ui().drawFrameInRect(background, list);
    // Holds nothing but the rows, so that a new page can clear it without touching the frames and
    // buttons.
    rows_ = put(this, Node::create(), {1, 10});
    rows_->setContentSize({list.width, list.height});

    const CTLockEvilTowerInfo& tower = model().getLockEvilTowerObject();
    putText(this, format("个人挑战记录：第%d层", tower.my_historyLayerRecord), {25, 82.5f}, column(180));
    putText(this, format("当前封神层数：第%d层", tower.my_todayLayerRecord), {63, 82.5f}, column(180));
    const int own = tower.my_deamon_layer;
    // A layer of 0 means that he guards none, so there is nowhere to go.
    putButton(this, "我的位置", {this, [this, own] { leaveFor(own); }}, {20, 5.5f})->setDisable(own == 0);
    previous_ = putButton(this, "上一页", {this, &LockEvilRankDlg::showPrevious}, {40, 5.5f});
    next_ = putButton(this, "下一页", {this, &LockEvilRankDlg::showNext}, {60, 5.5f});
    putButton(this, "返回", {this, &Dialog::close}, {80, 5.5f});

    registerEvent(EventType_LockEvilEvent);
    lockEvil::requestRanking(0, pageSize);
}

// The same event carries the answers to all requests about the tower, so the others are dropped
// here.
void LockEvilRankDlg::onEventFired(EventType, IPair* payload) {
    if (payload->getInt("type") != lockEvil::Ranking) return;
    total_ = payload->getInt("all_len");
    start_ = payload->getInt("idx");
    // With 12 layers and a start of 10, "previous" is open and "next" is shut, because 10 + 5
    // reaches past 12.
    previous_->setDisable(start_ < pageSize);
    next_->setDisable(start_ + pageSize >= total_);
    rows_->removeAllChildren();
    const auto& ranking = model().getLockEvilRankList();
    // The announced length is held against the list and the page, so no row is read beyond the end
    // of the list.
    const int count = std::min({payload->getInt("len"), int(ranking.size()), pageSize});
    for (int i = 0; i < count; ++i) addRow(i, ranking[i]);
}

void LockEvilRankDlg::addRow(int index, const CTLockEvilRankInfo& rank) {
    // Rows are placed from the top down: index 0 lies at 80 percent of the height, index 4 at 0.
    Node* row = put(rows_, Node::create(), {0, 100 - 100.f * float(index + 1) / pageSize});
    row->setContentSize({rows_->getContentSize().width, rows_->getContentSize().height / pageSize});
    const auto putName = [row](const std::string& name, float left, float width) {
        put(row, cutLine(name, ui().getSize(width), ui().getSize(12), UIAdapter::light), {left, 50});
    };
    const int layer = rank.sealLevel;
    putPicture(row, "LockEvilTower/rankitem_line.png", {50, 0});
    putText(row, format("%d层", layer), {10, 50}, column(60));
    // Layers without an item in the tower table get neither cell nor item name.
    if (const int item = tables().getTowerConfig()->getTowerInfoByLayer(layer).itemId) {
        ItemCell* cell = put(row, ItemCell::create(item), {15, 50});
        cell->setScale(0.6f);
        cell->setDisable(true);
        putName(tables().getItemConfig()->getItemInfo(item).name, 22.2f, 114);
    }
    putName(rank.pname.empty() ? "无" : rank.pname, 47.2f, 106);
    putText(row, format("Lv.%d", rank.plevel), {77, 50}, column(60));
    putControl(this, row, ui().createCommonButton("前 往", {this, [this, layer] { visitLayer(layer); }}), {86, 50});
}

void LockEvilRankDlg::showPrevious() {
    lockEvil::requestRanking(std::max(0, start_ - pageSize), pageSize);
}

// Goes back to the first page when there is no further one. That also covers a press before the
// first answer, while total_ is still 0.
void LockEvilRankDlg::showNext() {
    lockEvil::requestRanking(start_ + pageSize < total_ ? start_ + pageSize : 0, pageSize);
}

// Only layers up to today's record can be visited.
void LockEvilRankDlg::visitLayer(int layer) {
    if (layer > model().getLockEvilTowerObject().my_todayLayerRecord) return notice("您今天还没有封印此层，无法前往。");
    leaveFor(layer);
}

void LockEvilRankDlg::leaveFor(int layer) {
    LockEvilTowerMainPanel::gotoLayer(layer);
    close();
}
