/*
 * Logs in to the development server over the real client code and checks its answers. A test first
 * gets an account through askVersion() and logIn(), then enter() sends the login for a realm and
 * waits for the event that carries the result. From there the tests go on to loading, to creating
 * a character, to spoiled credentials, or to what the log has kept.
 */
#include <mutex>

#include "base/Log.h"
#include "logic/records/Item.h"
#include "logic/records/Player.h"
#include "platform/LoadingManager.h"
#include "tests/startup/Road.h"

namespace {

struct startup_server : testing::Test, RoadToGame {
    void logInAs(const char* name) {
        askVersion();
        logIn(name);
    }
    // The server's answer to the login message.
    Pair enter(int realm) {
        PlatformLogic::sharedPlatformLogic()->login(realm);
        return next(EventType_Login);
    }
    // The loading manager is shared by the tests in one process. Without a reset, the next one
    // would find 100 percent before it has loaded anything.
    ~startup_server() override { LoadingManager::sharedLoadingManager()->init(); }
};

}  // namespace

TEST_F(startup_server, LetsAPlayerInAndAnswersEverythingThatLoadingAwaits) {
    logInAs("mei");
    const Pair answer = enter(1);
    EXPECT_EQ(answer.getInt("result"), 0);
    EXPECT_EQ(answer.getString("name"), "梅映雪");
    auto* loading = LoadingManager::sharedLoadingManager();
    EXPECT_TRUE(until([&] { return loading->getPercent() == 100; })) << loading->getPercent();
    auto* model = DataManager::sharedDataManager();
    EXPECT_EQ(model->getUserLevel(), 45);
    EXPECT_EQ(model->getUser().vipLevel, 4u);
    EXPECT_EQ(model->findWorn(4, 2)->eqId, 2221);
}

TEST_F(startup_server, NewCharacterNeedsAFreeName) {
    logInAs("somebody");
    // Here 1 tells that this account has no character in the realm yet; with one, as for "mei",
    // the result is 0.
    EXPECT_EQ(enter(51).getInt("result"), 1);
    const auto create = [&](const char* name) {
        Buffer body;
        body.push(name);
        // The order is that of the message: name, four single bytes, five texts, one more byte.
        // The casts matter, since an int would be pushed at its own width.
        for (int value : {4, 5, 5, 0}) body.push(std::uint8_t(value));
        for (const char* text : {"102", "somebody", "", account().authInfo.via.c_str(), ""}) body.push(text);
        body.push(std::uint8_t(1));
        // Registered before the message goes out, so that the answer finds somebody listening.
        registerEvent(EventType_NewCharacter);
        MsgCenter::sharedMsgCenter()->send(225, body, false);
        return next(EventType_NewCharacter).getInt("result");
    };
    EXPECT_EQ(create("何归"), 1);
    EXPECT_EQ(create("阿九"), 0);
    // The new character is let in without a second login(): the login event follows the creation
    // by itself.
    EXPECT_TRUE(until([&] { return events.back().first == EventType_Login; }));
    EXPECT_EQ(events.back().second.getString("name"), "阿九");
}

TEST_F(startup_server, NamesTheFieldThatIsWrong) {
    logInAs("tao");
    auto& auth = account().authInfo;
    // A copy, while auth refers to the account itself. It restores the hash, so that the second
    // try is wrong in its via alone.
    const tagAuthInfo good = auth;
    auth.hash = "AAAA";
    EXPECT_EQ(enter(1).getString("text"), "hash");
    auth = good;
    auth.via = "9";
    // The first try has used its connection, so the second starts on a new one.
    hangUp();
    EXPECT_EQ(enter(1).getString("text"), "via");
}

TEST_F(startup_server, WhatTheWebServiceIssuedStaysOutOfTheLog) {
    std::mutex mutex;
    std::string log;
    setLogReader([&](const std::string& line) {
        // Lines may be logged from other threads than the test's, so appending is locked.
        const std::lock_guard lock(mutex);
        log += line + "\n";
    });
    logInAs("he");
    EXPECT_EQ(enter(1).getInt("result"), 0);
    EXPECT_TRUE(until([] { return LoadingManager::sharedLoadingManager()->getPercent() == 100; }));
    setLogReader(nullptr);
    const auto& auth = account().authInfo;
    // An empty log would pass the searches below without proving anything, and an empty token
    // would be found in whatever was logged.
    ASSERT_FALSE(auth.token.empty() || auth.hash.empty() || log.empty());
    EXPECT_EQ(log.find(auth.token), std::string::npos);
    // The hash is percent-encoded in part.
    EXPECT_EQ(log.find(auth.hash.substr(3, 12)), std::string::npos);
}
