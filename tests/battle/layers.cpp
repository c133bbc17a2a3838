/*
 * Checks who gets the window when a battle meets a story, a restart or a question. A battle is put
 * into the model and handed over by processBattle, waits while a story runs, and appears when the
 * story or the battle before it is closed.
 */
#include "UI/common/dialogs/ChoiceDlg.h"
#include "UI/story/AnimationEffectScene.h"
#include "tests/battle/Battlefield.h"

namespace {

// Battles that meet something else which fills the window.
struct battle_layers : Battlefield {
    AnimationEffectScene* openStory() { return AnimationEffectScene::create(current(), 404); }
};

}  // namespace

TEST_F(battle_layers, BattleThatArrivesDuringAStoryWaitsForItsEnd) {
    AnimationEffectScene* story = openStory();
    // The second round overwrites the battle in the model, yet two are shown later, so the first
    // must have been kept elsewhere by then.
    for (bool queue : {true, false}) {
        model.getBattle() = read(replies::sampleBattle("Ann", 7));
        GameLogic::sharedGameLogic()->processBattle(queue);
        EXPECT_FALSE(shown());
    }
    pass(0.1f);
    press("battle/back.png");
    ASSERT_TRUE(shown());
    // The other one comes after it.
    openStory()->onBtnBackClick();
    EXPECT_EQ(all<BattleDlg>().size(), 1u);
    shown()->onResultPageClose();
    EXPECT_TRUE(shown());
    EXPECT_FALSE(story->getParent());
}

TEST_F(battle_layers, BattleThatWaitedWhenTheClientRestartsIsNotShownLater) {
    openStory();
    model.getBattle() = read(replies::sampleBattle("Ann", 7));
    GameLogic::sharedGameLogic()->processBattle(true);
    GameLogic::sharedGameLogic()->start();
    // The end of a story is what releases a waiting battle, so one that had survived the restart
    // would appear here.
    openStory()->onBtnBackClick();
    EXPECT_FALSE(shown());
}

TEST_F(battle_layers, QuestionOverTheResultIsAnsweredFirst) {
    BattleRecord record = replies::sampleBattle("Ann", 7);
    record.steps.clear();
    open(record);
    int answers = 0;
    ChoiceDlg::createForChoice("?", [&answers](Node*) { ++answers; });
    ASSERT_TRUE(until(3, [&] { return result(); }));
    pass(4);
    press("确 定");
    EXPECT_EQ(answers, 1);
    EXPECT_TRUE(result());
}
