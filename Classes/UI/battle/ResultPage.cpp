/*
 * Lays out the page that ends a battle and passes the player's choice to a delegate. build sizes
 * the content by the number of rows, gives every row its own delay and lets the OK button appear
 * after the last one. The banner moves on its own, and a win may end that motion with a sparkle. A
 * touch that no control claims counts as OK once that button is visible. Closing the page is left
 * to the delegate.
 */
#include "UI/battle/ResultPage.h"

#include <array>
#include <random>

#include "UI/battle/BattleDlg.h"
#include "UI/battle/BattlePieces.h"
#include "UI/battle/StoreBattleDate.h"
#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/BattleRewardSprite.h"
#include "UI/common/widgets/SparkleSprite1.h"
#include "UI/common/widgets/SpriteButton.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "logic/GameLogic.h"
#include "scene/Motions.h"
#include "scene/Stage.h"
#include "time/WallClock.h"

namespace {

// With fewer rows the page keeps the height of three. build and onShowVictoryAnimation must both
// apply this, or the sparkle misses the banner.
constexpr int fewestRows = 3;
constexpr std::array hints{"强化装备可以提升实力", "挂机升级后会变得更强", "镶嵌宝石可以显著提升战力",
                           "更换阵型往往能够克敌制胜"};

// The page from top to bottom: banner, rows, buttons.
float bannerHeight() {
    return float(int(ui().getSize(60)));
}
float rowHeight() {
    return float(int(ui().getSize(24)));
}
float buttonHeight() {
    return float(int(ui().getSize(40)));
}

const char* randomHint() {
    // Seeded once, at the first call; later calls go on in the same sequence.
    static std::mt19937 random{unsigned(wallClock::seconds())};
    return hints[random() % hints.size()];
}

}  // namespace

ResultPage* ResultPage::create(Dialog* dialog, ResultPageDelegate* delegate, int result, std::uint32_t exp,
                               const std::map<int, int>& drops, bool hideReplay) {
    auto* page = autoreleased(new ResultPage(dialog, delegate));
    page->build(result, exp, drops, hideReplay);
    return page;
}

void ResultPage::build(int result, std::uint32_t exp, const std::map<int, int>& drops, bool hideReplay) {
    setContentSize(Stage::get().getSize());
    ui().setLayerPosition(this, 50, 50);
    // Kept for onShowVictoryAnimation, which runs after build has returned and has no drops at
    // hand.
    dropCount_ = int(drops.size());

    // The comparisons count as 0 or 1 and must match the conditions of the addRow calls below. A
    // defeat with experience and two drops has 1 + 1 + 2 = 4 rows, which makes the height 40 + 60
    // + 4 * 24 = 196 units of getSize.
    const int rows = (result != victory) + (exp != 0) + dropCount_;
    const float width = float(int(ui().getSize(350)));
    const float height = buttonHeight() + bannerHeight() + float(std::max(rows, fewestRows)) * rowHeight();
    content_ = Layer::create();
    content_->setContentSize({width, height});
    addChild(content_);
    ui().setLayerPosition(content_, 50, 50);
    showBanner(result == victory, {width / 2, height - bannerHeight() / 2});

    // One row after the other, each half a second after the one above.
    float top = height - bannerHeight(), delay = 0;
    const auto addRow = [&](const std::string& text, float after, Colour colour) {
        // The delays add up: a win with experience and two drops shows its rows at 1, 1.5 and 2
        // seconds.
        delay += after;
        auto* row = BattleRewardSprite::create(text, delay, colour);
        content_->addChild(row);
        row->setPosition(width / 2, top - rowHeight() / 2);
        top -= rowHeight();
    };
    if (exp) addRow(format("经验值 +%u", exp), 1, UIAdapter::light);
    for (const auto& [itemId, count] : drops) {
        const ItemInfo item = tables().getItemConfig()->getItemInfo(itemId);
        addRow(format("%s x%d", item.name.c_str(), count), 0.5f, ui().getColorByItemColorType(item.color));
    }
    if (result != victory) addRow(randomHint(), 0.5f, UIAdapter::light);

    ok_ = SpriteButton::buttonWithSingleFile({this, &ResultPage::onBtnOKClick}, "battle/ok.png");
    ok_->setVisible(false);
    content_->addChild(ok_);
    ok_->setPosition(width / 2, buttonHeight() / 2);
    addToTouchList(ok_);
    // delay now belongs to the last row, so that win gets its OK button at 2.5 seconds.
    runMotion(Sequence::create({Delay::create(delay + 0.5f), Call::create({this, &ResultPage::onShowOkButton})}));

    auto* replay = SpriteButton::buttonWithSingleFile({this, &ResultPage::onBtnReplayClick}, "battle/replay.png");
    replay->setVisible(!hideReplay);
    content_->addChild(replay);
    replay->setPosition(width / 2, ok_->getPositionY() - 80);
    addToTouchList(replay);
}

void ResultPage::showBanner(bool won, Point place) {
    Sprite* banner = Sprite::create(won ? "battle/win.png" : "battle/lose.png");
    content_->addChild(banner);
    // On low-resolution phones a win skips the shrinking and the sparkle and falls into place like
    // a defeat.
    if (won && !GameLogic::sharedGameLogic()->isLowResPhone()) {
        banner->setPosition(place);
        banner->setScale(2);
        banner->runMotion(
            Sequence::create({ScaleTo::create(0.5f, 1), Call::create({this, &ResultPage::onShowVictoryAnimation})}));
        return;
    }
    // It falls into its place and bounces.
    const auto fall = [](float seconds, float by) { return MoveBy::create(seconds, {0, ui().getSize(by)}); };
    // Measured from the place, the banner goes from 50 to -2, 4, -2, 4 and -2. The fade runs
    // beside the fall, not before it.
    banner->setPosition(place + Point(0, ui().getSize(50)));
    banner->setOpacity(0);
    banner->runMotion(FadeIn::create(0.5f));
    banner->runMotion(
        Sequence::create({fall(0.5f, -52), fall(0.1f, 6), fall(0.1f, -6), fall(0.1f, 6), fall(0.1f, -6)}));
}

void ResultPage::onShowVictoryAnimation() {
    auto* sparkle = SparkleSprite1::create("zzz/win.plist", "win_%04d.png", /*count*/ 16, /*loop*/ false, /*repeat*/ 1,
                                           /*unused*/ nullptr, /*end*/ nullptr);
    content_->addChild(sparkle);
    // The banner's centre, counted from the bottom this time. With experience and two drops it is
    // 30 + 40 + 3 * 24 = 142 units, the same as 172 - 30 in build.
    sparkle->setPosition(
        content_->getContentSize().width / 2,
        bannerHeight() / 2 + buttonHeight() + rowHeight() * float(std::max(dropCount_ + 1, fewestRows)));
}

void ResultPage::onShowOkButton() {
    ok_->setVisible(true);
}

void ResultPage::onBtnOKClick() {
    if (delegate_) delegate_->onResultPageClose();
}

void ResultPage::onBtnReplayClick() {
    if (delegate_) delegate_->onResultPageReplay();
}

// For developers: no button of the page leads here.
void ResultPage::onBtnPostBattleClick() {
    if (posted_) return;
    // Set before the parent is looked at, so a call without a BattleDlg above it uses up the
    // single attempt too.
    posted_ = true;
    if (auto* dialog = dynamic_cast<BattleDlg*>(getParent()))
        StoreBattleDate::getInstance()->postData(dialog->getCurBattle().reportId);
}

// Takes every touch, so the controls of the battle below get none.
bool ResultPage::onTouchBegan(Touch& touch) {
    if (!hit(touch.current)) return false;
    // Remembered until the touch ends, to tell a tap on a control from one beside them.
    claimed_ = touchList().began(touch);
    return true;
}

void ResultPage::onTouchEnded(Touch& touch) {
    Page::onTouchEnded(touch);
    // The base class has handled the touch by now, and the page may have left the stage through
    // it.
    if (!claimed_ && isOnStage() && ok_->isVisible()) onBtnOKClick();
}
