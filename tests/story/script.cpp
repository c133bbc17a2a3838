/*
 * Runs stories by the clock and looks at what is on the screen at chosen moments. It covers the
 * sample story, the order of prepared steps, a script with an error and the typing of a subtitle.
 * The waits within a test add up, so changing one shifts all the later checks.
 */
#include "UI/story/Subtitle.h"
#include "logic/records/Player.h"
#include "tests/story/Theatre.h"

using story_script = Theatre;

TEST_F(story_script, SampleShowsAllItsPartsAndEnds) {
    DataManager::sharedDataManager()->getUser().name = "Ann";
    ui->showNewbieStoryDlg(24);
    ASSERT_TRUE(player());
    // The checks fall at 4.5, 9.5, 16.5 and 18.5 seconds of the story.
    pass(4.5f);
    EXPECT_TRUE(find("Ann"));
    EXPECT_TRUE(find("buildDlg/build_bg.png"));
    pass(5);
    EXPECT_TRUE(find("storyResource/bubble.png"));
    pass(7);
    EXPECT_TRUE(find("昆仑之路，始于足下。"));
    EXPECT_LT(player()->getActionLayer()->getPositionX(), 0);
    pass(2);
    EXPECT_FALSE(player());
    EXPECT_EQ(log.find("Script error"), std::string::npos) << log;
}

TEST_F(story_script, PreparedStepsAreTakenInTheirOrder) {
    AnimationEffectScene* shown = play(R"(
        local actor = story:createActor(9999)
        player:getChildByTag(97002):addChild(actor:getActor())
        story:setMoveConfig(1, 70, 2, 1)
        story:addBackActionToArray(actor, story:animationSceneMove(1, 500, 2, 1))
        story:addBackActionToArray(actor, story:animationSceneScale())
        story:playAllAction())");
    // Half a second is too short for the move, so the layer has not reached 70 and the scaling has
    // not begun.
    pass(0.5f);
    EXPECT_LT(shown->getActionLayer()->getPositionX(), 70);
    EXPECT_FLOAT_EQ(shown->getBackgroundLayer()->getScale(), 1);  // its turn comes when the move is over
    pass(3.5f);
    EXPECT_FLOAT_EQ(shown->getActionLayer()->getPositionX(), 70);
    EXPECT_FLOAT_EQ(shown->getBackgroundLayer()->getScale(), 1.5f);
    EXPECT_EQ(shown->getActionLayer()->getChildrenCount(), 0);
}

TEST_F(story_script, FaultyScriptIsNamedAndCanBeLeft) {
    play("nobody:speaks()");
    EXPECT_NE(log.find("Script error in story_404"), std::string::npos) << log;
    pass(0.1f);
    press("battle/back.png");
    EXPECT_FALSE(player());
}

TEST_F(story_script, SubtitleTypesItsLettersAndFades) {
    struct Case {
        float pace, after;
        const char* shown;
    };
    // With 0.2 seconds a letter, three of the four stand after 0.5 seconds. A pace of 0 shows them
    // all at once.
    for (const Case& one : {Case{0.2f, 0.5f, "一路平"}, {0.2f, 0.9f, "一路平安"}, {0, 0.1f, "一路平安"}}) {
        Layer* screen = add(Layer::create());
        Label* label = Label::create("一路平安", "", 12);
        screen->runMotion(Subtitle::create(label, one.pace, {}));
        pass(one.after);
        EXPECT_EQ(label->getString(), one.shown) << one.pace;
        // Typing takes four times the pace, here 0.8 seconds. Fading may begin only after that, so
        // the label is still opaque at 0.5 and paler at 0.9.
        EXPECT_EQ(label->getOpacity() < 255, one.after > one.pace * 4);
        screen->removeFromParent();
    }
}
