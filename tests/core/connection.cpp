/*
 * Tests the client's connection against a server in the same process, from raw bytes up to the
 * parsers. The two parsers registered here either note a message's body or restart the network
 * from inside the dispatch. The tests wait with until, then compare the notes and the list of
 * results, where 0 stands for opened, 1 for never opened and 2 for lost.
 */
#include "tests/core/Connection.h"

#include "core/MsgParser.h"

namespace {
// Ids that no message of the game uses.
constexpr std::uint8_t noteMessage = 13, restartMessage = 14;
// The parsers are registered once for the whole program and write here, so SetUp has to empty it
// before each test.
std::vector<std::string> notes;

struct NoteMsg : IMsgParser {
    void parse(IPacket* body, IPair*) override { notes.push_back(body->getBuffer()); }
};
struct RestartMsg : IMsgParser {
    void parse(IPacket*, IPair*) override { Network::sharedNetwork()->init(); }
};
const ParserEntry<NoteMsg> note(Route::Main, noteMessage);
const ParserEntry<RestartMsg> restart(Route::Main, restartMessage);

struct core_connection : testing::Test {
    void SetUp() override { notes.clear(); }
    Connection connection;
};
}  // namespace

TEST_F(core_connection, FramesArriveInAnyPieces) {
    connection.open();
    EXPECT_EQ(connection.results, std::vector<int>{0});
    // Each frame is a body length of two bytes, low byte first, then one more byte, the id 13 and
    // the body. The three bodies are "hi", nothing and "you". Byte 14 ends the third header, so
    // the cut there gives two messages and leaves the third waiting.
    const std::string frames("\2\0\xEE\x0Dhi\0\0\0\x0D\3\0\0\x0Dyou", 17);
    for (char byte : frames) {
        connection.server.sendBytes({&byte, 1});
        connection.network->update(0);
    }
    EXPECT_TRUE(connection.until([] { return notes.size() == 3; }));
    connection.server.sendBytes(frames.substr(0, 14));
    EXPECT_TRUE(connection.until([] { return notes.size() == 5; }));
    connection.server.sendBytes(frames.substr(14));
    EXPECT_TRUE(connection.until([] { return notes.size() == 6; }));
    EXPECT_EQ(notes, (std::vector<std::string>{"hi", "", "you", "hi", "", "you"}));
}

TEST_F(core_connection, LargeRequestsLeaveInPartsAndInOrder) {
    connection.open();
    constexpr int count = 150;
    // The id doubles as the position, so count has to fit in one byte. Together the bodies are
    // 9,000,000 bytes, and the server reads them while the client is still sending.
    for (int i = 0; i < count; ++i) MsgCenter::sharedMsgCenter()->send(std::uint8_t(i), std::string(60000, 'a'), false);
    int arrived = 0;
    EXPECT_TRUE(connection.until([&] {
        for (auto& request : connection.server.poll()) {
            EXPECT_EQ(request.id, arrived++);
            EXPECT_EQ(request.body.size(), 60000u);
        }
        return arrived == count;
    }));
}

TEST_F(core_connection, TheLastMessageIsHeardBeforeTheLoss) {
    connection.open();
    // The result goes into the same list as the messages, which makes their order comparable.
    connection.onResult = [] { notes.push_back("lost"); };
    connection.server.send(noteMessage, "why");
    connection.server.close();
    // A request in the same frame must not hide what has arrived.
    usleep(20000);
    MsgCenter::sharedMsgCenter()->sendHeartMsg();
    EXPECT_TRUE(connection.until([&] { return connection.results.size() == 2; }));
    EXPECT_EQ(notes, (std::vector<std::string>{"why", "lost"}));
    EXPECT_EQ(connection.results.back(), 2);
    EXPECT_EQ(connection.network->getConnectStatus(), Network::Disconnected);
}

TEST_F(core_connection, ARestartInsideAMessageDropsTheRest) {
    connection.open();
    connection.server.send(restartMessage, "");
    connection.server.send(noteMessage, "too late");
    connection.server.close();
    EXPECT_TRUE(connection.until([&] { return connection.network->getConnectStatus() == Network::Idle; }));
    connection.network->update(0);
    EXPECT_TRUE(notes.empty());
    // The server's close belongs to the connection that init gave up, so no 2 follows.
    EXPECT_EQ(connection.results, std::vector<int>{0});
}

TEST_F(core_connection, AClosedPortIsReportedAsNeverOpened) {
    // The temporary link is gone at the end of this line, which leaves a port number with no
    // listener behind it.
    const int port = GameLink().getPort();
    connection.network->start("127.0.0.1", std::uint16_t(port));
    EXPECT_TRUE(connection.until([&] { return !connection.results.empty(); }));
    connection.network->start("127.0.0.1", std::uint16_t(port));
    // Checked without waiting: the second start must not report from inside its own call.
    EXPECT_EQ(connection.results, std::vector<int>{1});
}

TEST_F(core_connection, AFrameTakesAllThatHasCome) {
    connection.open();
    constexpr std::size_t size = 1000, count = 1000;
    for (std::size_t i = 0; i < count; ++i) connection.server.send(noteMessage, std::string(size, ' '));
    // A single update has to hand over all 1000 messages, about a million bytes, without leaving
    // some for the next frame.
    connection.network->update(0);
    EXPECT_EQ(notes.size(), count);
}
