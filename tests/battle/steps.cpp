/*
 * Checks the timing of battles: when blows land and steps end, at normal and at sixfold speed, and
 * when a battle may be skipped, replayed or closed. The tests follow the dialog by its current
 * step, which counts from 1, and read the state of a fighter from the child nodes of its figure.
 * Speed lives in two places, the scheduler's time scale and the model, and both are checked.
 */
#include <cstdio>

#include "logic/records/Fighter.h"
#include "logic/records/Player.h"
#include "tests/battle/Battlefield.h"

namespace {

// What happens to a step, in seconds of the battle's own clock.
struct Moments {
    // Both count from the start of the step. A settled of 0 means that the bar has not changed
    // yet.
    float settled = 0, ended = 0;
};

struct battle_steps : Battlefield {
    // The first child of the bar's background is scaled to the share of hit points left, so 0.5 is
    // half. A figure without a bar gives 0, just like an empty one.
    static float bar(Player* figure) {
        for (const auto& child : figure->getChildren())
            if (child->getShownText() == "battle/hp_bk.png") return child->getChildren().front()->getScaleX();
        return 0;
    }

    // The fire around who has a full aura.
    static bool burns(Player* figure) {
        return std::ranges::any_of(figure->getChildren(), [](const auto& child) { return child->getZ() == 2; });
    }

    // The step settles when the hit points of this figure change.
    Moments play(BattleDlg* dialog, std::uint64_t step, Player* target) {
        EXPECT_TRUE(until(20, [&] { return dialog->getCurrentStep() == step; }));
        const Scheduler& clock = *FrameLoop::get().getScheduler();
        const float before = bar(target);
        Moments moments;
        for (float now = 0; dialog->getCurrentStep() == step && now < 20;) {
            // The parameter hides the constant of the same name, hence the qualifier. Dividing by
            // the time scale keeps each frame at 0.02 seconds of battle time: at speed 6 it is
            // 0.0033 real seconds.
            frame(Battlefield::step / clock.getTimeScale());
            now += Battlefield::step;
            if (moments.settled == 0 && bar(target) != before) moments.settled = now;
            moments.ended = now;
        }
        std::printf("step %d: settled after %.2f, ended after %.2f\n", int(step), moments.settled, moments.ended);
        return moments;
    }
};

// A plain blow, a blow that is countered, and a skill. Each lowers the hit points of the same
// target, to 70, 50 and 20, so that its bar changes in every step and play can see it settle.
BattleRecord threeSteps() {
    BattleRecord battle = replies::sampleBattle("Ann", 7);
    battle.a.fighters[1].portrait = 12;  // who speaks before this skill
    battle.steps = {
        {.slot = 0, .hits = {{.slot = 0, .damage = 50, .hpLeft = 70}}},
        {.slot = 0,
         .hits = {{.slot = 0, .damage = 20, .hpLeft = 50, .counter = true, .counterDamage = 30, .counterHpLeft = 70}}},
        {.slot = 1, .hits = {{.slot = 0, .damage = 30, .hpLeft = 20}}, .type = 2, .skill = 501}};
    return battle;
}

}  // namespace

// Everybody waits for these moments: figures for their blows, numbers for the bars, the next step for this one.
TEST_F(battle_steps, MomentsOfAStep) {
    // Three and a half frames of 0.02 seconds.
    constexpr float tolerance = 0.07f;
    BattleDlg* dialog = open(threeSteps());
    ASSERT_TRUE(until(3, [&] { return dialog->getCurrentStep() == 1; }));
    Player* target = dialog->getDefPlayer(0);
    // In each of the three, the step ends half a second after the bar has changed.
    const std::vector<Moments> expected{{1.2f, 1.7f}, {2.0f, 2.5f}, {2.1f, 2.6f}};
    for (std::size_t i = 0; i < expected.size(); ++i) {
        const Moments moments = play(dialog, i + 1, target);
        EXPECT_NEAR(moments.settled, expected[i].settled, tolerance) << "step " << i + 1;
        EXPECT_NEAR(moments.ended, expected[i].ended, tolerance) << "step " << i + 1;
    }
    EXPECT_TRUE(result());
}

// At six times the speed, and with long frames, animations end later than their steps.
TEST_F(battle_steps, FastBattleStartsEachStepInItsPlaces) {
    BattleRecord record = replies::greatBattle("Ann", 7);
    constexpr int summoned = 14;
    record.steps.pop_back();
    record.steps.back().hits.push_back({.slot = summoned, .damage = 150, .hpLeft = 150});
    BattleDlg* dialog = open(record);
    ASSERT_TRUE(until(3, [&] { return dialog->getCurrentStep() == 1; }));
    // Set after the first step has begun, so the places noted below are those of figures that have
    // already taken their stand.
    dialog->setBattleSpeed(6);
    std::map<Player*, Point> home;
    for (int slot = 0; slot < 25; ++slot)
        for (Player* figure : {dialog->getAttPlayer(slot), dialog->getDefPlayer(slot)})
            if (figure) home[figure] = figure->getPosition();
    ASSERT_EQ(home.size(), 6u);
    std::uint64_t step = 1;
    while (!result() && step < 100) {
        // At speed 6 this is 0.18 seconds of battle time in one frame.
        frame(0.03f);
        const std::uint64_t now = dialog->getCurrentStep();
        if (now == 0 || now == step) continue;
        // A long frame must not swallow a step.
        EXPECT_EQ(now, step + 1);
        step = now;
        for (const auto& [figure, place] : home) {
            // The fallen are left out, since their place no longer matters.
            if (!figure->isDead()) {
                EXPECT_EQ(figure->getPosition(), place) << "step " << step;
            }
            EXPECT_LE(figure->getHpActionNum(), 1) << "its numbers slide down from step to step " << step;
        }
    }
    EXPECT_EQ(step, record.steps.size());
    EXPECT_FALSE(dialog->getAttPlayer(8)->isDead()) << "was healed in the step that struck him down";
    EXPECT_TRUE(dialog->getDefPlayer(2)->isDead());
    ASSERT_TRUE(dialog->getDefPlayer(summoned));
    // The blow took 150 and left 150, so half the bar remains.
    EXPECT_EQ(bar(dialog->getDefPlayer(summoned)), 0.5f);
    EXPECT_TRUE(burns(dialog->getAttPlayer(2)));

    dialog->onResultPageClose();
    // The clock returns to normal for the rest of the game, while the chosen speed stays in the
    // model for the next battle.
    EXPECT_EQ(FrameLoop::get().getScheduler()->getTimeScale(), 1);
    EXPECT_EQ(model.battleSpeed(), 6);
    EXPECT_FALSE(shown());
}

// Two animations at once would show pictures of both.
TEST_F(battle_steps, RunningFighterIsNoLongerAtRest) {
    Player* figure = Player::create("9999", "Ann", 1, current(), 0, true, 0, nullptr);
    figure->playAction(ActionType_Ready);
    figure->playAction(ActionType_Move);
    until(2, [] { return false; });
    for (const auto& child : figure->getChildren())
        EXPECT_FALSE(dynamic_cast<FightingPlayer*>(child.get()) && child->hasMotions());
}

TEST_F(battle_steps, SpeedOfVipsIsNotRememberedForOthers) {
    // Six is left over in the model, but level 4 is one below the vipLevel that the fixture sets.
    // The battle has to run at 1 and also leave 1 behind.
    model.battleSpeed() = 6;
    model.getUser().vipLevel = 4;
    BattleDlg* dialog = open(threeSteps());
    ASSERT_TRUE(until(3, [&] { return dialog->getCurrentStep() == 1; }));
    EXPECT_EQ(FrameLoop::get().getScheduler()->getTimeScale(), 1);
    dialog->removeFromParent();
    EXPECT_EQ(model.battleSpeed(), 1);
}

TEST_F(battle_steps, BattleIsSkippedAfterFiveSecondsFromLevelThirtyAndCanBeWatchedAgain) {
    for (auto [level, skips] : {std::pair(29, false), {30, true}}) {
        model.getFighters()[1].id = 1;
        model.getFighters()[1].level = std::uint8_t(level);
        BattleDlg* dialog = open(replies::greatBattle("Ann", 7));
        ASSERT_TRUE(until(9, [&] { return dialog->getCurrentStep() > 0; }));
        press("battle/skip.png");
        // The first press comes too early and must do nothing. Waiting here for a result that
        // should not come also passes the five seconds, so the second press is decided by the
        // level alone.
        EXPECT_FALSE(until(5, [&] { return result(); }));
        press("battle/skip.png");
        EXPECT_EQ(until(0.2f, [&] { return result(); }), skips) << level;
        // At level 29 the battle still runs and has to make room for the next round. At level 30
        // its result stays open for the replay below.
        if (!skips) dialog->removeFromParent();
    }
    pass(3);
    press("battle/replay.png");
    EXPECT_FALSE(result());
    ASSERT_TRUE(until(9, [&] { return shown()->getCurrentStep() == 1; }));
    // This fighter dies in the course of the battle, so the replay has to bring him back.
    EXPECT_TRUE(shown()->getDefPlayer(2)->isVisible());
}

TEST_F(battle_steps, TheResultClosesUnderAThumbThatNeverPauses) {
    model.getFighters()[1].id = 1;
    model.getFighters()[1].level = 30;
    BattleDlg* dialog = open(replies::greatBattle("Ann", 7));
    ASSERT_TRUE(until(9, [&] { return dialog->getCurrentStep() > 0; }));
    // Taken once, while the button exists. Later taps land on the same point, whatever is there by
    // then.
    const Point skip = middleOf(find("battle/skip.png"));
    int taps = 0;
    // The limit of 90 ends the loop if the dialog never closes. The 60 allowed below are at least
    // 12 seconds of tapping.
    for (; shown() && taps < 90; ++taps) {
        quickTap(skip);
        pass(0.2f);
    }
    EXPECT_LT(taps, 60) << "he has skipped after 5 seconds and seen the result for a few";
}
