/*
 * Keeps two tables from a number to module names, one for messages and one for events, and calls a
 * fixed hook in each listed module through LuaHelper. Registration, removal and dispatch share the
 * same helpers for both tables.
 */
#include "core/LuaMsgMgr.h"

#include <algorithm>

#include "core/LuaHelper.h"
#include "core/Packet.h"

using Listeners = std::map<int, std::vector<std::string>>;

static bool isListening(const Listeners& listeners, int id, const std::string& module) {
    auto found = listeners.find(id);
    return found != listeners.end() && std::count(found->second.begin(), found->second.end(), module);
}

static void add(Listeners& listeners, int id, const char* module) {
    // A null name or a second registration changes nothing, so a module keeps its first place. An
    // empty name is accepted and stands for a global hook.
    if (module && !isListening(listeners, id, module)) listeners[id].push_back(module);
}

static void remove(Listeners& listeners, const char* module) {
    if (!module) return;
    for (auto& [id, modules] : listeners) std::erase(modules, module);
    std::erase_if(listeners, [](const auto& entry) { return entry.second.empty(); });
}

// Modules come and go while their hooks run: a script closes its own screen in there.
template <class Call>
static void dispatch(const Listeners& listeners, int id, const char* hook, Call call) {
    auto found = listeners.find(id);
    if (found == listeners.end()) return;
    // Walks a copy, because a hook may change or erase the list itself. A module added meanwhile
    // waits for the next dispatch, and one removed is skipped by the test below. "clanPage"
    // becomes "clanPage:onEvent", the empty name just "onEvent".
    const std::vector<std::string> modules = found->second;
    for (const std::string& module : modules)
        if (isListening(listeners, id, module)) call(module.empty() ? hook : module + ":" + hook);
}

LuaMsgMgr* LuaMsgMgr::sharedLuaMsgMgr() {
    static auto* manager = new LuaMsgMgr;
    return manager;
}

void LuaMsgMgr::register_socket(int id, const char* module) {
    add(sockets_, id, module);
}
void LuaMsgMgr::register_event(int type, const char* module) {
    add(events_, type, module);
}
void LuaMsgMgr::unregister_socket(const char* module) {
    remove(sockets_, module);
}
void LuaMsgMgr::unregister_event(const char* module) {
    remove(events_, module);
}

void LuaMsgMgr::dispatch_socket(int id, PacketWrapper* wrapper) {
    dispatch(sockets_, id, "onSocketMsg", [&](const std::string& function) {
        LuaHelper::sharedLuaHelper()->execWithPacket(function.c_str(), id, wrapper);
        // Rewinds after each call, since the modules share one wrapper and the next would
        // otherwise read on where the last one stopped.
        wrapper->resetPosition();
    });
}

void LuaMsgMgr::dispatch_event(int type, IPair* payload) {
    dispatch(events_, type, "onEvent", [&](const std::string& function) {
        LuaHelper::sharedLuaHelper()->execWithEvent(function.c_str(), type, payload);
    });
}
