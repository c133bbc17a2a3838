/*
 * Builds the top-up page in one pass: the frame, the player's own standing, the rewards of the
 * best places on the left and the tiers of amounts on the right. The rewards come from the
 * activity's data, while the ranks, names and totals come from the model's ranking. Both are read
 * while the page is built, so new figures show only on a new page.
 */
#include "UI/activity/ActivityRankPayPage.h"

#include "UI/common/kit/CutLine.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/RowList.h"
#include "UI/shop/ShopDlg.h"
#include "base/Log.h"
#include "core/Lang.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Activity.h"

namespace {

// In points, as the background has its rows.
const Size rowSize(464, 77);
// The width is in design units, but the step is in percents of the row: 14.5% of 464 points sets
// the items about 67 points apart.
constexpr float itemWidth = 32, itemStep = 14.5f;

std::string picture(const std::string& name) {
    return "activity/rechargereward/" + name + ".png";
}

}  // namespace

ActivityRankPayPage* ActivityRankPayPage::create(Dialog* dialog, int activityId) {
    auto* page = autoreleased(new ActivityRankPayPage(dialog));
    const activity::TopUpRewards rewards = activity::readTopUpRewards(activity::dataOf(activityId));
    page->showFrame();
    page->showOwnStanding();
    int place = 0;
    // Places are counted from 1, because showPlace() uses the number both for the row's height and
    // as the key into the ranking's users.
    for (const ItemPackets& items : rewards.places) page->showPlace(++place, items);
    page->showTiers(rewards.tiers);
    return page;
}

void ActivityRankPayPage::showFrame() {
    putPicture(this, picture("bg"), {50, 50});
    putPicture(this, picture("rankTip"), {25.57f, 92.27f});
    putPicture(this, picture("chargeTip"), {74.96f, 92.16f});
    // Opens the shop and leaves the dialog standing, unlike leaveForShop().
    const Press topUp(this, [this] { openShop(ShopDlg::topUpTab); });
    const std::string text = Lang::sharedLang()->convertTaiwanWord("立即充值");
    putControl(this, ui().createFlexibleTextButton(text, topUp, 80, eButtonStyle2), {74.93f, 8.74f});
    putText(this, "仅计算在商城充值页\n进行充值的仙石数量", {91.5f, 8.5f}, {.size = 8, .colour = green});
}

void ActivityRankPayPage::showOwnStanding() {
    const ActRankPayData& ranking = model().getActRankPayData();
    // A rank outside 1 to 5 shows the picture "rank_-1" in place of a number.
    const bool isPlaced = ranking.my_rank >= 1 && ranking.my_rank <= 5;
    putPicture(this, picture(format("rank_%d", isPlaced ? ranking.my_rank : -1)), {25.78f, 8.18f});
    putText(this, "您已充值", {42.95f, 8.55f}, {.size = 15});
    putPicture(this, "icon/gold.png", {52.26f, 8.1f});
    putText(this, std::to_string(ranking.my_total), {54.57f, 8.08f}, {.size = 13, .align = Align::Left});
}

void ActivityRankPayPage::showPlace(int place, const ItemPackets& items) {
    Layer* row = Layer::create();
    row->setContentSize(rowSize);
    // Rows go downwards from the first place: place 1 stands at 415, place 2 at 338 and place 5 at
    // 107, level with the bottom of the list of tiers.
    row->setPosition(10, 415 - rowSize.height * float(place - 1));
    addChild(row);
    for (std::size_t i = 0; i < items.size(); ++i)
        putControl(this, row, createItem(items[i], itemWidth), {26.9f + itemStep * float(i), 50});

    const auto& users = model().getActRankPayData().users;
    const auto holder = users.find(place);
    // A place that nobody holds yet still shows its items, just without a name and a total.
    if (holder == users.end()) return;
    const std::string name = GameLogic::filterUserNameOfServer(holder->second.name);
    // A long name is cut at 28% of the row, about 130 points, to stay within its column.
    put(row, cutLine(name, rowSize.width * 0.28f, ui().getSize(11), UIAdapter::light), {74.26f, 67.91f})
        ->setOutline(true);
    putPicture(row, "icon/gold.png", {75.05f, 25.88f});
    putText(row, std::to_string(holder->second.total), {78.67f, 26.38f},
            {.size = 11, .colour = UIAdapter::light, .align = Align::Left, .outline = true});
}

void ActivityRankPayPage::showTiers(const std::vector<activity::ChargeInfo>& tiers) {
    if (tiers.empty()) {
        putText(this, Lang::sharedLang()->convertTaiwanWord("暂时没有充值奖励信息"), {75, 50});
        return;
    }
    RowList* list = RowList::create(this, {.size = {rowSize.width, 390}, .cell = rowSize});
    list->setPosition(485, 107);
    // The tiers and the total are copied into the callback, so rows built later, while scrolling,
    // agree with the first ones. It needs no page pointer, since createItem() and picture() belong
    // to no object.
    list->setRows(int(tiers.size()), [list, tiers, total = model().getActRankPayData().my_total](Node* row, int index) {
        const auto& [amount, items] = tiers[index];
        putPicture(row, picture("itemBg"), {50, 50});
        for (std::size_t i = 0; i < items.size(); ++i)
            list->putControl(row, createItem(items[i], itemWidth), {12.67f + itemStep * float(i), 50});
        // That exactly the amount is not enough came with the game.
        const bool isReached = std::int64_t(total) > amount;
        // For a tier of 500, a total of 500 still reads "500/500", and 501 is the first that
        // counts as reached.
        putText(row, isReached ? "已达成" : format("%u/%d", total, amount), {75.95f, 46.11f},
                {.size = 10, .colour = isReached ? green : Colour::white, .align = Align::Left});
    });
}
