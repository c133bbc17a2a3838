#pragma once
#include <gtest/gtest.h>

#include <lua.hpp>
#include <string>

#include "base/Log.h"
#include "files/Files.h"
#include "script/ScriptHost.h"
#include "tools/Folders.h"

// Runs scripts against the real binding and keeps what the log says.
struct Scripts : testing::Test {
    Scripts() {
        files::setPackageDirectory(buildFolder() + "/package/");
        ScriptHost::get().start();
        setLogReader([this](const std::string& line) { log += line + "\n"; });
    }
    ~Scripts() override {
        run("collectgarbage() collectgarbage()");
        setLogReader(nullptr);
    }

    static bool run(const std::string& text) { return ScriptHost::get().runText(text); }

    // The results of an expression with blanks between them, or the text of the error.
    static std::string eval(const std::string& expression) {
        lua_State* L = ScriptHost::get().getState();
        const int top = lua_gettop(L);
        luaL_loadstring(L, ("return " + expression).c_str());
        lua_pcall(L, 0, LUA_MULTRET, 0);
        std::string text;
        for (int i = top + 1; i <= lua_gettop(L); ++i) {
            lua_getglobal(L, "tostring");
            lua_pushvalue(L, i);
            lua_call(L, 1, 1);
            text += (text.empty() ? "" : " ") + std::string(lua_tostring(L, -1), lua_objlen(L, -1));
            lua_pop(L, 1);
        }
        lua_settop(L, top);
        // Without the place of an error.
        return text.rfind("[string", 0) == 0 ? text.substr(text.find("]:1: ") + 5) : text;
    }

    std::string log;
};
