/*
 * Tests the Lua binding with a few small classes bound by hand, and at the end with the engine's
 * own. open() registers the functions, and the static objects below it announce the classes, so
 * both are in place when the fixture starts the host. The tests run script texts that check
 * themselves with assert, while the C++ side watches the log, the text in heard and the number of
 * living Beasts. Much of it is about ownership: a script can give back what it has made, while
 * other owners hold references of their own.
 */
#include <gtest/gtest.h>

#include <stdexcept>
#include <vector>

#include "base/Log.h"
#include "base/RefPtr.h"
#include "script/ScriptBinding.h"
#include "script/ScriptHost.h"

// Two classes and a record, bound the way the generator does it.
namespace {

int alive = 0;
struct Beast : Ref {
    Beast() { ++alive; }
    ~Beast() override { --alive; }
    RefPtr<Beast> child;
};
struct Dragon : Beast {};
struct Gem {
    int size = 1;
    struct Core {
        int heat = 7;
    } core;
};

// The reference belongs to the test, which releases it and sets this to null; scripts merely get
// to see the object.
Beast* kept = nullptr;
std::string heard;

// Callers use the result unchecked, so they rely on scriptFail not returning.
Beast* self(lua_State* L, const char* invalid) {
    auto* beast = static_cast<Beast*>(tolua_tousertype(L, 1, nullptr));
    if (!beast) scriptFail(invalid, nullptr);
    return beast;
}

int open(lua_State* L) {
    tolua_beginmodule(L, nullptr);
    tolua_beginmodule(L, "Beast");
    tolua_function(L, "new", [](lua_State* tolua_S) {
        scriptPush(tolua_S, scriptNew(new Beast), "Beast");
        return 1;
    });
    tolua_function(L, "new_local", [](lua_State* tolua_S) {
        scriptPush(tolua_S, scriptNew(new Beast), "Beast");
        // Leaves the object to the garbage collector as well, whereas one made by "new" waits for
        // an explicit delete.
        scriptCollect(tolua_S, lua_gettop(tolua_S));
        return 1;
    });
    tolua_function(L, "delete", [](lua_State* tolua_S) {
        self(tolua_S, "invalid 'self' in function 'delete'");
        scriptDelete(tolua_S);
        return 0;
    });
    tolua_function(L, "feed", [](lua_State* tolua_S) {
        // Built before self() can fail, so that a failure has to leave past a living C++ object.
        std::string food(static_cast<std::size_t>(tolua_tonumber(tolua_S, 2, 0)), 'x');
        self(tolua_S, "invalid 'self' in function 'feed'");
        return 0;
    });
    tolua_function(L, "carry", [](lua_State* tolua_S) {
        // The child is a counted reference, so it survives the collection of its script value.
        self(tolua_S, "invalid 'self' in function 'carry'")->child =
            static_cast<Beast*>(tolua_tousertype(tolua_S, 2, nullptr));
        return 0;
    });
    tolua_function(L, "child", [](lua_State* tolua_S) {
        scriptPush(tolua_S, self(tolua_S, "invalid 'self' in function 'child'")->child.get(), "Beast");
        return 1;
    });
    tolua_function(L, "roar", [](lua_State*) -> int { throw std::runtime_error("too loud"); });
    tolua_endmodule(L);
    tolua_function(L, "kept", [](lua_State* tolua_S) {
        scriptPush(tolua_S, kept, "Beast");
        return 1;
    });
    tolua_function(L, "hear", [](lua_State* tolua_S) {
        heard += tolua_tostring(tolua_S, 1, "");
        return 0;
    });
    tolua_function(L, "gem", [](lua_State* tolua_S) {
        scriptPush(tolua_S, scriptNew(new Gem), "Gem");
        scriptCollect(tolua_S, lua_gettop(tolua_S));
        return 1;
    });
    tolua_beginmodule(L, "Gem");
    tolua_variable(
        L, "core",
        [](lua_State* tolua_S) {
            // This is an address inside the Gem and not an object of its own, so it is good for as
            // long as the Gem lives.
            scriptPush(tolua_S, &static_cast<Gem*>(tolua_tousertype(tolua_S, 1, nullptr))->core, "GemCore");
            return 1;
        },
        nullptr);
    tolua_endmodule(L);
    tolua_beginmodule(L, "GemCore");
    tolua_variable(
        L, "heat",
        [](lua_State* tolua_S) {
            lua_pushinteger(tolua_S, static_cast<Gem::Core*>(tolua_tousertype(tolua_S, 1, nullptr))->heat);
            return 1;
        },
        nullptr);
    tolua_endmodule(L);
    // The program's answer to "call me back with this text".
    tolua_function(L, "callBack", [](lua_State* tolua_S) {
        // The text lies in memory that Lua owns and is used after the nested call, which clears
        // the host's stack and collects garbage. It stays readable if the outer arguments are left
        // in place; the returned height of 1 confirms that they are.
        const char* text = tolua_tostring(tolua_S, 1, "");
        ScriptHost& host = ScriptHost::get();
        host.clearStack();
        lua_getglobal(host.getState(), "inner");
        host.pushText(std::string(30, '-'));
        host.call(1, 0, "inner");
        host.clearStack();
        heard += text;
        lua_pushinteger(tolua_S, lua_gettop(tolua_S));
        return 1;
    });
    tolua_endmodule(L);
    return 0;
}

// The derived class is announced before its base, so the binding must not depend on the order.
const ScriptClass<Dragon, Beast> dragon("Dragon", "Beast");
const ScriptClass<Beast, Ref> beast("Beast", "Ref");
const ScriptClass<Gem> gem("Gem");
const ScriptClass<Gem::Core> core("GemCore");
const ScriptFragment fragment(open);

struct engine_scripts : testing::Test {
    engine_scripts() {
        ScriptHost::get().start();
        setLogReader([this](const std::string& line) { log += line + "\n"; });
        heard.clear();
    }
    // The reader points to this fixture and must go first. The collection then frees what no
    // script variable holds, so it does not disturb the count in the next test.
    ~engine_scripts() override {
        setLogReader(nullptr);
        run("collectgarbage()");
    }
    bool run(const std::string& text) {
        const bool done = ScriptHost::get().runText(text);
        // A failed script must leave the stack empty too, or leftovers would pile up from run to
        // run.
        EXPECT_EQ(lua_gettop(ScriptHost::get().getState()), 0);
        return done;
    }
    std::string log;
};

}  // namespace

TEST_F(engine_scripts, AnObjectHasOneValueOfItsRealClassUntilItDies) {
    kept = new Dragon;
    // The value is pushed as a Beast but knows that it is a Dragon. A field set on it is still
    // there when the same object is pushed again, because b holds the value.
    EXPECT_TRUE(
        run("a = kept() a.colour = 'red' assert(colour == nil) b = a a = nil collectgarbage()"
            "assert(kept() == b and kept().colour == 'red' and tolua.type(b) == 'Dragon')"
            "assert(tolua.cast(b, 'Beast') == b and tolua.cast(b, 'Gem') == nil)"));
    kept->release();
    kept = nullptr;
    // Enough food to need the heap, which a failure must give back.
    EXPECT_FALSE(run("b:feed(100)"));
    EXPECT_NE(log.find("invalid 'self' in function 'feed'"), std::string::npos) << log;
    EXPECT_TRUE(run("assert(kept() == nil) assert(tolua.cast(b, 'Beast') == nil)"));
    EXPECT_EQ(alive, 0);
}

TEST_F(engine_scripts, OnlyWhatAScriptHasMadeIsGivenBackAndOnlyOnce) {
    // Made, given to another, deleted or collected: it lives as long as somebody holds it.
    EXPECT_TRUE(run("a = Beast:new() b = Beast:new_local() a:carry(b) b = nil collectgarbage()"));
    EXPECT_EQ(alive, 2);
    // Deleting a frees its child too, so both values are dead at once.
    EXPECT_TRUE(run("b = a:child() a:delete() assert(not pcall(a.feed, a, 1)) assert(not pcall(b.feed, b, 1))"));
    EXPECT_EQ(alive, 0);
    // The script gives b back while a still carries it: the object lives on, and so does its value
    // with the name. A second delete finds nothing left to give back and writes to the log without
    // stopping the script. The object then dies together with a.
    EXPECT_TRUE(
        run("b = Beast:new_local() a = Beast:new_local() a:carry(b) b:delete() b.name = 'x' b = nil"
            " collectgarbage() assert(a:child().name == 'x') a:child():delete() a = nil collectgarbage()"));
    EXPECT_EQ(alive, 0);
    EXPECT_NE(log.find("has not made"), std::string::npos) << log;

    kept = new Beast;
    // The script has not made this one, so delete leaves it alone and the feeding afterwards still
    // works.
    EXPECT_TRUE(run("kept():delete() kept():feed(1)"));
    kept->release();
    kept = nullptr;
}

TEST_F(engine_scripts, ANestedCallLeavesTheArgumentsOfTheOuterOne) {
    // The text is joined at run time, so no constant in the script keeps it alive. inner fails on
    // purpose, as 3 is no Beast; the error is logged under its name and the outer call goes on.
    EXPECT_TRUE(
        run("function inner(text) collectgarbage() Beast.feed(3) end"
            " assert(callBack('out' .. 'er') == 1)"));
    EXPECT_EQ(heard, "outer");
    EXPECT_NE(log.find("Script error in inner: "), std::string::npos) << log;
    // In a coroutine the caller's stack is not the host's own, and the argument must survive there
    // as well.
    EXPECT_TRUE(run("co = coroutine.wrap(function() return callBack('!') end) assert(co() == 1)"));
}

TEST_F(engine_scripts, ExceptionsEndAtTheBoundFunction) {
    EXPECT_TRUE(run("ok, text = pcall(Beast.roar) assert(not ok) hear(text)"));
    EXPECT_EQ(heard, "too loud");
}

TEST_F(engine_scripts, WhatLiesInsideARecordKeepsTheRecord) {
    // After this line the script holds just the inner part, and two collections give the record
    // the chance to vanish.
    EXPECT_TRUE(run("core = gem().core collectgarbage() collectgarbage() assert(core.heat == 7)"));
}

TEST_F(engine_scripts, NumbersGoThroughSixtyFourBits) {
    // The number becomes a 64-bit integer first and is then cut to the target: -1 keeps its low 32
    // bits, 4294967295, and the way back gives -1. 2^63 is too large for the signed type but still
    // arrives unsigned. What fits neither, like 1e300 or a NaN, gives 0.
    EXPECT_EQ(std::uint32_t(ScriptNumber(-1)), 4294967295u);
    EXPECT_EQ(int(ScriptNumber(4294967295.0)), -1);
    EXPECT_EQ(std::uint64_t(ScriptNumber(0x1p63)), 1ull << 63);
    EXPECT_EQ(int(ScriptNumber(1e300)), 0);
    EXPECT_EQ(int(ScriptNumber(std::stod("nan"))), 0);
}

TEST_F(engine_scripts, TheEnginesClassesBuildAPage) {
    // The tag 4294967295 is stored as -1 and found under it. The sequence skips a nil in its list
    // but refuses a Label. In the last message the text is argument 2, since the page itself
    // counts as the first.
    EXPECT_TRUE(run(R"(
        local page = Layer:create()
        local title = Label:create('仙', 'DroidSansFallback', 20)
        title:setPosition(Point(30, 40))
        title:setTag(4294967295)
        page:addChild(title, 2)
        page.title = title
        assert(page:getChildByTag(-1) == title and tolua.type(page:getChildByTag(-1)) == 'Label')
        assert(title:getPosition().y == 40 and title:getParent() == page)
        title:setColour(Colour(255, 0, 0))
        assert(title:getColour().g == 0)
        title:runMotion(Sequence:create{Delay:create(1), nil, MoveTo:create(1, Point(0, 0))})
        local ok, text = pcall(Sequence.create, Sequence, {title})
        assert(not ok and text == 'the list holds an object of another class')
        ok, text = pcall(page.addChild, page, 'x')
        assert(text:find("error in function 'addChild'.\n     argument #2 is 'string'; 'Node' expected."), text)
        assert(tolua.type(FrameLoop:get():getScheduler()) == 'Scheduler')
    )"));
}
