/*
 * Lets the player choose a ground and a number of hours for one fighter, shows the cost and the
 * gain, and sends the request. The ground and the stepper's count are the only inputs, and a
 * change of either ends in updateLabels(). The answer is not handled here but by the dialog below,
 * which listens for it.
 */
#include "UI/practice/SelectRetreatPage.h"

#include "UI/common/kit/CountStepper.h"
#include "UI/common/kit/GuideSteps.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/practice/PracticeRequests.h"
#include "base/Log.h"
#include "logic/DataManager.h"
#include "logic/records/Fighter.h"
#include "logic/records/Player.h"

using namespace RetreatRules;

namespace {
// Indexed by Ground, so the rows must keep the order of its values. The height y serves both the
// board and the frame that marks the choice.
constexpr struct {
    const char *name, *currency, *icon;
    float iconX, y;
} grounds[]{{"高级修炼场", "仙石", "icon/gold.png", 68, 72}, {"普通修炼场", "银币", "icon/tael.png", 73, 46}};

constexpr TextLook plain{.colour = UIAdapter::light, .align = Align::Left};
}  // namespace

void SelectRetreatPage::init() {
    setContentSize(ui().getSize(296, 312));
    ui().setLayerPosition(this, 50, 50);
    // As large as the dialog below and not just this page, at about half opacity, and behind all
    // that the page draws.
    ColourLayer* shade = ColourLayer::create({0, 0, 0}, getParent()->getContentSize());
    addChild(shade, -10);
    shade->setOpacity(128);
    ui().setLayerPosition(shade, 50, 50);
    ui().drawCommonDlg(this, /*withTitle*/ false);
    putPictureButton(this, "common/btn_close.png", {this, &Page::close}, {93.5f, 94});
    putText(this, "选择修炼场", {50, 93}, {.size = 14, .colour = UIAdapter::light});

    auto* guide = GuideSteps::create(this);
    addGround(Advanced);
    // The guide points to the normal ground, although the advanced one is chosen at the start.
    guide->add({4104}, addGround(Normal));
    selection_ = putPicture(this, "retreat/select_frame.png", {}, 3);
    addHours();
    sum_ = putText(this, "", {8, 20}, plain);
    guide->add({4105}, putButton(this, "确 定", {this, &SelectRetreatPage::onOkClick}, {35, 10}));
    putButton(this, "取 消", {this, &Page::close}, {65, 10});
    // Has to follow the creation of selection_, hours_ and sum_: it moves the first and fills the
    // last from the count.
    chooseGround(Advanced);
}

// What lies under the shade is not to be pressed.
bool SelectRetreatPage::onTouchBegan(Touch& touch) {
    return Page::onTouchBegan(touch) || getParent()->getWorldBox().contains(touch.current);
}

SpriteButton* SelectRetreatPage::addGround(Ground ground) {
    const auto& look = grounds[ground];
    Sprite* board = putPicture(this, "retreat/item_bg02.png", {50, look.y}, 2);
    putPicture(board, format("retreat/%d.png", ground), {16, 50});
    putText(board, look.name, {34, 75}, plain);
    putText(board, format("每小时消耗:%u", pricePerHour(ground)), {34, 50}, plain);
    putPicture(board, look.icon, {look.iconX, 50});
    putText(board, format("每小时经验:%d", expPerHour(ground)), {34, 25}, plain);
    const Press choose{this, [this, ground] { chooseGround(ground); }};
    // The board is only a picture, so a button of its size is laid over it to take the press. The
    // caller gets that button for the guide.
    return putControl(this, board, SpriteButton::buttonWithColor(choose, board->getContentSize()), {50, 50}, 0);
}

void SelectRetreatPage::addHours() {
    constexpr float y = 30;
    putText(this, "修炼时间", {8, y}, plain);
    hours_ = CountStepper::create(this, {.highest = [] { return mostHours; }});
    hours_->addCutButton(34, y);
    putPicture(this, "common/num_input.png", {45, y});
    hours_->showIn(putText(this, "", {45, y}, {.colour = UIAdapter::light}));
    hours_->addAddButton(56, y);
    hours_->addMaxButton(67, y);
    // sum_ is made only after this method, so the count must not be changed before init() has got
    // that far.
    hours_->onChange = {this, &SelectRetreatPage::updateLabels};
}

void SelectRetreatPage::chooseGround(Ground ground) {
    ground_ = ground;
    ui().setPosition(selection_, 50, grounds[ground].y);
    updateLabels();
}

void SelectRetreatPage::updateLabels() {
    // Price and experience both grow with the hours: at 5 an hour, 3 hours cost 15.
    sum_->setString(format("消耗%s%u，预计获得%d经验", grounds[ground_].currency, price(),
                           hours_->getCount() * expPerHour(ground_)));
}

int SelectRetreatPage::expPerHour(Ground ground) const {
    const Fighter* fighter = model().findFighter(fighterId_);
    // Without the fighter the figures are those of level 1.
    return RetreatRules::expPerHour(fighter ? fighter->level : 1, ground);
}

unsigned SelectRetreatPage::price() const {
    return unsigned(hours_->getCount()) * pricePerHour(ground_);
}

void SelectRetreatPage::onOkClick() {
    const User& user = model().getUser();
    // The advanced ground is paid in gold, the other in taels. Having exactly the price is enough;
    // with less the page stays open, so that fewer hours or the other ground can be chosen.
    if ((ground_ == Advanced ? user.gold : user.tael) < price())
        return notice(format("%s不足", grounds[ground_].currency));
    practice::requestRetreat(fighterId_, ground_, hours_->getCount());
    logLine("修炼请求发送");
    close();
}
