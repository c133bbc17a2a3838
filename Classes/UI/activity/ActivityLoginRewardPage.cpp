/*
 * Builds the login reward page once from a snapshot of the activity's data: the daily reward on
 * top, the gifts on a timeline, the items of one chosen day, and today's button or notice. Nothing
 * on it is updated in place. Choosing a gift goes to the delegate, which replaces the page with
 * one for that day. Taking the reward sends a request, and the dialog builds a new page when the
 * result arrives.
 */
#include "UI/activity/ActivityLoginRewardPage.h"

#include <algorithm>
#include <ctime>

#include "UI/activity/ActivityDlgDelegate.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ItemCell.h"
#include "UI/common/kit/ScreenKit.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/GameLogic.h"

namespace {

// Fixed items that only lend their pictures: one for the daily reward, the other for each gift on
// the timeline, whatever the data names.
constexpr int couponItem = 499, giftItem = 9076;
constexpr Colour light = UIAdapter::light;

// The date is in the device's time zone. tm_mon counts from 0, hence the + 1.
std::string getDateString(std::time_t time) {
    std::tm date{};
    localtime_r(&time, &date);
    return format("%d月%d日", date.tm_mon + 1, date.tm_mday);
}

std::string countAndName(const ItemPacket& item) {
    return std::to_string(item.itemNum) + tables().getItemConfig()->getItemInfo(item.itemId).name;
}

MultiColorLabel* colouredLine(const std::string& text, Colour base, const MultiColorInforText& run) {
    return MultiColorLabel::createWithMultiColor(text, ui().getSize(12), base, {run}, ui().getSize(360));
}

}  // namespace

ActivityLoginRewardPage::ActivityLoginRewardPage(Dialog* dialog, ActivityDlgDelegate* delegate, int activityId)
    : ActivityPage(dialog), delegate_(delegate), rewards_(activity::readLoginRewards(activity::dataOf(activityId))) {}

ActivityLoginRewardPage* ActivityLoginRewardPage::create(Dialog* dialog, ActivityDlgDelegate* delegate, int activityId,
                                                         int selectedDay) {
    auto* page = autoreleased(new ActivityLoginRewardPage(dialog, delegate, activityId));
    ui().drawFrame(page);
    ui().drawFrameInRect(page, ui().getSize(12, 40, 456, 180));
    page->showDailyRewards();
    const auto& gifts = page->rewards_.gifts;
    // One gift alone would make the first and the last day equal, and showTimeline() would divide
    // by zero.
    if (gifts.size() > 1) page->showTimeline();
    // Day 0 means that none was chosen. A day that has lost its gift also falls back to the first,
    // since showItemsOf() needs one that exists.
    if (!gifts.empty()) page->showItemsOf(selectedDay && gifts.count(selectedDay) ? selectedDay : gifts.begin()->first);
    page->showToday();
    return page;
}

void ActivityLoginRewardPage::showDailyRewards() {
    Sprite* icon = putPicture(this, GameLogic::sharedGameLogic()->getItemFile(couponItem), {14, 87});
    // The frame goes on after the icon and also gives the size that the icon is fitted to.
    fitInto(icon, putPicture(this, "common/item_bk5.png", {14, 87})->getContentSize());

    const std::string reward = countAndName(rewards_.everyDay);
    put(this, colouredLine("每天登录游戏都可获得" + reward + "奖励", light, {reward, yellow}), units(104, 276));
    putText(this, "保持连续登陆可获取更多奖励", units(104, 254), {.colour = light, .align = Align::Left});
    // The extra reward is announced from the second day in a row.
    if (rewards_.daysInARow >= 2) {
        const std::string text = format("您已经连续登陆了%d天，今天可以获得额外%s", rewards_.daysInARow,
                                        countAndName(rewards_.forDaysInARow).c_str());
        put(this, colouredLine(text, green, {"今天可以获得", light}), units(104, 244));
    }
    putText(this, "在指定的天数登陆游戏还有额外的大奖相送！", {33, 70.5f}, {.colour = yellow});
}

void ActivityLoginRewardPage::showTimeline() {
    constexpr float left = 65, length = 340;
    const double first = rewards_.gifts.begin()->first, last = rewards_.gifts.rbegin()->first;
    // Spreads the days evenly between the first and the last gift. With gifts on days 2, 7 and 12,
    // day 7 gives 340 * 5 / 10 = 170, and its mark stands at 65 + 170 = 235.
    const auto along = [=](int day) { return float(length * (day - first) / (last - first)); };

    putPicture(this, "activity/one/date_progresser.png", {48.5f, 59});
    // The bar begins before the first mark and ends at the edge of today's, from the last day on behind the last one.
    // Its picture is two design units wide, so its scale is also half its length.
    const float half = rewards_.today < last ? std::max(0.f, along(rewards_.today) / 2 + 3) : length / 2 + 11;
    // In the same example, with today the 7th, half is 170 / 2 + 3 = 88. Centred at 52 + 88 = 140,
    // the bar reaches from 52 to 228, just short of the mark at 235. On day 1 the sum would be
    // negative, and max() leaves a bar of no length.
    putPicture(this, "activity/one/coupon_progresser.jpg", units(52 + half, 170.5f))->setScaleX(half);
    for (const auto& [day, gift] : rewards_.gifts) showGift(day, left + along(std::max(day, 1)));
}

void ActivityLoginRewardPage::showGift(int day, float x) {
    using enum activity::LoginRewards::State;
    constexpr std::time_t secondsADay = 86400;
    const int shownAs = std::max(day, 1);  // a gift of day 0 stands at the first day
    // The mark tells only whether the day has come. Whether the gift was taken or missed is shown
    // by the stamp on the cell below.
    putPicture(this, rewards_.today < shownAs ? "activity/one/empty_hole.png" : "activity/one/coupon_atained_icon.png",
               units(x, 172));
    putPicture(this, "activity/one/small_triangle.png", units(x, 180));
    // The start is day 1 itself, so day 3 lies two days after it.
    putText(this, getDateString(rewards_.start + (shownAs - 1) * secondsADay), units(x, 188),
            {.size = 10, .colour = light});

    // Passes on the gift's own day and not shownAs, because create() looks that day up among the
    // gifts.
    const Press choose(this, [this, day] { delegate_->onBtnCouponItemClickOnLoginRewardPageCallBack(day); });
    putControl(this, ItemCell::create(giftItem, {.press = choose}), units(x, 136))->setTag(day);
    const auto state = rewards_.gifts.at(day).state;
    if (state == ToCome) return;
    putPicture(this, state == Taken ? "activity/one/coupon_atained_tip.png" : "activity/one/coupon_missed_tip.png",
               units(x + 5, 141), 2);
}

// The day must have a gift, or at() throws. create() sees to that.
void ActivityLoginRewardPage::showItemsOf(int day) {
    putPicture(this, "common/bk_title.png", {50, 34})->setScaleX(0.94f);
    putText(this, format("第%d天", day), {9, 28}, {.size = 14, .colour = light});
    putText(this, "大礼包", {9, 20}, {.size = 14, .colour = light});
    putPicture(this, "shop/cut_line.png", {15, 24});
    putItemStrip(rewards_.gifts.at(day).items, {72, 44, 392, 54}, /*gap*/ 5);
}

void ActivityLoginRewardPage::showToday() {
    // Captures nothing of the page, which may be replaced before the answer comes. The dialog
    // hears of the result through EventType_ActResult.
    const auto takeReward = [] { GameLogic::sharedGameLogic()->sendActRequest("getFourteenReward"); };
    if (rewards_.takenToday)
        putText(this, "奖励已经通过邮件发送，请注意查收", {50, 8}, {.colour = green});
    else
        putPictureButton(this, "activity/one/coupon_button_icon.png", takeReward, {50, 7});
}
