/*
 * Tests which receiver gets an incoming message: a C++ parser found by route and id, or the Lua
 * modules registered for the number. Every message enters through receive, and what was heard is
 * gathered in a string, one in C++ and another of the same name in Lua. The last test follows an
 * event into a script instead. The parser table and the script manager outlive a single test, so
 * Modules signs its modules off when it ends.
 */
#include <gtest/gtest.h>

#include "base/Log.h"
#include "core/EventManager.h"
#include "core/LuaMsgMgr.h"
#include "core/MsgCenter.h"
#include "core/Pair.h"
#include "script/ScriptHost.h"

using namespace std::string_literals;

namespace {
std::string heard;

// The letter is part of the type, so each route gets a parser class of its own and the result
// tells which one answered.
template <char name>
struct Heard : IMsgParser {
    void parse(IPacket* body, IPair*) override { heard += name + body->getBuffer() + " "; }
};

void receive(std::uint8_t id, const std::string& body) {
    MsgCenter::sharedMsgCenter()->processPacketData(id, body.empty() ? nullptr : body.data(), int(body.size()));
}
}  // namespace

TEST(core_dispatch, ParsersGetTheBytesBehindTheirPrefix) {
    // The entries are temporaries, yet what they register stays. The id 99 is the letter c, which
    // keeps the bodies below readable.
    ParserEntry<Heard<'m'>>(Route::Main, 15, 16);
    ParserEntry<Heard<'a'>>(Route::ActRank, 99);
    ParserEntry<Heard<'g'>>(Route::Group, 99);
    ParserEntry<Heard<'c'>>(Route::ChangeBasicInfo, 99);
    ParserEntry<Heard<'l'>>(Route::Land, 99);
    ParserEntry<Heard<'f'>>(Route::FangXian, parsers::everyId);
    ParserEntry<Heard<'x'>>(Route::Extend, 0x1234);
    // With id 139, the bytes 2 and c are used up to find the parser and only "ab" reaches it. Id
    // 254 takes two bytes, low byte first: 2 0 leads to Land, which then looks for c, while 34 12
    // is 0x1234 and has no member byte, so "zab" arrives whole. A prefix that is cut short or
    // unknown reaches none of these parsers.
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
    // One entry covers both ids but makes a separate parser for each.
    EXPECT_NE(parsers::get(Route::Main, 15), parsers::get(Route::Main, 16));
    EXPECT_NE(parsers::get(Route::FangXian, 7), nullptr);
    EXPECT_EQ(parsers::get(Route::Main, 9), nullptr);
}

namespace {
// Modules that note what they hear: "name id:first byte".
struct Modules {
    Modules() {
        host.start();
        EXPECT_TRUE(host.runText(R"(
            heard = ""
            function module(name)
                local new = {}
                function new:onSocketMsg(id, body)
                    heard = heard .. name .. " " .. id .. ":" .. body:readByte() .. "\n"
                end
                _G[name] = new
            end)"));
    }
    void add(const char* name, std::initializer_list<int> messages) {
        EXPECT_TRUE(host.runText("module('"s + name + "')"));
        for (int id : messages) scripts->register_socket(id, name);
        // Only the pointer is kept, so the name has to outlive this object, as a literal does.
        names.push_back(name);
    }
    ~Modules() {
        for (const char* name : names) {
            scripts->unregister_socket(name);
            scripts->unregister_event(name);
        }
    }
    void expect(const std::string& text) {
        // Lua drops the line break right after the opening bracket, so the text is compared
        // exactly. The log is emptied first, so each call covers only what came since the one
        // before.
        EXPECT_TRUE(host.runText("local all = heard heard = '' assert(all == [==[\n" + text + "]==], all)"));
    }

    ScriptHost& host = ScriptHost::get();
    LuaMsgMgr* scripts = LuaMsgMgr::sharedLuaMsgMgr();
    std::vector<const char*> names;
};
}  // namespace

TEST(core_dispatch, ScriptsHearMessagesThatTheGameItselfDoesNotKnow) {
    Modules modules;
    modules.add("all", {254, 153, 30});
    modules.add("one", {0x4321, 30});
    receive(254, "\x21\x43z");
    // The bytes 21 43 are 0x4321, or 17185. The module registered for that number hears it before
    // the one registered for 254, and both read from the start of the body, where 0x21 is 33.
    modules.expect("one 17185:33\nall 254:33\n");
    receive(153, "\xEEz");
    // Nothing arrives here, although "all" is registered for 153.
    modules.expect("");
    receive(30, "\5");
    modules.expect("all 30:5\none 30:5\n");
}

TEST(core_dispatch, AModuleThatClosedItselfIsNotCalledAgain) {
    Modules modules;
    modules.add("first", {30});
    modules.add("second", {30});
    modules.add("third", {30});
    ASSERT_TRUE(modules.host.runText(R"(
        function first:onSocketMsg()
            for _, name in ipairs{"first", "second"} do LuaMsgMgr:sharedLuaMsgMgr():unregister_socket(name) end
            error("oops")
        end)"));
    // first removes itself and second while the message is being handed out, then fails. second is
    // already skipped for this message, and the error does not keep it from third.
    receive(30, "\5");
    receive(30, "\6");
    modules.expect("third 30:5\nthird 30:6\n");
}

TEST(core_dispatch, AnEventIsOverForTheScriptThatKeptIt) {
    Modules modules;
    modules.add("keeper", {});
    modules.scripts->register_event(EventType_AddItem, "keeper");
    ASSERT_TRUE(
        modules.host.runText("function keeper:onEvent(type, payload) id = payload:getLuaInt('id') kept = payload end"));
    {
        Pair payload;
        payload.set("id", 502);
        // The script reads the id during the call and keeps the payload in a global, which
        // outlives the Pair of this block.
        EventManager::sharedEventManager()->fire(EventType_AddItem, payload);
    }
    // Reading through the kept payload has to end in a Lua error that pcall can catch, not in a
    // look at an object that is gone.
    EXPECT_TRUE(modules.host.runText(R"(
        assert(id == 502)
        local worked, message = pcall(function() return kept:getLuaInt('id') end)
        assert(not worked and message:find("invalid 'self'", 1, true), message))"));
}
