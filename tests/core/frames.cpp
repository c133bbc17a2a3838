/*
 * Pins down the bytes that requests and bodies consist of, and what the reader makes of them.
 * Requests go through a real connection and are compared as hex text with what the server
 * received, while Buffer and Packet are checked directly against each other. Between these tests,
 * static assertions keep out calls whose types would leave the width or the meaning of an argument
 * open.
 */
#include <cmath>

#include "base/Log.h"
#include "core/Buffer.h"
#include "core/Packet.h"
#include "core/SendRequest.h"
#include "tests/core/Connection.h"

using namespace std::string_literals;

static std::string hex(const std::string& bytes) {
    std::string text;
    // The unsigned type matters: a negative char would be widened and print more than two digits.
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
    // Gives calls without a result the int that wire expects.
    auto done = [](auto call) { return [call] { return call(), 1; }; };
    // The first two bytes are the length of what follows the five header bytes, low byte first.
    // The fifth byte is the id.
    EXPECT_EQ(wire([&] { return center->send(7, false); }), "00 00 A5 FF 07");
    EXPECT_EQ(wire(done([&] { center->sendHeartMsg(); })), "04 00 A5 FF 00 00 00 00 00");
    EXPECT_EQ(wire(done([&] { center->sendLandMsg(3, ""); })), "03 00 A5 FF FE 02 00 03");
    EXPECT_EQ(wire(done([&] { center->sendGroupMsg(1, "a\0b"s); })), "04 00 A5 FF 99 01 61 00 62");
    center->setCheckBit(0x10);
    EXPECT_EQ(wire([&] { return center->send(7, false); }), "00 00 4A FF 07");
    center->init();
    // A compressed body turns FF into FE and starts with its old size, 2C 01 for 300. The zlib
    // stream follows and ends in its checksum 01 2C 00 01. With the size that makes 15 bytes, the
    // 0F in front. Without a body the same id leaves uncompressed, as the next line shows.
    EXPECT_EQ(wire([&] { return center->send(224, std::string(300, '\0'), false); }),
              "0F 00 A5 FE E0 2C 01 78 9C 63 60 18 05 C4 02 00 01 2C 00 01");
    EXPECT_EQ(wire([&] { return center->send(224, false); }), "00 00 A5 FF E0");

    // The length field has two bytes, so 65535 is the most it can hold. The limit also applies to
    // id 224, though its body would shrink far below that.
    EXPECT_EQ(center->send(7, std::string(65536, 'x'), false), 0);
    EXPECT_EQ(center->send(224, std::string(65536, 'x'), false), 0);
    connection.network->init();
    EXPECT_EQ(center->send(7, false), 0);
}

// Inside a template, a call that does not compile makes this false instead of stopping the build,
// so a refusal can be asserted.
template <class Field>
constexpr bool isField = requires(Buffer body, Field field) {
    pushField(body, field);
};
static_assert(isField<u8> && isField<u64> && isField<std::string> && isField<const char*> && isField<Buffer>);
static_assert(!isField<int> && !isField<std::uint8_t> && !isField<bool> && !isField<double> && !isField<EventType>);
static_assert(!std::is_constructible_v<u32, float> && !std::is_convertible_v<int, u32>);

// A pointer converts to bool by itself, so a text sent without the flag could otherwise end up in
// the overload that takes only the flag, and be dropped.
template <class Body>
constexpr bool isSentWithoutFlag = requires(MsgCenter center, Body body) {
    center.send(7, body);
};
static_assert(!isSentWithoutFlag<const char*> && !isSentWithoutFlag<std::string>);

template <class Number>
constexpr bool isSetAsItIs = requires(Pair pair, Number number) {
    pair.set("id", number);
};
static_assert(isSetAsItIs<int> && !isSetAsItIs<std::int64_t>);

TEST(core_frames, EachFieldHasItsWidthAndEachFamilyItsPrefix) {
    Connection connection;
    connection.open();
    auto received = [&] {
        std::string bytes;
        connection.until([&] { return !(bytes += connection.server.receiveBytes()).empty(); });
        return hex(bytes);
    };
    auto sent = [&](RequestId id, const auto&... fields) {
        sendRequest(id, fields...);
        return received();
    };
    Buffer list;
    for (int entry : {1, 2}) pushFields(list, u8(entry), u16(0x100 * entry));

    EXPECT_EQ(sent(7), "00 00 A5 FF 07");
    // Fields are cut to their width and leave low byte first: 0x1FF becomes FF, and -2 in 16 bits
    // becomes FE FF. The widths 1, 2, 4 and 8 add up to 0F.
    EXPECT_EQ(sent(7, u8(0x1FF), u16(-2), u32(3), u64(0x200000001)),
              "0F 00 A5 FF 07 FF FE FF 03 00 00 00 01 00 00 00 02 00 00 00");
    // Texts carry a length of two bytes in front, but a Buffer is appended as it is, so a list
    // brings no count of its own. The mark set by unawaited does not show in the bytes.
    EXPECT_EQ(sent(unawaited(7), "ab", ""s, list), "0C 00 A5 FF 07 02 00 61 62 00 00 01 00 01 02 00 02");
    // Here the number takes the fourth and fifth header bytes, high byte first, unlike the other
    // numbers.
    MsgCenter::sharedMsgCenter()->sendEx(0x1234, "\x09");
    EXPECT_EQ(received(), "01 00 A5 12 34 09");
    for (auto [id, frame] :
         std::vector<std::pair<RequestId, std::string>>{{groupRequest(6), "02 00 A5 FF 99 06 09"},
                                                        {soulRequest(6), "02 00 A5 FF 8E 06 09"},
                                                        {bossRequest(6), "02 00 A5 FF FA 06 09"},
                                                        {basicInfoRequest(6), "02 00 A5 FF E2 06 09"},
                                                        {landRequest(6), "04 00 A5 FF FE 02 00 06 09"},
                                                        {dealerRequest(6), "04 00 A5 FF FE 03 00 06 09"},
                                                        {stoneRequest(6), "04 00 A5 FF FE 04 00 06 09"},
                                                        {turnTableRequest(6), "04 00 A5 FF FE 05 00 06 09"}})
        EXPECT_EQ(sent(id, u8(9)), frame);
}

TEST(core_frames, BodiesAreReadAsTheyAreWritten) {
    Buffer out;
    out.push(std::int16_t(-2));
    out.push("ab");
    out.push(static_cast<const char*>(nullptr));
    // The high half is given first but the low half is written first, so {1, 2} leaves as 2 and
    // then 1.
    out.pushLua64({1, 2});
    out.pushUInt8(-1);
    out.pushUInt32(4294967295.0);
    // Fractions are cut towards zero, so -1.9 becomes -1, and NaN is written as 0.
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
    // A text longer than the rest, one that claims 10 bytes where 4 follow, half a length and
    // nothing at all. Each moves the reader to the end, so later reads find nothing either.
    for (const std::string& body : {"abc"s, "\x0A\0abcd"s, "\xFF"s, ""s}) {
        Packet in(body);
        EXPECT_EQ(in.readString(), "");
        EXPECT_EQ(in.getPosition(), in.getLength());
        EXPECT_EQ(in.readInt(), 0);
        EXPECT_EQ(in.read(-1), "");
    }
    Packet endless("\1\2\3");
    int entries = 0;
    // The count comes from the message and cannot be relied on: the loop has to end with the body,
    // not after four billion rounds. The first entry reads 0x0201, and the single byte left over
    // reads as 0.
    readList(endless, 0xFFFFFFFF, [&](IPacket& one) { entries += one.readUInt16() != 0; });
    EXPECT_EQ(entries, 1);
}
