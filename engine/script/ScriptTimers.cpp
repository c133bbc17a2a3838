/*
 * Runs module functions of scripts as ordinary timers of the Scheduler. Each module name gets a
 * target object of its own, and "module:function" is the timer's name, so one timer or all of a
 * module can be ended. When a timer is due, its callback pushes tick() with the names and the
 * time, and host.call() runs it protected.
 */
#include <lua.hpp>
#include <map>

#include "base/Log.h"
#include "script/ScriptHost.h"
#include "time/Scheduler.h"

namespace {

// The target of a module's timers.
Ref* targetOf(const std::string& module) {
    // Timers hold their targets weakly, so these objects are kept for good; a released one would
    // end its module's timers.
    static auto* targets = new std::map<std::string, Ref*>;
    Ref*& target = (*targets)[module];
    if (!target) target = new Ref;
    return target;
}

// module, function, dt: false when there is no such function. Runs protected, since looking it up may run the
// module's __index.
int tick(lua_State* L) {
    lua_getglobal(L, lua_tostring(L, 1));
    if (lua_istable(L, -1)) lua_getfield(L, -1, lua_tostring(L, 2));
    const bool found = lua_isfunction(L, -1);
    if (found) {
        // Place 4 holds the module and place 3 the seconds; the function gets them in that order,
        // like a method called with a colon.
        lua_pushvalue(L, 4);
        lua_pushvalue(L, 3);
        lua_call(L, 2, 0);
    }
    lua_pushboolean(L, found);
    return 1;
}

}  // namespace

// Scripts pass the second flag, but it changes nothing.
void Scheduler::scheduleLua(const std::string& module, const std::string& function, float interval, bool paused,
                            bool flag) {
    scheduleLua(module, function, interval, paused, flag, forever, 0);
}

void Scheduler::scheduleLua(const std::string& module, const std::string& function, float interval, bool paused, bool,
                            int repeat, float delay) {
    const std::string name = module + ":" + function;
    const Options options{.interval = interval, .repeat = repeat, .delay = delay, .paused = paused};
    schedule(targetOf(module), name, options, [this, module, function, name](float dt) {
        ScriptHost& host = ScriptHost::get();
        lua_State* L = host.getState();
        if (!L) return;
        lua_pushcfunction(L, tick);
        host.pushText(module);
        host.pushText(function);
        lua_pushnumber(L, dt);
        // After an error nothing is left to pop, and the timer stays and tries again when it is
        // next due. Only a missing function ends it.
        if (!host.call(3, 1, name)) return;
        const bool found = lua_toboolean(L, -1);
        lua_pop(L, 1);
        if (found) return;
        logLine("Timer without a function: %s", name.c_str());
        unscheduleLua(module, function);
    });
}

void Scheduler::unscheduleLua(const std::string& module, const std::string& function) {
    unschedule(targetOf(module), module + ":" + function);
}

void Scheduler::cancelModuleTimers(const std::string& module) {
    unscheduleAll(targetOf(module));
}
