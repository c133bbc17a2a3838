/*
 * Draws the page of activity points: the bar with its boxes, the award of the chosen box and the
 * list of tasks. The points, taken awards and task counts come from the model's active data, while
 * names, scores and award items come from the config tables. The page is drawn once for the box
 * given to create; presses on a box or on the claim button are passed to delegate_. A task's
 * button leads to another page, to a dungeon list or on a walk to a building, as
 * onBtnActiveTaskClick decides.
 */
#include "UI/daily/DailyActivePage.h"

#include <algorithm>

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/daily/DailyPageDelegates.h"
#include "UI/daily/DailyTexts.h"
#include "base/Log.h"
#include "config/ActiveAwardConfig.h"
#include "config/ActiveTaskConfig.h"
#include "config/ConfigManager.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Player.h"
#include "logic/rules/ActivityRules.h"

using namespace ActivityRules;

namespace {

// The table of tasks has no texts for these.
constexpr int unlistedTasks[] = {11, 12, 13, 104, 111, 112};

// The houses in the second city whose people have tasks to give.
constexpr int emeiHouse = 13315, kunlunHouse = 13571, yamen = 529, clanHostel = 518;

// Box 0 has its award in row 200, box 3 in row 203.
constexpr int firstAwardRow = 200;
constexpr float boxWidth = 31, cellWidth = 36;
constexpr Colour light = UIAdapter::light;

NewbieLogic& newbie() {
    return *NewbieLogic::sharedNewbieLogic();
}

void walkToOwnSect() {
    // The two camps have their own house each. A player without a camp is told to join one instead
    // of being sent anywhere.
    switch (model().getUser().country) {
        case 0:
            return daily::walkTo(emeiHouse);
        case 1:
            return daily::walkTo(kunlunHouse);
        case noCamp:
            return notice("请加入一个阵营");
    }
}

}  // namespace

void DailyActivePage::init() {
    setContentSize(ui().getSize(440, 267));
    ui().setPosition(this, 4.2f, 6.5f);
    // The layer must exist before the next calls, since the bar, the boxes and the award are all
    // put into it.
    addChild(top_ = ui().createLayer(438, 98));
    ui().setLayerPosition(top_, 50, 82.5f);
    showBar();
    // The server numbers awards from 1 and the page counts boxes from 0, so award 1 becomes box 0.
    for (const auto& [number, taken] : model().getActiveData().isAwardList) showAwardBox(number - 1);
    showAward();
    showBottom();
}

// -- The points and their awards

void DailyActivePage::showBar() {
    const int points = model().getActiveData().currActive;
    putPicture(top_, "daily/activity_title.png", {34, 85});
    putText(top_, std::to_string(points), {38, 85}, {.colour = light});

    Sprite* bar = putPicture(top_, "daily/active.png", {35.2f, 56});
    const float fraction = daily::barFraction(points);
    // The fill is placed by its centre, so the centre moves with half the fraction to keep the
    // left end still. At a fraction of 0.5 the centre is at 26.2 and the fill reaches from 1.2 to
    // 51.2.
    Sprite* fill = putPicture(bar, "daily/act_content.jpg", {50 * fraction + 1.2f, 41});
    // Stretches the fill to its share of the bar's width: for a bar 400 wide, a fill 8 wide and a
    // fraction of 0.5, the scale is 400 * 0.5 / 8 = 25.
    fill->setScaleX(bar->getContentSize().width * fraction / fill->getContentSize().width);
    for (int box = 0; box < countReachedAwards(); ++box)
        putPicture(top_, "daily/active_full.png", {5.9f + 9.75f * float(box), 53.6f}, 99);
}

void DailyActivePage::showAwardBox(int box) {
    // Two neighbouring boxes share a picture through the integer division below: boxes 0 and 1
    // show item 22, boxes 2 and 3 item 23, and box 6 item 25.
    constexpr int firstBoxItem = 22;
    const float x = 6 + 9.7f * float(box);
    putText(top_, std::to_string(pointsForAward(box)), {x, 69}, {.colour = light});
    const ItemCellLook look{.frame = "common/item_bk.png",
                            .size = ui().getSize(boxWidth),
                            .animated = true,
                            .press = {this, [this, box] { delegate_->onBtnBoxClick(box); }}};
    putControl(this, top_, ItemCell::create(firstBoxItem + box / 2, look), {x, 27}, 3)->setTag(box);
    if (box == box_) putPicture(top_, "common/item_bk5.png", {x, 27}, 3)->setScale(0.71f);
}

void DailyActivePage::showAward() {
    const ActiveAwardInfo award = tables().getActiveAwardConfig()->GetActiveAwardInfoById(firstAwardRow + box_);
    putPicture(top_, "daily/reward_title.png", {84.6f, 85});
    // The row of items is centred on 84.6 with steps of 9.6. One item stands at 84.6, two at 79.8
    // and 89.4, three at 75, 84.6 and 94.2. An entry with an id below 1 is skipped but keeps its
    // place, as x depends on i and num.
    for (int i = 0; i < award.num; ++i)
        if (award.itemList[i] >= 1)
            showAwardItem(int(award.itemList[i]), award.itemNumList[i], 75 + 4.8f * float(2 * i + 3 - award.num));

    const bool isTaken = isAwardTaken(box_);
    const Press claim(this, [this] { delegate_->onBtnGetAwardClick(); });
    putControl(this, top_, ui().createCommonButton(isTaken ? "已领取" : "领 取", claim), {84.6f, 18})
        ->setDisable(isTaken || model().getActiveData().currActive < award.needScore);
    // The red dot counts over the awards as a whole, so it can show while the chosen box itself
    // has nothing to claim.
    if (countUnclaimedAwards()) putPicture(top_, "daily/red.png", {89.5f, 21.8f}, 99);
}

void DailyActivePage::showAwardItem(int itemId, float count, float x) {
    // These two ids stand for a random gem and a treasure, so they get fixed pictures instead of
    // an item's icon. A count of 0 is shown as a question mark.
    constexpr int anyGem = 9999, anyTreasure = 8888;
    const Size size = ui().getSize(cellWidth, cellWidth);
    Sprite* icon = itemId == anyGem        ? Sprite::create("item/rand_gem.jpg")
                   : itemId == anyTreasure ? Sprite::create("item/p0035.jpg")
                                           : ui().CreateActionSprite(itemId, /*unused*/ nullptr, size);
    fitInto(put(top_, icon, {x, 55}, 2), size);
    fitInto(putPicture(top_, "common/item_bk.png", {x, 55}, 3), size, Fit::Both);
    putText(top_, count == 0 ? "?" : format("%.0f", count), {x + 3.2f, 45},
            {.align = Align::Right, .outline = true, .z = 3});
}

// -- The tasks

void DailyActivePage::showBottom() {
    // The server's first task stands lowest.
    std::vector<ActiveProject> tasks;
    for (const auto& [key, task] : model().getActiveData().activeList)
        if (!std::ranges::count(unlistedTasks, task.activeId)) tasks.push_back(task);
    std::ranges::reverse(tasks);

    ui().drawFrameInRect(this, ui().getSize(-7, -6, 450, 168));
    list_ = RowList::create(this, {.size = ui().getSize(430, 150), .cell = ui().getSize(430, 36.7f)});
    list_->setPosition(ui().getSize(5), ui().getSize(9));
    list_->setRows(int(tasks.size()), [this, tasks](Node* row, int index) { showTask(row, tasks[index]); });
}

void DailyActivePage::showTask(Node* row, const ActiveProject& task) {
    // Logging in counts as done once, whatever number the server sent. The count also feeds the
    // points column: a score of 5 done twice reads +10.
    const int id = task.activeId, done = id == LogIn ? 1 : task.makeActiveNum;
    const ActiveTaskInfo info = tables().getActiveTaskConfig()->GetActiveTaskInfoById(id);
    const auto putColumn = [row](const std::string& text, float x, Colour colour) {
        putText(row, text, {x, 46}, {.size = 14, .colour = colour, .align = Align::Left});
    };
    putColumn(info.name, 4.7f, light);
    putColumn(format("%d/%d", done, task.totalActive), 30.2f, done == task.totalActive ? Colour{0, 255, 0} : light);
    putColumn(format("+%d活跃", info.activeScore * done), 55.8f, light);
    putPicture(row, "daily/line.png", {50, 0});
    // Being online and logging in lead nowhere, so their rows end without a button.
    if (id == StayOnline || id == LogIn) return;
    list_->putButton(row, "查 看", {this, [this, id] { onBtnActiveTaskClick(id); }}, {85.1f, 46})
        ->setDisable((id == BuyBook && !newbie().isBookMenuOpen()) ||
                     (id == VisitTavern && !newbie().isHotelMenuOpen()));
}

void DailyActivePage::onBtnActiveTaskClick(int taskId) {
    using daily::Destination;
    // The condition is optional: a destination given without one counts as open.
    const auto goTo = [this](Destination destination, bool isOpen = true) {
        isOpen ? delegate_->onBtnGotoOtherPageClick(destination) : notice("功能尚未开放");
    };
    // clang-format off
    switch (taskId) {
        case Practise:        return goTo(Destination::Practice, newbie().isPracticeMenuOpen());
        case Brew:            return goTo(Destination::Cauldron, newbie().isPotMenuOpen());
        case VisitTavern:     return goTo(Destination::Tavern);
        case BuyBook:         return goTo(Destination::Books);
        case Enhance:         return goTo(Destination::Enhance);
        case UseBag:          return goTo(Destination::Bag);
        case Purify:          return goTo(Destination::Purify);
        case Buy:             return goTo(Destination::Shop);
        case Trial:           return goTo(Destination::Trial, newbie().isPvpLilianMenuOpen());
        case Sect:            return walkToOwnSect();
        case Yamen:           return daily::walkTo(yamen);
        case ClanErrand:      return daily::walkTo(clanHostel);
        case Copy:
        case TeamCopy:        return delegate_->onBtnCopyClick(CopyKind::Copies);
        case Formation:       return delegate_->onBtnCopyClick(CopyKind::Formations);
        case IdleFight:       return goTo(Destination::IdleSpot);
        case PracticeSpeedUp: return goTo(Destination::Practice, newbie().isHookMenuOpen());  // came with the game
    }
    // clang-format on
}
