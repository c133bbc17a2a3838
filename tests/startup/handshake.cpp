/*
 * Plays the server's side of the first connection and compares what the client sends with the
 * agreed bytes. One test takes the raw stream apart in order: pass line, address packet, then the
 * login, whose body is inflated and rebuilt from the server's own account data. The other lets
 * GameLink split the stream into requests and looks only at the secret decoded from the hash. In
 * both, the link must own a port before the client is told where to connect.
 */
#include <cstdio>

#include "base/Log.h"
#include "core/Buffer.h"
#include "core/Zlib.h"
#include "devserver/GameLink.h"
#include "tests/startup/Road.h"

using namespace std::string_literals;

namespace {

// The bytes are taken as unsigned, since a signed A5 would be widened and printed as FFFFFFA5.
void print(const char* name, const std::string& bytes) {
    std::string text;
    for (unsigned char byte : bytes) text += format(" %02X", byte);
    std::printf("%s:%s\n", name, text.c_str());
}

struct startup_handshake : testing::Test, Road {
    // What a server hears before it has said anything.
    std::string greeting(int server, std::size_t atLeast) {
        GameLink link;
        world.gamePort = link.getPort();
        askVersion();
        logIn();
        PlatformLogic::sharedPlatformLogic()->login(server);
        std::string bytes;
        // The stream may come in pieces, so they are joined until enough is there. If time runs
        // out, the failure is noted and the short text still returned.
        EXPECT_TRUE(until([&] { return (bytes += link.receiveBytes()).size() >= atLeast; }));
        return bytes;
    }
};

}  // namespace

TEST_F(startup_handshake, ServerHearsPassLineAddressAndLoginAsTheyAreAgreed) {
    // With a port of five digits the pass line takes 41 bytes and the address 21, which leaves at
    // least 58 of the 120 for the login.
    std::string bytes = greeting(51, 120);
    const std::string pass = format("GET / HTTP 1.1\r\nHost: 127.0.0.1:%d\r\n\r\n", world.gamePort);
    std::printf("%s", pass.c_str());
    ASSERT_EQ(bytes.substr(0, pass.size()), pass);
    bytes.erase(0, pass.size());

    // The s suffix keeps the zeros inside the literal. The first byte counts what follows the
    // first five: 21 bytes in all, so 16, which is \x10.
    const std::string address = "\x10\0\xA5\xFF\2\2\0\0\0\x7F\0\0\1"s + std::string(8, '\0');
    print("address", bytes.substr(0, address.size()));
    ASSERT_EQ(bytes.substr(0, address.size()), address);
    bytes.erase(0, address.size());

    print("login", bytes);
    ASSERT_EQ(bytes.substr(2, 3), "\xA5\xFE\xE0");
    // The same count as in the address. It compares one byte, so the login must be the last thing
    // received and at most 260 bytes long.
    ASSERT_EQ(std::size_t((unsigned char)bytes[0]), bytes.size() - 5);
    std::string login;
    ASSERT_EQ(zlib_util_t::uncompress(bytes.substr(7), login), 0);
    print("inflated", login);
    const devserver::Account& account = world.account("new");
    Buffer expected;
    // push() puts a length before a text and pushRaw() does not, so the secret stands in the login
    // without one.
    expected.push(std::int64_t(account.uid));
    expected.pushRaw("\5\5\0\1\0\0\0"s);
    expected.pushRaw(account.secret);
    for (const char* text : {"102_51", "102", "new", "", account.via.c_str()}) expected.push(text);
    EXPECT_EQ(login, expected.data());
}

TEST_F(startup_handshake, DamagedHashEndsWhereItBreaks) {
    askVersion();
    // An escape is resolved before decoding: "%41AEC" is "AAEC", the line break is skipped, and
    // "Aw==" adds the 3. An unfinished group, a cut escape or an early "=" ends the secret after
    // the last whole group; a bad escape in the first group leaves nothing.
    logIn();
    // "AAEC" are the bytes 0, 1, 2.
    for (auto [hash, secret] : std::vector<std::pair<std::string, std::string>>{{"", ""},
                                                                                {"%41AEC\r\nAw==", "\0\1\2\3"s},
                                                                                {"AAECAAE", "\0\1\2"s},
                                                                                {"AAEC%4", "\0\1\2"s},
                                                                                {"AAEC=AAAAAEC", "\0\1\2"s},
                                                                                {"AA%zzAAEC", ""}}) {
        GameLink link;
        auto& vars = ::account().loginVars;
        ::account().authInfo.hash = hash;
        ::account().updateInfo.servers[1].port = link.getPort();
        vars.sid = 1;
        Network::sharedNetwork()->init();
        PlatformLogic::sharedPlatformLogic()->connect();
        std::vector<GameLink::Request> requests;
        ASSERT_TRUE(until([&] {
            for (auto& request : link.poll()) requests.push_back(request);
            return requests.size() == 2;
        }));
        // The secret begins after 8 bytes of uid and 7 fixed ones, hence 15. The 8 bytes behind it
        // show that it ends where it should. \000 needs its three digits, or the 1 of "102_1"
        // would be read into the escape.
        EXPECT_EQ(requests[1].body.substr(15, secret.size() + 8), secret + "\5\000102_1\3"s) << hash;
    }
}
