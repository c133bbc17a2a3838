/*
 * Builds a page about the VIP level that follows the player's present one. init() settles that
 * level in level_, looks up its table row once and hands the same row to four functions, which
 * draw the goal, the bar, the privileges and the gift. They share level_, so it has to be set
 * before any of them runs. With the present level at 15, level_ is 16, and the texts then say that
 * the top is reached. The figures are read while the page is built and do not follow later
 * changes.
 */
#include "UI/activity/ActivityVipPage.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/shop/ShopDlg.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ScreenTables.h"
#include "config/VipActiveConfig.h"
#include "core/Lang.h"
#include "core/StringUtil.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Activity.h"
#include "logic/records/Player.h"

namespace {

constexpr int topLevel = 15;
constexpr char atTopText[] = "您已经成为十五级VIP";
constexpr TextLook line{.colour = UIAdapter::light, .align = Align::Left};

// A level from 1 to 12 picks its own entry, so 5 gives item 9102. Level 13 lies past the end of
// the array and gets the first entry, 9114.
std::string getVipIconByVipLevel(int level) {
    // The first one is for all levels that are not here.
    constexpr int items[] = {9114, 9101, 9101, 9101, 9102, 9102, 9105, 9105, 9108, 9108, 9111, 9111, 9111};
    return GameLogic::sharedGameLogic()->getItemFile(items[level > 0 && level < std::ssize(items) ? level : 0]);
}

}  // namespace

void ActivityVipPage::init() {
    ui().drawFrame(this);
    level_ = model().getUser().vipLevel + 1;
    // The table has one level above the top, for a player who has got there.
    if (level_ > topLevel + 1) return;
    const VipActive next = tables().getVipActiveConfig()->getVipActiveByViplv(level_);
    putButton(this, Lang::sharedLang()->convertTaiwanWord("立即充值"),
              {this, [this] { leaveForShop(ShopDlg::topUpTab); }}, {88, 89});
    showGoal(next);
    showProgress(next);
    showPrivileges(next);
    showGift(next);
}

// True from a present level of 15 on, since level_ is one ahead of it.
bool ActivityVipPage::isAtTop() const {
    return level_ > topLevel;
}

// The clamp keeps the index between 0 and 15, so a player at the top, with level_ at 16, still
// gets the word for 15.
std::string ActivityVipPage::levelWord() const {
    return ScreenTables::levelStrings[std::clamp(level_, 0, topLevel)];
}

void ActivityVipPage::showGoal(const VipActive& next) {
    Sprite* icon = putPicture(this, getVipIconByVipLevel(level_), {10, 86});
    // The slot picture is drawn at the icon's place and also gives the size that the icon is
    // fitted to.
    fitInto(icon, putPicture(this, "common/item_bk5.png", {10, 86})->getContentSize());
    putText(this, levelWord() + "级VIP", {35, 92}, {.size = 15, .colour = palette::purple, .outline = true});
    if (isAtTop()) {
        putText(this, atTopText, units(87, 248), line);
        return;
    }
    constexpr float coin = 12;
    const long long missing = next.need - static_cast<long long>(model().getUser().vipValue);
    Label* sum =
        putText(this, Lang::sharedLang()->convertTaiwanWord(format("再充值%lld", missing)), units(87, 248), line);
    // The sentence is a text, a coin and a second text, so the measured width of the first places
    // the rest. The width is in window measure and is divided back into design units. If it comes
    // to 60, the coin is centred at 87 + 60 + 6 = 153 and the text goes on at 159.
    const float end = 87 + sum->getContentSize().width / ui().getScaleFactor();
    fitInto(putPicture(this, "icon/gold.png", units(end + coin / 2, 248)), ui().getSize(coin, coin), Fit::Both);
    putText(this, ",即可成为" + levelWord() + "级VIP", units(end + coin, 248), line);
}

void ActivityVipPage::showProgress(const VipActive& next) {
    constexpr float stretch = 2.4f, fullLength = 154 * stretch;
    // At the top the value is its own goal, which fills the bar.
    const long long value = model().getUser().vipValue, needed = isAtTop() ? value : next.need;
    // The length stops at 369.6 units however far the value is past the goal, and a goal of 0
    // gives an empty bar instead of a division by zero. With 300 of 1200 it is 92.4, so the
    // picture is centred at 135.2 and stretched 23.1 times. Moving the centre by half the length
    // holds the left end at 89.
    const float length = needed > 0 ? fullLength * std::min(1.f, float(value) / float(needed)) : 0;
    putPicture(this, "fighter/exp_frame.png", units(268, 235))->setScaleX(stretch);
    // The picture is four design units wide.
    putPicture(this, "fighter/exp_content.png", units(89 + length / 2, 235))->setScaleX(length / 4);
    putText(this, format("%lld/%lld", value, needed), units(280, 235), {.size = 10});
}

void ActivityVipPage::showPrivileges(const VipActive& next) {
    putText(this,
            isAtTop() ? atTopText : "成为" + levelWord() + "级VIP后，您将进一步拥有以下特权及礼包:", units(20, 210),
            line);
    float y = 195;
    // The table keeps all privileges in one string, parted by full-width commas. Each part gets a
    // line of its own, 12 units below the last.
    for (const std::string& privilege : StringUtility::splitStringByString(next.text, "，")) {
        putText(this, privilege, units(25, y), {.size = 11, .align = Align::Left});
        y -= 12;
    }
}

void ActivityVipPage::showGift(const VipActive& next) {
    putPicture(this, "common/lines/line1.png", {50, 32});
    ui().drawFrameInRect(this, ui().getSize(10, 10, 450, 60));
    putText(this, isAtTop() ? "您已达到最高级" : levelWord() + "级VIP礼包", {50, 29},
            {.size = 14, .colour = yellow, .outline = true});
    ItemPackets items = activity::readBonus(next.bonus);
    for (ItemPacket& item : items) item.itemNum = 0;  // the gift keeps its counts to itself
    putItemStrip(items, {10, 10, 446, 60}, /*gap*/ 8);
}
