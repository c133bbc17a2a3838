#include <gtest/gtest.h>

#include "base/Log.h"
#include "core/MsgCenter.h"

using namespace std::string_literals;

namespace {
std::string heard;

template <char name>
struct Heard : IMsgParser {
    void parse(IPacket* body, IPair*) override { heard += name + body->getBuffer() + " "; }
};

void receive(std::uint8_t id, const std::string& body) {
    MsgCenter::sharedMsgCenter()->processPacketData(id, body.empty() ? nullptr : body.data(), int(body.size()));
}
}  // namespace

TEST(core_dispatch, ParsersGetTheBytesBehindTheirPrefix) {
    ParserEntry<Heard<'m'>>(Route::Main, 15, 16);
    ParserEntry<Heard<'a'>>(Route::ActRank, 99);
    ParserEntry<Heard<'g'>>(Route::Group, 99);
    ParserEntry<Heard<'c'>>(Route::ChangeBasicInfo, 99);
    ParserEntry<Heard<'l'>>(Route::Land, 99);
    ParserEntry<Heard<'f'>>(Route::FangXian, parsers::everyId);
    ParserEntry<Heard<'x'>>(Route::Extend, 0x1234);
    for (auto& [id, body, expected] :
         std::vector<std::tuple<int, std::string, std::string>>{{15, "ab", "mab "},
                                                                {16, "", "m "},
                                                                {139, "\2cab", "aab "},
                                                                {139, "\1cab", ""},
                                                                {139, "\2", ""},
                                                                {153, "cab", "gab "},
                                                                {153, "\6ab", ""},
                                                                {153, "", ""},
                                                                {226, "cab", "cab "},
                                                                {254, "\2\0cab"s, "lab "},
                                                                {254, "\2\0"s, ""},
                                                                {254, "\7\0zab"s, "fab "},
                                                                {254, "\x34\x12zab", "xzab "},
                                                                {254, "\2", ""}}) {
        heard.clear();
        receive(std::uint8_t(id), body);
        EXPECT_EQ(heard, expected) << id;
    }
    EXPECT_NE(parsers::get(Route::Main, 15), parsers::get(Route::Main, 16));
    EXPECT_TRUE(parsers::has(Route::FangXian, 7));
    EXPECT_FALSE(parsers::has(Route::Main, 9));
}
