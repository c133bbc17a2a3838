/*
 * Turns Lua values into motions: a table of names into an Animate, a function into a Call that
 * runs it through the ScriptHost. Both leave the stack at the height they found.
 */
#include "script/ScriptMotions.h"

#include <lua.hpp>
#include <memory>
#include <stdexcept>

#include "draw/SpriteFrames.h"
#include "scene/Motions.h"
#include "scene/Node.h"
#include "script/ScriptHost.h"

Animate* scriptAnimate(lua_State* L, int frameNames, float delay, int times) {
    if (!lua_istable(L, frameNames)) throw std::invalid_argument("an animation wants a table of frame names");
    std::vector<RefPtr<SpriteFrame>> frames;
    for (int place = 1; place <= int(lua_objlen(L, frameNames)); ++place) {
        lua_rawgeti(L, frameNames, place);
        // An entry that is neither a string nor a number gives null here and is skipped.
        if (const char* name = lua_tostring(L, -1)) frames.push_back(spriteFrames::get(name));
        lua_pop(L, 1);
    }
    return Animate::create(std::move(frames), delay, times);
}

namespace {

// Keeps a function from the collector for as long as a motion may call it.
struct HeldFunction {
    // luaL_ref() pops the copy that lua_pushvalue() made and returns its key in the registry.
    HeldFunction(lua_State* L, int index) : key((lua_pushvalue(L, index), luaL_ref(L, LUA_REGISTRYINDEX))) {}
    // Uses the host's state, since L may be a coroutine that is gone by then.
    ~HeldFunction() { luaL_unref(ScriptHost::get().getState(), LUA_REGISTRYINDEX, key); }
    const int key;
};

}  // namespace

Call* scriptCall(lua_State* L, int function) {
    if (!lua_isfunction(L, function)) throw std::invalid_argument("a call wants a function");
    // Copies of the lambda share one HeldFunction, so the key is given back once, with the last
    // copy.
    return Call::create([held = std::make_shared<HeldFunction>(L, function)](Node* node) {
        ScriptHost& host = ScriptHost::get();
        lua_rawgeti(host.getState(), LUA_REGISTRYINDEX, held->key);
        host.pushObject(node, "Node");
        host.call(1, 0, "the function of a Call");
    });
}
