/*
 * Checks what a story leaves behind when it is closed, replaced or cut off by a change of scene.
 * The time scale is shared by the whole frame loop, so it must be back at 1 afterwards, and script
 * variables must not reach objects that are gone.
 */
#include "tests/story/Theatre.h"

using story_exit = Theatre;

TEST_F(story_exit, SceneChangeInMidStoryLeavesNothingBehind) {
    // Without "local" the variable held is global in Lua and outlives the story, which the call
    // after the scene change relies on.
    play(R"(held = story:createActor(9999)
            story:addBackActionToArray(held, story:actorIdle(60))
            story:addBackActionToArray(held, story:goBack(1))
            story:playAllAction())");
    pass(0.2f);
    press("battle/X1.png");
    press("battle/X2.png");
    EXPECT_EQ(timeScale(), 3);

    enterScene();
    frame();
    EXPECT_EQ(timeScale(), 1);
    EXPECT_FALSE(ScriptHost::get().runText("held:getActor()"));
    EXPECT_NE(log.find("invalid 'self'"), std::string::npos) << log;
}

TEST_F(story_exit, BackButtonAndThirdSpeedReturnToNormal) {
    AnimationEffectScene* shown = play("");
    // The round ends on 2, so the back button has a changed speed to undo.
    for (int speed : {2, 3, 1, 2}) {
        shown->onBtnQuickClick();
        EXPECT_EQ(timeScale(), speed);
    }
    pass(0.1f);
    press("battle/back.png");
    EXPECT_FALSE(player());
    EXPECT_EQ(timeScale(), 1);
}

// A story may begin in the scene that replaces another one's, before that has left.
TEST_F(story_exit, NextStoryKeepsWhatItHasPrepared) {
    AnimationEffectScene* first = play("");
    // The second story prepares its action while the first still stands. Closing the first must
    // not empty the list they share.
    play("story:createActor(9999) story:playAllAction()");
    first->close();
    ScriptHost::get().runText("assert(story:getActionArraySize() == 1)");
    EXPECT_EQ(log.find("Script error"), std::string::npos) << log;
}

// Everything that moves or waits follows this clock, so no script may stop it, nor set it without a story.
TEST_F(story_exit, ScriptsSpeedIsBoundedAndEndsWithItsStory) {
    const auto set = [](const char* speed) {
        EXPECT_TRUE(ScriptHost::get().runText(format("story:setActionSpeed(%s)", speed)));
        return timeScale();
    };
    play("story:setActionSpeed(2)");
    EXPECT_EQ(timeScale(), 2);
    // In Lua 0/0 is not a number, and it would fail the comparison too, since NaN is never greater
    // than 0.
    for (const char* speed : {"0", "-1", "0/0", "-1/0"}) EXPECT_GT(set(speed), 0) << speed;
    for (const char* speed : {"1e9", "1/0"}) EXPECT_LE(set(speed), 10) << speed;
    EXPECT_EQ(set("0.5"), 0.5f);
    enterScene();
    // The call itself succeeds without a story but changes nothing.
    EXPECT_EQ(set("3"), 1);
}
