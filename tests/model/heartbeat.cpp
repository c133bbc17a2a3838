/*
 * Passes time to keepAlive by hand and compares the bytes that reach the test server.
 */
#include "logic/GameLogic.h"
#include "tests/core/Connection.h"

TEST(model_heartbeat, GoesOutEveryTenSecondsWhileConnected) {
    GameLogic& rules = *GameLogic::sharedGameLogic();
    Connection connection;
    rules.keepAlive(60);
    connection.open();
    std::string sent;
    const auto pass = [&](float seconds) {
        rules.keepAlive(seconds);
        connection.until([&, polls = 0]() mutable {
            sent += connection.server.receiveBytes();
            return ++polls == 20;
        });
    };
    pass(4);
    pass(5.5f);
    EXPECT_EQ(sent, "");
    const std::string beat("\x04\x00\xA5\xFF\x00\x00\x00\x00\x00", 9);
    pass(3);
    // The 60 seconds before the connection opened do not count: 4 + 5.5 + 3 = 12.5 passes ten. The
    // extra 2.5 is dropped, so the next 9 stay silent and 1 more sends again.
    EXPECT_EQ(sent, beat);
    pass(9);
    EXPECT_EQ(sent, beat);
    pass(1);
    EXPECT_EQ(sent, beat + beat);
}
