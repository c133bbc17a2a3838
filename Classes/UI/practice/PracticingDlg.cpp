/*
 * Shows who practises, how fast and for how long, and sends the player's choices to the server.
 * init() takes the used places and the page from the model, then builds the cards and the bottom
 * row. Later events rewrite the speed, the time and the speed-ups left from the model, while the
 * used places are counted here as fighters start and stop. A change of page does not redraw the
 * cards: it asks the server anew and closes the dialog.
 */
#include "UI/practice/PracticingDlg.h"

#include <algorithm>

#include "UI/common/base/Palette.h"
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/practice/FighterTitle.h"
#include "UI/practice/PracticeBuyDlg.h"
#include "UI/practice/PracticeRequests.h"
#include "base/Log.h"
#include "logic/Bag.h"
#include "logic/DataManager.h"
#include "logic/records/CountdownId.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "logic/records/Practice.h"
#include "logic/rules/CharmRules.h"
#include "logic/rules/FighterRules.h"
#include "logic/rules/PracticeRules.h"

using namespace PracticeRules;

namespace {
// Three rows of eight, so 24 cards to a page.
constexpr int columns = 8, perPage = 3 * columns;
// The cards are drawn for a dialog 350 high, which no window has room for.
constexpr float cardScale = 320.f / 350;

// Hours are not cut off at a day: 90061 seconds give "25 : 01 : 01".
std::string clockText(std::uint32_t seconds) {
    return format("%02u : %02u : %02u", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

// Highest level first. Fighters of equal level keep the model's order, so that the pages are cut
// the same way each time the dialog opens.
std::vector<std::uint16_t> fightersByLevel() {
    std::vector<std::uint16_t> ids;
    for (const auto& [id, fighter] : model().getFighters()) ids.push_back(id);
    std::ranges::stable_sort(ids, std::greater(), [](std::uint16_t id) { return model().findFighter(id)->level; });
    return ids;
}

// The daily limit is tested before the gold, so a player short of both hears of the limit. Nothing
// is deducted here; the number left is read from the model again at the next event.
void payForSpeedUp() {
    if (!model().getPracticeOccpuyInfo().remainTimes)
        ChoiceDlg::createForPrompt("今日修炼加速次数已满,  请明天再使用!");
    else if (model().getUser().gold < speedUpPrice)
        ChoiceDlg::createForPrompt("修炼加速失败,  您目前的仙石不足,  请先购买仙石!");
    else
        practice::requestSpeedUp();
}
}  // namespace

// -- Layout

void PracticingDlg::init() {
    for (EventType type : {EventType_UserBuffUpdate, EventType_PracticeOccupy}) registerEvent(type);
    const PracticeOccpuyInfo& own = model().getPracticeOccpuyInfo();
    // The starting value only. From here on start and stop change the count at once, without
    // waiting for the server.
    usedPlaces_ = own.fighterNum;
    // When the last page is full, an empty one follows. It came with the game.
    pageCount_ = int(model().getFighters().size()) / perPage + 1;
    // The remembered page can lie outside the present range. With 30 fighters there are 30 / 24 +
    // 1 = 2 pages, so a stored 3 becomes 2 and a stored 0 becomes 1.
    page_ = std::clamp(model().practicePage(), 1, pageCount_);

    ui().drawCommonDlg(this, /*withTitle*/ false);
    putText(this, own.typeName, {50, 95.66f}, {.size = 15, .colour = UIAdapter::light, .outline = true});
    for (float y : {91.96f, 17.53f, 9.72f}) putPicture(this, "copy/line5.png", {50, y});
    auto* closeButton = putPictureButton(this, "common/btn_close.png", {this, &Dialog::close}, {});
    closeButton->setZ(2);
    ui().dock(closeButton, 0, 0, DockType_CornerTR);

    auto* guide = GuideSteps::create(this);
    guide->add({2404}, closeButton);
    addCards(guide);
    addBottom();
}

void PracticingDlg::addCards(GuideSteps* guide) {
    const std::vector<std::uint16_t> ids = fightersByLevel();
    const auto& practising = model().getPracticeOccpuyInfo().PracticingfighterList;
    for (int place = 0; place < perPage; ++place) {
        // Pages count from 1 and the ids from 0: the first card of page 2 is number 24. Past the
        // end the id is 0, which stands for an empty card.
        const size_t index = size_t((page_ - 1) * perPage + place);
        const std::uint16_t id = index < ids.size() ? ids[index] : 0;
        const bool practises = std::ranges::count(practising, id) > 0;
        FighterTitle* card = id ? FighterTitle::create(this, id, practises) : FighterTitle::createForNoBody(this);
        card->setScale(cardScale);
        // Fills row by row from the top left. Place 9 is column 1 of row 1, so it lands at 14.5,
        // 46.8.
        ui().setPosition(card, 2.4f + float(place % columns) * 12.1f, 68 - float(place / columns) * 21.2f);
        // The guide may only point to a character who can still be started.
        if (id && FighterRules::isCharacter(id) && !practises) guide->add({2403}, card->getButton());
    }
}

void PracticingDlg::addBottom() {
    const TextLook look{.size = 11, .colour = UIAdapter::light, .align = Align::Left, .outline = true};
    speed_ = putText(this, "", {10.9f, 21.1f}, look);
    practiceTime_ = putText(this, "", {50, 21.1f}, look);
    places_ = putText(this, "", {10.9f, 13.9f}, look);
    talismanTime_ = putText(this, "", {38.22f, 13.9f}, look);
    putPictureButton(this, "practice/jia.png", {this, &PracticingDlg::useTalisman}, {94.5f, 13.9f});

    constexpr float y = 4.9f;
    putButton(this, "加速修炼", payForSpeedUp, {15, y});
    speedUpsLeft_ = putText(this, format("剩余%d次", model().getPracticeOccpuyInfo().remainTimes), {22.88f, y}, look);
    putPictureButton(this, "common/page_pre.png", {this, [this] { turnPage(-1); }}, {40, y});
    putText(this, format("第 %d/%d 页", page_, pageCount_), {50, y}, {.size = 11, .colour = UIAdapter::light});
    putPictureButton(this, "common/page_next.png", {this, [this] { turnPage(1); }}, {60, y});
    quit_ = putButton(this, "放弃修炼", {this, &PracticingDlg::onBtnQuitClicked}, {85, y});

    // The labels were made empty and are filled here, once they all exist. The time is shown
    // directly and not through onPracticeTimeUpdate(), so that opening the dialog does not set
    // timeIsUp_.
    showPlaces();
    onPracticeSpeedTimeUpdate();
    showPracticeTime();
}

// -- Figures

void PracticingDlg::onEventFired(EventType, IPair*) {
    // Both events are handled alike, since the figures come from the model and not from the
    // payload. The used places are left as they were counted here.
    onPracticeSpeedTimeUpdate();
    onPracticeTimeUpdate();
    speedUpsLeft_->setString(format("剩余 %d 次", model().getPracticeOccpuyInfo().remainTimes));
}

void PracticingDlg::showPlaces() {
    places_->setString(format("修炼位置 : %d / %d", usedPlaces_, placeLimit(model().getUser().vipLevel)));
}

void PracticingDlg::onPracticeSpeedTimeUpdate() {
    const auto& sites = model().getPracticeInfos().JebelInfoList;
    const auto site = sites.find(model().getPracticeOccpuyInfo().type);
    const SpeedUp running = speedUp(model().getUserBuffList());
    // The talisman's bonus is added to the speed of the site: 100 with a bonus of 50 shows 150%. A
    // type that is not in the list counts as 0.
    speed_->setString(format("当前修炼速度为%d%%", (site == sites.end() ? 0 : site->second.speed) + running.bonus));
    talismanTime_->setString("修炼加速符剩余时间 : " + clockText(running.seconds));
    for (Label* label : {speed_, talismanTime_})
        label->setColour(!running.buff                              ? palette::red
                         : running.buff == CharmRules::HighPractice ? palette::green
                                                                    : UIAdapter::light);
}

void PracticingDlg::showPracticeTime() {
    practiceTime_->setString("剩余修炼时间 : " + clockText(model().buffSecondsLeft(Countdown_Practice)));
}

void PracticingDlg::onPracticeTimeUpdate() {
    // The end of practice is known by the missing countdown entry, not by a rest of zero. From
    // then on quitting asks no question.
    if (model().getUserBuffList().contains(Countdown_Practice)) return showPracticeTime();
    timeIsUp_ = true;
    practiceTime_->setString("所有修炼时间已经用完");
    quit_->setText("停止修炼");
}

// -- The player's choices

bool PracticingDlg::onPracticeFighter(std::uint16_t fighterId) {
    const unsigned vipLevel = model().getUser().vipLevel;
    // The place is taken before the server answers, so that several quick starts cannot pass the
    // limit. With a limit of 3 the fourth start is refused and nothing is sent.
    if (usedPlaces_ >= placeLimit(vipLevel)) {
        ChoiceDlg::createForPrompt(placesFull(vipLevel));
        return false;
    }
    ++usedPlaces_;
    showPlaces();
    practice::requestStart(fighterId);
    return true;
}

void PracticingDlg::onUnPracticeFighter(std::uint16_t fighterId) {
    // Keeps the count from falling below 0; no request goes out either.
    if (usedPlaces_ == 0) return;
    --usedPlaces_;
    showPlaces();
    practice::requestStop(fighterId);
}

void PracticingDlg::useTalisman() {
    const SpeedUp running = speedUp(model().getUserBuffList());
    // The order matters. Without a talisman there is nothing to use, so buying comes first. The
    // two stronger effects would be replaced, not prolonged, so they lead to a question and skip
    // the stack limit, which matters only when time is added.
    if (!Bag::count(talisman))
        PracticeBuyDlg::create(this);
    else if (running.buff == CharmRules::BestPractice || running.buff == CharmRules::HighPractice)
        ask(format("您当前已使用%s修为加速,  继续使用将会覆盖效果,  确定使用吗?",
                   running.buff == CharmRules::BestPractice ? "超值" : "高级"),
            [] { Bag::useOne(talisman); });
    else if (isStackFull(running.seconds))
        ChoiceDlg::createForPrompt("当前修为加速符的使用数量，已经超出叠加上限，无法使用");
    else
        Bag::useOne(talisman);
}

// Only the server knows who practises by now. Its answer makes the scene open this dialog again.
void PracticingDlg::turnPage(int by) {
    if (page_ + by < 1 || page_ + by > pageCount_) return;
    // The page is kept in the model because this dialog goes away; the next one reads it in
    // init(). The close is needed too, as showPractice() opens nothing while a PracticingDlg is
    // still in the scene.
    model().practicePage() = page_ + by;
    requestPractice();
    close();
}

void PracticingDlg::onBtnQuitClicked() {
    if (timeIsUp_) return giveUp();
    ask("放弃修炼将会退回部分银币,  您确定要放弃吗?", {this, &PracticingDlg::giveUp});
}

void PracticingDlg::giveUp() {
    practice::requestGiveUp();
    // Taken out of the model at once, without waiting for the answer, so that the practice no
    // longer counts as running there.
    model().getUserBuffList().erase(Countdown_Practice);
    close();
}
