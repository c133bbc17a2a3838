/*
 * Bridges C++ and the Lua state. The exec functions for calls all end in callScript(), which lets
 * parseLuaFuncName() put the function on the stack, adds the arguments and runs it. Members that
 * need the engine call cleanStack() first, since it refuses when no engine is running; only then
 * is the pointer used without a test. executed_ and modules_ remember what reloadUI() has to
 * repeat or forget.
 */
#include "core/LuaHelper.h"

#include <algorithm>
#include <lua.hpp>
#include <utility>

#include "base/Complain.h"
#include "base/Log.h"
#include "core/Packet.h"
#include "core/Pair.h"
#include "core/StringUtil.h"
#include "files/Files.h"
#include "script/ScriptHost.h"

// The text is a format with exactly one %s, for the name.
static int refuse(const char* text, const std::string& name) {
    logLine(text, name.c_str());
    return -1;
}

static int refuseArgument() {
    logLine("非法参数,终止执行。");
    return -1;
}

LuaHelper* LuaHelper::sharedLuaHelper() {
    static auto* helper = new LuaHelper;
    return helper;
}

ScriptHost* LuaHelper::getLuaEngine() const {
    ScriptHost& host = ScriptHost::get();
    return host.isRunning() ? &host : nullptr;
}

int LuaHelper::cleanStack() {
    ScriptHost* host = getLuaEngine();
    if (!host) return -1;
    host->clearStack();
    return 0;
}

std::string LuaHelper::getExecPath() const {
    return files::getPackageDirectory() + "scripts/";
}

int LuaHelper::execFile(const char* name) {
    if (!name || !*name || cleanStack()) return -1;
    const auto path = files::safeRelativePath(name);
    if (!path) return refuse("%s is no name of a script", name);
    if (std::count(executed_.begin(), executed_.end(), name)) return 0;
    // Noted before it runs, so a script that asks for itself again gets 0 instead of running in a
    // circle. A file that was not found stays noted too, and is tried again at the next reload.
    executed_.push_back(name);
    logLine("Add %s to LUA File Cache", name);
    const std::string file = "scripts/" + *path, found = files::fullPath(file);
    logLine("real lua file path = %s", found.c_str());
    const auto text = files::read(file);
    if (!text) {
        complain("目标脚本:[%s]不存在", found.c_str());
        return -1;
    }
    return getLuaEngine()->runText(*text, "@" + file) ? 0 : 1;
}

// Puts a member of the table on top of the stack in that table's place. Scripts give their tables lookups of their own,
// which may fail.
static void member(ScriptHost& host, const std::string& name) {
    lua_State* state = host.getState();
    // The lookup runs inside a called function, so that host.call() can catch its errors. The
    // stack goes from the table to function, table, name, and then to the one result.
    lua_pushcfunction(state, [](lua_State* inner) {
        lua_gettable(inner, 1);
        return 1;
    });
    lua_insert(state, -2);
    host.pushText(name);
    // A nil in place of the result keeps the stack at its expected height and fails the type tests
    // of the caller.
    if (!host.call(/*arguments*/ 2, /*results*/ 1, name)) host.pushNil();
}

int LuaHelper::parseLuaFuncName(const char* name) {
    if (!name || !*name || cleanStack()) return -1;
    ScriptHost& host = *getLuaEngine();
    lua_State* state = host.getState();
    std::vector<std::string> parts;
    string_split(name, ":", parts);
    if (parts.empty()) {
        logLine("函数名错误,终止执行。");
        return -1;
    }
    // For "clanPage:onExit" the walk starts at the globals, and each part but the last replaces
    // the table on top by the module found in it.
    lua_pushvalue(state, LUA_GLOBALSINDEX);
    for (std::size_t i = 0; i + 1 < parts.size(); ++i) {
        member(host, parts[i]);
        if (!lua_istable(state, -1)) return refuse("未找到模块:[%s],终止执行。", parts[i]);
    }
    // member() uses up the table it searches, so a copy goes in and the module itself stays below
    // the function. Swapping the two then gives function, module.
    lua_pushvalue(state, -1);
    member(host, parts.back());
    if (!lua_isfunction(state, -1)) return refuse("未找到函数:[%s],终止执行。", parts.back());
    // The module is the function's first argument; a global function has none.
    lua_insert(state, -2);
    if (parts.size() == 1) lua_pop(state, 1);
    return 0;
}

int LuaHelper::callScript(const char* name, std::initializer_list<ScriptArgument> arguments, bool* succeeded) {
    if (!name) return refuseArgument();
    if (cleanStack()) return -1;
    ScriptHost& host = *getLuaEngine();
    const int height = lua_gettop(host.getState());  // not 0 when a script's own call has led here
    // A refused lookup can leave tables on the stack, which are cleared here.
    if (parseLuaFuncName(name)) {
        host.clearStack();
        return -1;
    }
    for (const ScriptArgument& argument : arguments) {
        if (auto* number = std::get_if<int>(&argument))
            host.pushInteger(*number);
        else if (auto* text = std::get_if<std::string>(&argument))
            host.pushText(*text);
        else if (auto* object = std::get_if<ScriptObject>(&argument))
            host.pushObject(object->object, object->type);
    }
    // Counts everything above the old height except the function. "clanPage:onExit" with two
    // arguments has put four values there, so the call gets three, the module being the first.
    const bool ended = host.call(lua_gettop(host.getState()) - height - 1, /*results*/ 0, name);
    // Written only when the call took place; after a refusal the caller's variable is unchanged.
    if (succeeded) *succeeded = ended;
    return 0;
}

int LuaHelper::execWithPacket(const char* name, int id, PacketWrapper* wrapper) {
    return callScript(name, {id, ScriptObject{wrapper, "PacketWrapper"}});
}

int LuaHelper::execWithEvent(const char* name, int type, IPair* payload) {
    // A payload that is no Pair, or a null one, becomes a null object.
    return callScript(name, {type, ScriptObject{dynamic_cast<Pair*>(payload), "Pair"}});
}

int LuaHelper::execWithLuaValue(const char* name, const ScriptValue& value) {
    return std::visit([&](const auto& plain) { return callScript(name, {plain}); }, value);
}

int LuaHelper::execModuleFuncWithLuaValue(const char* module, const char* function, const ScriptValue& value) {
    if (!module || !function) return refuseArgument();
    return execWithLuaValue((std::string(module) + ":" + function).c_str(), value);
}

int LuaHelper::addLuaUIModule(const char* name) {
    if (!name) return refuseArgument();
    modules_.insert(name);
    return 0;
}

int LuaHelper::releaseLuaModule(const char* name) {
    if (!name) return refuseArgument();
    if (cleanStack()) return -1;
    lua_State* state = getLuaEngine()->getState();
    lua_pushstring(state, name);
    // The raw access avoids lookups that scripts may have given the globals, which could raise an
    // error outside a protected call. The assignment below meets an existing key, so it triggers
    // none either.
    lua_rawget(state, LUA_GLOBALSINDEX);
    const bool defined = !lua_isnil(state, -1);
    lua_pop(state, 1);
    if (!defined) return -1;
    lua_pushnil(state);
    lua_setglobal(state, name);
    return 0;
}

int LuaHelper::reloadUI() {
    // Both lists are emptied before the work starts. Otherwise execFile() would take each file for
    // done, and scripts that register again would change the list being walked. The modules go
    // first, so that the files can define them anew, in their earlier order.
    for (const std::string& module : std::exchange(modules_, {})) releaseLuaModule(module.c_str());
    for (const std::string& file : std::exchange(executed_, {})) execFile(file.c_str());
    return 0;
}
