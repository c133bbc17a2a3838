/*
 * Builds one row of the retreat list, with the fighter's level, progress, time left and expected
 * experience. A countdown feeds showTime() and asks for the whole list when it runs out. The two
 * buttons ask the player first and then send a request; the row does not change itself, since the
 * server's answer leads to a new list.
 */
#include "UI/practice/RetreatListItem.h"

#include <climits>

#include "UI/common/base/Palette.h"
#include "UI/common/kit/Countdown.h"
#include "UI/common/kit/RowList.h"
#include "UI/common/widgets/FighterFaceSprite.h"
#include "UI/common/widgets/ProgressBars.h"
#include "UI/practice/PracticeRequests.h"
#include "base/Log.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/FighterLook.h"
#include "logic/GameLogic.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "logic/records/Practice.h"
#include "logic/rules/RetreatRules.h"

// The answers need no row: a new list may replace it under its question.
namespace {
void confirm(const std::string& text, Callback yes) {
    ask({.title = "提示", .text = text, .yes = yes, .yesText = "确定", .noText = "取消"});
}

// The gold is tested before the question, so nobody confirms what he cannot pay. Having exactly
// the price is enough.
void askToHurry(int fighterId) {
    if (model().getUser().gold < RetreatRules::hurryPrice)
        CommonUI::sharedCommonUI()->showMsgDlg(format("不足%u仙石，无法加速", RetreatRules::hurryPrice));
    else
        confirm(format("确定花费%u仙石加速1小时修炼？", RetreatRules::hurryPrice),
                [fighterId] { practice::requestHurry(fighterId); });
}

void askToEnd(int fighterId) {
    confirm("提前出关将全额退换银两/仙石，并邮件通知，确定出关？",
            [fighterId] { practice::requestRetreatEnd(fighterId); });
}
}  // namespace

RetreatListItem* RetreatListItem::create(RowList* list, const CTRetreatHeroInfoStruct& retreat) {
    auto* item = autoreleased(new RetreatListItem);
    item->init(list, retreat);
    return item;
}

void RetreatListItem::init(RowList* list, const CTRetreatHeroInfoStruct& retreat) {
    const int id = int(retreat.heroId);
    // The callbacks of the buttons keep this number and not the retreat, which is only a reference
    // here. If the model has no such fighter, the row shows level 0 and an empty bar.
    const Fighter* fighter = model().findFighter(id);
    ground_ = retreat.priceType;  // one ground is paid in gold, the other in taels
    Sprite* background = Sprite::create("retreat/item_bg01.png");
    // RetreatMainDlg gives the list's row this size, so it has to be set.
    setContentSize(background->getContentSize());
    put(this, background, {50, 50});
    put(this, FighterFaceSprite::create(GameLogic::sharedGameLogic()->getHeadFile(id), "common/item_bk2.png"), {9, 50});

    constexpr float x = 17;
    const TextLook look{.colour = UIAdapter::light, .align = Align::Left};
    putText(this, FighterLook::fighterName(id), {x, 81}, look)->setColour(palette::green);
    putText(this, format("等级%d", fighter ? fighter->level : 0), {x, 59}, look);
    put(this, SimpleProgressBar::create("retreat/progress_bg.png", "retreat/progress_bar.png"), {51, 59})
        ->setProgress(fighter ? RetreatRules::expRatio(fighter->level, fighter->exp) : 0);
    time_ = putText(this, "", {x, 37}, look);
    expected_ = putText(this, "", {x, 15}, look);
    list->putButton(this, "突飞猛进", [id] { askToHurry(id); }, {87, 73});
    list->putButton(this, "提前出关", [id] { askToEnd(id); }, {87, 27});

    // One that comes with no time left waits a second too, or list would follow list without a pause.
    const int seconds = int(std::min<std::uint32_t>(retreat.time, INT_MAX));
    // A time of 0 runs for 1 second, but showTime() gets min(1, 0) = 0, so the added second is not
    // seen. The cap at INT_MAX keeps a very large time from turning negative.
    Countdown::create(this, std::max(seconds, 1),
                      {this, [this, seconds](int rest) { showTime(std::min(rest, seconds)); }},
                      practice::requestRetreatList);
}

void RetreatListItem::showTime(int seconds) {
    time_->setString("距离出关还剩 " + ui().getTime(seconds));
    // The experience is written anew only when the whole hours change: 7200 seconds give 2, 7199
    // give 1. The starting value of -1 makes the first call write it in any case.
    if (std::exchange(wholeHours_, seconds / 3600) != seconds / 3600)
        expected_->setString(format("预期获得经验 %d", RetreatRules::expectedExp(std::uint32_t(seconds), ground_)));
}
