/*
 * Fires chat events and checks that the effects they cause are played one at a time from a queue
 * in the model, and that the queue goes on when the scene is replaced. The queue belongs to a
 * singleton, so it is emptied before each test.
 */
#include "logic/records/LoveFx.h"
#include "core/EventManager.h"
#include "core/Pair.h"
#include "logic/DataManager.h"
#include "tests/common/DialogTest.h"

class battle_lovefx : public DialogTest {
protected:
    battle_lovefx() { DataManager::sharedDataManager()->getShowFxQueue().clear(); }

    static void send(int channel, const std::string& text) {
        Pair message;
        message.set("msg_type", channel);
        // Channel 8 gives type 1, the roses, and channel 9 gives type 2, Qixi.
        message.set("love_type", channel - 7);
        message.set("name", "Ann");
        message.set("content", text);
        EventManager::sharedEventManager()->fire(EventType_Chat, message);
    }
    // Roses and the picture of Qixi stand on the scene under these.
    bool roses() { return current()->getChildByTag(232); }
    bool qixi() { return current()->getChildByTag(233); }
};

TEST_F(battle_lovefx, MessagesPlayOneAfterTheOther) {
    send(8, "一");
    send(9, "二");
    send(1, "三");
    pass(5.3f);
    EXPECT_TRUE(find("Ann:一"));
    EXPECT_FALSE(qixi());
    pass(0.4f);
    EXPECT_FALSE(roses());
    EXPECT_TRUE(qixi());
    pass(6.2f);
    EXPECT_FALSE(qixi());
    EXPECT_TRUE(DataManager::sharedDataManager()->getShowFxQueue().empty());
}

TEST_F(battle_lovefx, NextMessagePlaysOnTheSceneThatReplacedTheFirst) {
    send(8, "一");
    send(8, "二");
    pass(2);
    // The first message, which takes more than five seconds, is cut off after two. The second
    // starts at once on the new scene.
    enterScene();
    EXPECT_FALSE(roses());
    pass(0.1f);
    EXPECT_TRUE(roses());
    pass(3);
    EXPECT_TRUE(find("Ann:二"));
}
