/*
 * Shows the day's activities as cards below a strip of the week, with a button to make up for a
 * missed boss. isOffered decides which cards appear; showActivity builds each one and files its
 * button, highlight and label in cards_, which later refreshes and the guide steps look up.
 * Whether a card is due comes from the model's checkDailyState and sets its words, its highlight
 * and, for several cards, what a press does. A press goes on through delegate_, a walk, a scene or
 * a mere notice.
 */
#include "UI/daily/DailyDestinyPage.h"

#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/daily/DailyPageDelegates.h"
#include "UI/daily/DailyRequests.h"
#include "UI/daily/DailyTexts.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MapConfig.h"
#include "config/MonsterConfig.h"
#include "core/CommonUI.h"
#include "logic/DataManager.h"
#include "logic/GuideTasks.h"
#include "logic/NewbieLogic.h"
#include "logic/records/Daily.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "logic/rules/ActivityRules.h"

using ActivityRules::Window;

namespace {

NewbieLogic& newbie() {
    return *NewbieLogic::sharedNewbieLogic();
}

}  // namespace

void DailyDestinyPage::init() {
    setContentSize(ui().getSize(440, 267));
    ui().setPosition(this, 4.2f, 6.5f);
    showTopLeft();
    showBottom();
    makeUp_ = putButton(this, "补领Boss经验", {this, &DailyDestinyPage::onBtnMakeUpClick}, {85, 92}, asWideAsText);
    // Not 0 says why the missed boss cannot be made up for, which a press tells.
    makeUp_->setDisableShow(model().getDailyData().bossValue6 != 0);
    // Has to follow showBottom, because the steps point at buttons that are found in cards_.
    addGuideSteps();
    registerEvent(EventType_UserBuffUpdate);
}

void DailyDestinyPage::showTopLeft() {
    const daily::Weekday& today = daily::weekday(model().getDailyData().weekday);
    Node* top = put(this, Node::create(), {50, 82.5f});
    top->setContentSize(ui().getSize(192, 98));
    top->setAnchor({0.5f, 0.5f});
    Sprite* plate = putPicture(top, "daily/black_mask.png", {-46.5f, 74});
    putText(plate, format("星期%s", today.name), {50, 50}, {.colour = UIAdapter::light});
    putText(top, today.bonus, {14, 74}, {.colour = Colour::yellow});

    Sprite* strip = putPicture(top, "daily/week_bg.png", {50, 45}, 2);
    Sprite* fill = putPicture(strip, "daily/act_content.jpg", {0.5f, 50}, -1);
    // Anchored at its left end, the fill grows to the right when it is scaled, so fillWidth alone
    // decides how far it reaches.
    fill->setAnchor({0, 0});
    fill->setScaleX(today.fillWidth);
    int day = 0;
    for (const char* name : {"一", "二", "三", "四", "五", "六", "日"}) {
        // The place is taken before day is raised, so it counts from 0, while the comparison with
        // today's number counts from 1. With number 3 the first three days get a mark, the first
        // of them at 7.7626.
        const float x = 7.7626f + 13.9954f * float(day);
        putText(strip, name, {x, -40}, {.colour = UIAdapter::light});
        if (++day <= today.number) putPicture(strip, "daily/active_full.png", {x, 60}, 3);
    }
}

// -- The cards

void DailyDestinyPage::showBottom() {
    constexpr int columns = 6;
    Layer* frame = put(this, ui().createFrameLayer(450, 184), {-1, -3});
    for (int card = 0; card < CardCount; ++card) {
        // The place follows from the cards already shown, not from the card's own number, so one
        // that is not offered leaves no gap. The eighth card shown has n = 7, hence column 1 of
        // row 1, at 26.3 and 28. This relies on showActivity adding one entry to cards_ per call.
        const int n = int(cards_.size());
        if (isOffered(Card(card)))
            showActivity(frame, {10.5f + 15.8f * float(n % columns), 72 - 44 * float(n / columns)}, Card(card));
    }
}

void DailyDestinyPage::showActivity(Node* frame, Point place, Card card) {
    const Press press(this, [this, card] { onBtnActivityClick(card); });
    auto* button = putControl(this, frame, SpriteButton::buttonWithSingleFile(press, "daily/event_bk.png"), place);
    Node* highlight = putPicture(frame, "daily/shadow.png", place, 2);
    // A card whose picture cannot be made is still shown and can be pressed.
    if (Sprite* picture = Sprite::tryCreate(pictureOf(card))) put(frame, picture, place + Point(0, 8), 3);
    Label* status = putText(frame, "", place - Point(0, 13), {.size = 10, .width = 80, .z = 3});
    // Filed before the refresh below, which reaches the label and the highlight through this map.
    cards_[card] = {button, highlight, status};
    refreshCardUI(card);
    // Only this one is green from the start, as it came with the game.
    if (card == Tavern && highlight->isVisible()) status->setColour({0, 255, 0});
}

void DailyDestinyPage::addGuideSteps() {
    // Looked up with count first, since cards_[card] would create an empty entry for a card that
    // is not shown. Such a card gives a null button.
    const auto button = [this](Card card) { return cards_.count(card) ? cards_[card].button : nullptr; };
    GuideSteps* guide = GuideSteps::create(this);
    guide->add({3902}, button(Books));
    guide->add({4302}, button(Tavern));
    // The lesson of sending the drummer into retreat ends here for who does not have him.
    guide->add({4102}, button(Retreat), [this] {
        if (!model().getFighters().count(drummer)) return false;
        onBtnActivityClick(Retreat);
        return true;
    });
}

void DailyDestinyPage::refreshCardUI(Card card) {
    // The same answer drives words and highlight, so the two cannot disagree. The card must
    // already be in cards_: an entry created here would hold null pointers, which is why the
    // callers check first.
    const bool isDue = model().checkDailyState(card);
    cards_[card].status->setString(statusOf(card, isDue));
    cards_[card].highlight->setVisible(isDue);
}

// Each second. The other cards wait for the next data of the day.
void DailyDestinyPage::onEventFired(EventType, IPair*) {
    // A card that was not offered when the page was built is skipped, and it does not appear later
    // either, as no card is added here.
    for (Card card : {Books, Tavern, ClanWar})
        if (cards_.count(card)) refreshCardUI(card);
    for (Card card : {Books, Tavern})
        if (cards_.count(card) && model().checkDailyState(card)) cards_[card].status->setColour({54, 255, 0});
}

// clang-format off
bool DailyDestinyPage::isOffered(Card card) {
    // Used both to lay out the cards and to check a press. At level 30 the idle fight is offered,
    // but formation maps and dungeons wait until 35. The two bosses and the team bonus have no
    // condition and reach the default.
    switch (card) {
        case Books:          return newbie().isBookMenuOpen();
        case Tavern:         return newbie().isHotelMenuOpen();
        case IdleFight:      return model().getUserLevel() >= 30;
        case Formations:
        case Copies:         return model().getUserLevel() >= 35;
        case CampWar:        return model().getUser().country != noCamp;
        case ClanWar:        return !model().getUser().clanName.empty();
        case Retreat:        return newbie().isRetreatMenuOpen();
        case ImmortalSearch: return newbie().isFangXianMenuOpen();
        default:             return true;
    }
}

std::string DailyDestinyPage::statusOf(Card card, bool isDue) {
    const DailyData& day = model().getDailyData();
    // For books, tavern, bosses and wars, isDue chooses between a short call to act and the time
    // to wait for. ImmortalSearch has no case here and takes the fixed hours of the default.
    switch (card) {
        case Books:         return isDue ? "可刷新" : "刷新时间\n" + ui().getTime(day.bookstoretime);
        case Tavern:        return isDue ? "可刷新" : "刷新时间\n" + ui().getTime(day.hotelTime);
        case IdleFight:     return format("可加速%d次", day.hook);
        case Formations:    return "通关次数\n" + daily::entries(daily::latest(day.rankData));
        case Copies:        return "通关次数\n" + daily::entries(daily::latest(day.copyData));
        case MorningBoss:   return isDue ? "进行中" : "出现时间\n" + ActivityRules::beginOf(Window::MorningBoss);
        case AfternoonBoss: return isDue ? "进行中" : "出现时间\n" + ActivityRules::beginOf(Window::AfternoonBoss);
        case CampWar:       return isDue ? "进行中" : "进行时间\n" + ActivityRules::timesOf(Window::CampWar);
        case ClanWar:       return isDue ? "进行中" : "进行时间\n" + ActivityRules::timesOf(Window::ClanWar);
        case TeamBonus:     return "全天开放";
        case Retreat:       return "为未上阵散\n仙提供经验";
        default:            return "进行时间\n11:00-13:00";
    }
}
// clang-format on

std::string DailyDestinyPage::pictureOf(Card card) {
    if (card != MorningBoss && card != AfternoonBoss) return format("daily/%d.png", card);
    const auto& bosses = model().getDailyData().bossinfolist;
    // The list's key counts from the morning boss, which therefore has key 0.
    const auto boss = bosses.find(std::uint8_t(card - MorningBoss));
    // With no entry for the boss, monster 0 is looked up instead, so the end of the map is not
    // read.
    const int monster = boss == bosses.end() ? 0 : boss->second.bossId;
    return format("daily/boss_%d.png", tables().getMonsterConfig()->getMonsterInfo(monster).headImg);
}

// -- Presses

void DailyDestinyPage::onBtnActivityClick(Card card) {
    using daily::Destination;
    // Asked again at the press, as the card may have become due or run out since it was drawn.
    const bool isDue = model().checkDailyState(card);
    const auto goTo = [this](Destination destination) { delegate_->onBtnGotoOtherPageClick(destination); };
    // clang-format off
    switch (card) {
        // The check is repeated for books, tavern and retreat although cards not offered are not
        // drawn: the guide step for the retreat calls this method directly, without a button.
        case Books:         return isOffered(card) ? goTo(Destination::Books) : notice("书店未开启");
        case Tavern:        return isOffered(card) ? goTo(Destination::Tavern) : notice("酒馆未开启");
        case IdleFight:     return goTo(Destination::IdleSpot);
        case Formations:    return delegate_->onBtnCopyClick(CopyKind::Formations);
        case Copies:        return delegate_->onBtnCopyClick(CopyKind::Copies);
        case MorningBoss:
        // A boss card gives a notice in both cases and takes the player nowhere.
        case AfternoonBoss: return notice(isDue ? "世界Boss已经出现，快去挑战吧" : "挑战时间未到");
        case CampWar:       return isDue ? daily::walkTo(buildings::campGround) : notice("阵营战尚未开启");
        case ClanWar:       return isDue ? daily::walkTo(buildings::clanHall) : notice("帮派战尚未开启");
        case TeamBonus:     return notice(isDue ? "当前组队去副本享受双倍经验" : "组队双倍尚未开启");
        case Retreat:       return isOffered(card) ? goTo(Destination::Retreat) : notice("闭关未开启");
        default:            return CommonUI::sharedCommonUI()->enterLuaScene("fangxian/FangXianScene.lua", "FangXianScene");
    }
    // clang-format on
}

void DailyDestinyPage::onBtnMakeUpClick() {
    // Any state but 0 is a reason for refusal, which is told without sending a request.
    if (const unsigned state = model().getDailyData().bossValue6) return notice(daily::makeUpRefusal(state));
    // Locked before the request goes out, so a second tap cannot send another one while the answer
    // is pending.
    makeUp_->setDisable(true);
    daily::requestBossMakeUp();
}
