/*
 * Runs small Lua scripts through the helper and looks at the globals they leave behind. The
 * fixture points the writable directory at a temporary folder, where the scripts are written, and
 * afterwards restores the directory and deletes the folder. The Lua state belongs to the shared
 * host.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "core/LuaHelper.h"
#include "files/Files.h"
#include "script/ScriptHost.h"

struct core_scripts : testing::Test {
    void SetUp() override {
        host.start();
        files::setWritableDirectory(folder);
    }
    void TearDown() override {
        files::setWritableDirectory(own);
        std::filesystem::remove_all(folder);
    }
    // The expression is also the message of the assertion, so a failure names the value it had.
    bool check(const std::string& text) { return host.runText("assert(" + text + ", tostring(" + text + "))"); }

    ScriptHost& host = ScriptHost::get();
    LuaHelper* helper = LuaHelper::sharedLuaHelper();
    // Read while the fixture is constructed, before SetUp redirects the directory; later it would
    // hold the temporary folder.
    const std::string own = files::getWritableDirectory(), folder = testing::TempDir() + "scripts-test/";
};

TEST_F(core_scripts, AFileRunsOnceUntilTheNextReload) {
    ASSERT_TRUE(files::write(folder + "scripts/page.lua", "runs = (runs or 0) + 1 page = page or {born = runs}"));
    ASSERT_TRUE(files::write(folder + "outside.lua", "escaped = true"));
    EXPECT_EQ(helper->execFile("page.lua"), 0);
    EXPECT_EQ(helper->execFile("page.lua"), 0);
    EXPECT_EQ(helper->execFile("missing.lua"), -1);
    // The file exists, one level above the scripts, but a path that leaves their folder is
    // refused.
    EXPECT_EQ(helper->execFile("../outside.lua"), -1);
    EXPECT_TRUE(check("runs == 1 and not escaped"));
    helper->addLuaUIModule("page");
    helper->reloadUI();
    // The script keeps a page that is already there, so born is 2 only if the reload dropped the
    // old table before running the file again.
    EXPECT_TRUE(check("runs == 2 and page.born == 2"));
}

TEST_F(core_scripts, FunctionsAreFoundByTheirPathAndTheirFailuresEndThere) {
    ASSERT_TRUE(host.runText(R"(
        base = {}
        function base:set(value) self.value = value end
        outer = {inner = setmetatable({}, {__index = base})}
        faulty = setmetatable({}, {__index = function() error("no such thing") end})
        function plain(value) alone = value end)"));
    for (auto [name, result] : std::vector<std::pair<const char*, int>>{{"outer:inner:set", 0},
                                                                        {"plain", 0},
                                                                        {"base", -1},
                                                                        {"outer:missing:set", -1},
                                                                        {"faulty:set", -1},
                                                                        {"", -1},
                                                                        {":", -1},
                                                                        {nullptr, -1}})
        EXPECT_EQ(helper->execWithLuaValue(name, 5), result) << (name ? name : "null");
    // The function is found in base through the metatable, yet self is inner, the last table on
    // the path, so the value lands there.
    EXPECT_TRUE(check("outer.inner.value == 5 and alone == 5 and base.value == nil"));
}
