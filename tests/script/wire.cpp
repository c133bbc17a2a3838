/*
 * Checks the bytes that reach the server when a script sends a message. Each case fills a Buffer
 * in Lua, and sent runs the script over a new connection and returns what has arrived at the other
 * end.
 */
#include "tests/core/Connection.h"
#include "tests/script/Scripts.h"

namespace {
struct script_wire : Scripts {
    // What the server gets when a script sends.
    std::string sent(const std::string& script) {
        Connection connection;
        connection.open();
        // Where an earlier test has used the platform's login, it greets each new connection.
        connection.sent();
        EXPECT_TRUE(run(script)) << log;
        std::string bytes;
        // Collects until something has come; an empty read only means waiting on.
        EXPECT_TRUE(connection.until([&] { return !(bytes += connection.server.receiveBytes()).empty(); }));
        return bytes;
    }
};
}  // namespace

TEST_F(script_wire, ABufferArrivesByteForByte) {
    using namespace std::string_literals;
    // The body has 1 + 2 + 4 + 2 + 3 = 12 bytes, the 0C 00 in front. Number 32 is the 20 before
    // the body. 258 is 0x0102 and goes as 02 01, low byte first.
    EXPECT_EQ(sent("b = Buffer() b:pushUInt8(-1) b:pushUInt16(258) b:pushInt32(-2) b:pushString('你')"
                   " MsgCenter:sharedMsgCenter():send(32, b, false)"),
              "\x0C\x00\xA5\xFF\x20\xFF\x02\x01\xFE\xFF\xFF\xFF\x03\x00\xE4\xBD\xA0"s);
}

TEST_F(script_wire, AFamilyBodyKeepsItsZeroBytes) {
    const std::string bytes = sent(
        "b = Buffer() b:pushUInt16(1) b:pushUInt16(2)"
        " MsgCenter:sharedMsgCenter():sendGroupMsg(7, b)");
    // Only the end is compared: 1 and 2 in two bytes each.
    EXPECT_EQ(bytes.substr(bytes.size() - 4), std::string("\1\0\2\0", 4));
}

TEST_F(script_wire, LongNumbersPassThroughScriptsUnchanged) {
    // Read low byte first this is above 2^53, beyond which a double no longer holds every whole
    // number.
    const std::string number = "\x01\x02\x03\x04\x05\x06\x07\xF8";
    Packet packet(number);
    PacketWrapper wrapper(&packet);
    ScriptHost& host = ScriptHost::get();
    host.pushObject(&wrapper, "PacketWrapper");
    lua_setglobal(host.getState(), "body");
    const std::string bytes = sent(
        "b = Buffer:new_local() b:pushLua64(body:readUInt64())"
        " MsgCenter:sharedMsgCenter():send(32, b, false)");
    // Five bytes of head come before the body.
    EXPECT_EQ(bytes.substr(5), number);
}
