/*
 * Keeps one Lua state for the whole program and runs scripts through call(), which logs an error
 * and takes its message off the stack. Openings gather in a list and run in start(), after the
 * classes. runFile() reads a file and hands it to runText(), which compiles it and leaves the
 * function on the stack for call(). base_ is the height that clearStack() returns to; a Frame sets
 * it anew while a bound function runs.
 */
#include "script/ScriptHost.h"

#include <lua.hpp>
#include <vector>

#include "base/Complain.h"
#include "files/Files.h"
#include "script/ScriptBinding.h"

namespace {
// A local static exists from its first use, so openings can be added while other static objects
// are still being built.
std::vector<ScriptHost::Opening>& openings() {
    static std::vector<ScriptHost::Opening> list;
    return list;
}
}  // namespace

// Never closed: objects with static lifetime may still tell scripts of their death at exit.
ScriptHost& ScriptHost::get() {
    static auto* host = new ScriptHost;
    return *host;
}

void ScriptHost::addOpening(Opening opening) {
    openings().push_back(opening);
}

void ScriptHost::start() {
    if (state_) return;
    state_ = luaL_newstate();
    luaL_openlibs(state_);
    scriptOpen(state_);
    // Brings the stack to the height that base_ starts with, 0, whatever scriptOpen() left on it.
    lua_settop(state_, 0);
    for (Opening opening : openings()) {
        lua_pushcfunction(state_, opening);
        call(0, 0, "opening");
    }
}

bool ScriptHost::runText(const std::string& text, const std::string& name) {
    if (!state_) return false;
    // A leading "@" tells Lua that the name is a file's.
    const std::string shown = name.substr(name.starts_with('@'));
    if (luaL_loadbuffer(state_, text.data(), text.size(), name.c_str()) != 0) {
        complain("Script error in %s: %s", shown.c_str(), lua_tostring(state_, -1));
        lua_pop(state_, 1);
        return false;
    }
    return call(0, 0, shown);
}

bool ScriptHost::runFile(const std::string& name) {
    auto text = files::read(name);
    if (!text) {
        complain("No script %s", name.c_str());
        return false;
    }
    return runText(*text, "@" + name);
}

bool ScriptHost::call(int arguments, int results, const std::string& name) {
    // An error leaves the frames of bound functions behind without ending them.
    const int base = base_;
    const bool failed = lua_pcall(state_, arguments, results, 0) != 0;
    base_ = base;
    if (!failed) return true;
    // Null when the script threw something other than a string or a number, such as a table.
    const char* message = lua_tostring(state_, -1);
    complain("Script error in %s: %s", name.c_str(), message ? message : "no text");
    lua_pop(state_, 1);
    return false;
}

void ScriptHost::clearStack() {
    if (state_) lua_settop(state_, base_);
}

void ScriptHost::pushNil() {
    lua_pushnil(state_);
}
void ScriptHost::pushInteger(int value) {
    lua_pushinteger(state_, value);
}
void ScriptHost::pushText(const std::string& text) {
    lua_pushlstring(state_, text.data(), text.size());
}
void ScriptHost::pushObject(Ref* object, const char* type) {
    scriptPush(state_, object, type);
}

ScriptHost::Frame::Frame() : outer_(get().base_) {
    // With three arguments on the stack base_ becomes 3, so clearStack() keeps those three and
    // drops what was pushed later.
    if (get().state_) get().base_ = lua_gettop(get().state_);
}
ScriptHost::Frame::~Frame() {
    get().base_ = outer_;
}
