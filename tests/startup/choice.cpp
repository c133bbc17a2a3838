#include "core/SceneBase.h"
#include "devserver/GameLink.h"
#include "logic/ModelSlots.h"
#include "tests/startup/Road.h"

namespace {

// The login scene without its questions.
struct BareLogin : SceneBase {
    BareLogin() : SceneBase(SceneType_Login) {}
    void init() override {}
};

struct startup_choice : testing::Test, Road {
    startup_choice() {
        const SceneEntry<BareLogin> entry(SceneType_Login);
        // Without anybody there the client would start again.
        world.gamePort = server.getPort();
        askVersion();
        logIn();
    }
    ~startup_choice() override { slots::initUpdate(); }

    void pass(float seconds) {
        for (float done = 0; done < seconds; done += 0.1f) FrameLoop::get().frame(0.1f);
    }
    // The servers for which the client asked the login variables.
    std::vector<std::string> logins() {
        std::vector<std::string> servers;
        for (const auto& request : web.getServer().getRequests())
            if (request.fields.at("a") == "login") servers.push_back(request.fields.at("sid"));
        return servers;
    }
    using Servers = std::vector<std::string>;

    GameLink server;
};

}  // namespace

TEST_F(startup_choice, NewAccountStartsByItselfOnceOnTheNewestServer) {
    pass(2.5f);
    EXPECT_EQ(logins(), Servers{});
    pass(1);
    next(EventType_Vars);
    pass(5);
    EXPECT_EQ(logins(), Servers{"51"});
}

TEST_F(startup_choice, NewAccountIsNotTakenAwayFromAQuestion) {
    pass(2.5f);
    for (int i = 0; i < 50; ++i) {
        PlatformLogic::sharedPlatformLogic()->holdAutoLogin();
        pass(0.1f);
    }
    pass(2.5f);
    EXPECT_EQ(logins(), Servers{});
    next(EventType_Vars);
    EXPECT_EQ(logins(), Servers{"51"});
    // Once it is through, no question brings it back.
    PlatformLogic::sharedPlatformLogic()->holdAutoLogin();
    pass(5);
    EXPECT_EQ(logins(), Servers{"51"});
}

TEST_F(startup_choice, PlayerWhoIsQuickerLandsWhereHeWants) {
    pass(2.8f);
    PlatformLogic::sharedPlatformLogic()->login(1);
    next(EventType_Vars);
    pass(5);
    EXPECT_EQ(logins(), Servers{"1"});
}

TEST_F(startup_choice, AnswerFromBeforeARestartIsNoReasonForAnother) {
    PlatformLogic::sharedPlatformLogic()->login(1);
    // The client starts again, and its account is not known yet.
    slots::initUpdate();
    account().authInfo.clear();
    const auto* scene = CommonUI::sharedCommonUI()->getCurrentScene();
    next(EventType_Vars);
    EXPECT_EQ(CommonUI::sharedCommonUI()->getCurrentScene(), scene);
    EXPECT_EQ(Network::sharedNetwork()->getConnectStatus(), Network::Idle);
}

// Until he has read that the line is lost.
TEST_F(startup_choice, NoticeOfALostLineStaysWhenTheLoginFailsBelowIt) {
    PlatformLogic::sharedPlatformLogic()->login(1);
    Pair lost;
    lost.set("result", 3);
    EventManager::sharedEventManager()->fire(EventType_Connect, lost);
    account().authInfo.uid = 0;  // no answer to the login belongs to him
    const auto* scene = CommonUI::sharedCommonUI()->getCurrentScene();
    next(EventType_Vars);
    EXPECT_EQ(CommonUI::sharedCommonUI()->getCurrentScene(), scene);
}
