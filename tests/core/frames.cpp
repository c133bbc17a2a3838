#include <cmath>

#include "base/Log.h"
#include "core/Buffer.h"
#include "core/Packet.h"
#include "tests/core/Connection.h"

using namespace std::string_literals;

static std::string hex(const std::string& bytes) {
    std::string text;
    for (unsigned char byte : bytes) text += format(text.empty() ? "%02X" : " %02X", byte);
    return text;
}

TEST(core_frames, RequestsLeaveInTheServersForm) {
    Connection connection;
    connection.open();
    MsgCenter* center = MsgCenter::sharedMsgCenter();
    auto wire = [&](const std::function<int()>& send) {
        send();
        std::string bytes;
        connection.until([&] { return !(bytes += connection.server.receiveBytes()).empty(); });
        return hex(bytes);
    };
    auto done = [](auto call) { return [call] { return call(), 1; }; };
    EXPECT_EQ(wire([&] { return center->send(7, false); }), "00 00 A5 FF 07");
    EXPECT_EQ(wire(done([&] { center->sendHeartMsg(); })), "04 00 A5 FF 00 00 00 00 00");
    EXPECT_EQ(wire(done([&] { center->sendLandMsg(3, ""); })), "03 00 A5 FF FE 02 00 03");
    EXPECT_EQ(wire(done([&] { center->sendGroupMsg(1, "a\0b"s); })), "04 00 A5 FF 99 01 61 00 62");
    center->setCheckBit(0x10);
    EXPECT_EQ(wire([&] { return center->send(7, false); }), "00 00 4A FF 07");
    center->init();
    EXPECT_EQ(wire([&] { return center->send(224, std::string(300, '\0'), false); }),
              "0F 00 A5 FE E0 2C 01 78 9C 63 60 18 05 C4 02 00 01 2C 00 01");
    EXPECT_EQ(wire([&] { return center->send(224, false); }), "00 00 A5 FF E0");

    EXPECT_EQ(center->send(7, std::string(65536, 'x'), false), 0);
    EXPECT_EQ(center->send(224, std::string(65536, 'x'), false), 0);
    connection.network->init();
    EXPECT_EQ(center->send(7, false), 0);
}

TEST(core_frames, BodiesAreReadAsTheyAreWritten) {
    Buffer out;
    out.push(std::int16_t(-2));
    out.push("ab");
    out.push(static_cast<const char*>(nullptr));
    out.pushLua64({1, 2});
    out.pushUInt8(-1);
    out.pushUInt32(4294967295.0);
    out.pushInt16(-1.9);
    out.pushInt32(NAN);
    EXPECT_EQ(hex(out.data()), "FE FF 02 00 61 62 00 00 02 00 00 00 01 00 00 00 FF FF FF FF FF FF FF 00 00 00 00");

    Packet in(out.data());
    EXPECT_EQ(in.readUInt16(), 65534);
    EXPECT_EQ(in.readString(), "ab");
    EXPECT_EQ(in.readString(), "");
    EXPECT_EQ(in.readUInt64ForLua().h, 1u);
    EXPECT_EQ(in.readChar(), -1);
    EXPECT_EQ(in.readUInt(), 4294967295u);
    EXPECT_EQ(in.readInt16(), -1);
}

TEST(core_frames, ReadingPastTheEndGivesNothing) {
    for (const std::string& body : {"abc"s, "\x0A\0abcd"s, "\xFF"s, ""s}) {
        Packet in(body);
        EXPECT_EQ(in.readString(), "");
        EXPECT_EQ(in.getPosition(), in.getLength());
        EXPECT_EQ(in.readInt(), 0);
        EXPECT_EQ(in.read(-1), "");
    }
    Packet endless("\1\2\3");
    int entries = 0;
    readList(endless, 0xFFFFFFFF, [&](IPacket& one) { entries += one.readUInt16() != 0; });
    EXPECT_EQ(entries, 1);
}
