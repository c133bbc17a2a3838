/*
 * Drives fighter figures, effects, progress bars and power numbers through simulated time and
 * checks when they end and what they show. The widgets are put into the current scene, `pass`
 * advances them, and the results are read from callbacks or from their child nodes. Fighter
 * figures report to the fixture's `Watcher`, which writes down the ids in the order they arrive.
 */
#include "UI/common/kit/DebounceCom.h"
#include "UI/common/widgets/DevourLayer.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "UI/common/widgets/PowerSprite.h"
#include "UI/common/widgets/ProgressBars.h"
#include "UI/common/widgets/SparkleSprite1.h"
#include "tests/common/DialogTest.h"

namespace {
struct Watcher : Ref, FightingPlayerDelegate {
    void onActionNextId(int id) override { heard += std::to_string(id) + " "; }
    std::string heard;
};
}  // namespace

class common_figures : public DialogTest {
protected:
    // `adopt` takes over the reference that `new` starts with, so the watcher is freed together
    // with the fixture.
    RefPtr<Watcher> watcher = RefPtr<Watcher>::adopt(new Watcher);
};

// A battle goes on when the animation has ended, so the end must come, also from a model without frames.
TEST_F(common_figures, EveryAnimationTellsItsEndOnce) {
    for (const char* model : {"9999", "not there"}) {
        watcher->heard.clear();
        auto* figure = FightingPlayer::create(model, current(), watcher);
        figure->playActionWithNextId(ActionType_Attack, 1);
        // Action 77 is unknown and falls back to Ready. It also replaces the attack before that
        // has ended, so id 1 is not told and only "2 " arrives.
        figure->playActionWithNextId(ActionType(77), 2);
        EXPECT_EQ(figure->getCurrentActionType(), ActionType_Ready);
        EXPECT_EQ(watcher->heard, "");
        pass(5);
        EXPECT_EQ(watcher->heard, "2 ") << model;
        figure->playAction(ActionType_Attack);
        pass(5);
        EXPECT_EQ(watcher->heard, "2 ") << "only those asked for tell it";
    }
    std::string ends;
    for (const char* sheet : {"zzz/sparkle/sparkle1.plist", "zzz/none.plist"})
        current()->addChild(SparkleSprite1::create(sheet, sheet[4] == 's' ? "sparkle1_%04d.png" : "none_%d.png", 9,
                                                   false, 2, nullptr, [&] { ends += "end "; }));
    // Counted with both effects in place. The one without frames ends within 0.1 s, the other
    // within the next 2 s, and each removes itself, hence two children fewer.
    const int children = current()->getChildrenCount();
    pass(0.1f);
    EXPECT_EQ(ends, "end ");
    pass(2);
    EXPECT_EQ(ends, "end end ");
    EXPECT_EQ(current()->getChildrenCount(), children - 2);
}

TEST_F(common_figures, TappedFigureAttacksAndRests) {
    auto* figure = FightingPlayer::create("9999", current(), watcher);
    auto* cover = DevourLayer::create(current(), {180, 180}, figure);
    current()->addChild(cover);
    tap({10, 10});
    EXPECT_EQ(figure->getCurrentActionType(), ActionType_Ready);
    // The area is 180 by 180 and now reaches to (480, 380), so the taps at (479, 379) fall just
    // inside its far corner.
    cover->setRectPosition({300, 200});
    put(dialog(), "below");
    EXPECT_EQ(tap({479, 379}), "below+ below- ") << "the touch goes on to the screens";
    EXPECT_EQ(figure->getCurrentActionType(), ActionType_Attack);
    // One second after the attack a tap still does nothing, even with the figure back in Ready;
    // 0.6 s later it attacks again.
    pass(1);
    figure->playAction(ActionType_Ready);
    tap({479, 379});
    EXPECT_EQ(figure->getCurrentActionType(), ActionType_Ready);
    pass(0.6f);
    tap({479, 379});
    EXPECT_EQ(figure->getCurrentActionType(), ActionType_Attack);
}

TEST_F(common_figures, ButtonIsGuardedForItsInterval) {
    DebounceCom guard;
    guard.setInterval(0);
    guard.setInterval(0.5f);
    EXPECT_TRUE(guard.isReachTime());
    guard.setReach(false);
    // 0.4 s is short of the 0.5 s interval, and 0.7 s in total is past it. The interval of 0 set
    // first has no effect any more.
    pass(0.4f);
    EXPECT_FALSE(guard.isReachTime());
    pass(0.3f);
    EXPECT_TRUE(guard.isReachTime());
}

TEST_F(common_figures, BarsHoldTheirProgress) {
    auto* bar =
        SimpleProgressBar2::create("fighter/exp_frame.png", "", "fighter/exp_content.png", false, 0.02f, 0.98f, 0.5f);
    Node* content = bar->getChildren()[0]->getChildren()[0];
    // The content runs from 0.02 to 0.98 of the bar, so a full bar is 0.96 of its width, expressed
    // as a scale of the content's own width.
    const float full = 0.96f * bar->getContentSize().width / content->getContentSize().width;
    // Progress is held between 0 and 1: -1 shows 0 and 7 shows 1. The last entry is not a number
    // and has to show an empty bar.
    for (auto [progress, shown] : {std::pair{-1.0f, 0.0f}, {0.5f, 0.5f}, {7.0f, 1.0f}, {0.0f / 0.0f, 0.0f}}) {
        bar->setProgress(progress);
        EXPECT_FLOAT_EQ(content->getScaleX(), shown * full) << progress;
    }
}

TEST_F(common_figures, PowerShowsWhatHasChanged) {
    const std::vector<std::pair<int, int>> changes{{1200, 1350}, {1350, 1200}, {500, 500}};
    for (const auto& [before, after] : changes) current()->addChild(PowerSprite::create(before, after));
    pass(0.9f);
    std::vector<int> signAndDigits;
    for (PowerSprite* power : all<PowerSprite>())
        signAndDigits.push_back(power->getChildren().back()->getChildrenCount());
    // 1200 to 1350 shows a sign and the three digits of 150, four children; the way back shows as
    // many. No change leaves a single child.
    EXPECT_EQ(signAndDigits, (std::vector{4, 4, 1}));
}

// The fighters of a better formation change one by one.
TEST_F(common_figures, EachChangeOfPowerIsTold) {
    ui->playPowerAnimation(4000, 4095);
    ui->playPowerAnimation(4095, 4112);
    EXPECT_EQ(all<PowerSprite>().size(), 2u);
}
