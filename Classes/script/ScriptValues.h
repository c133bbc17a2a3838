#pragma once
#include <lua.hpp>
#include <stdexcept>

#include "core/LuaHelper.h"
#include "script/ScriptBinding.h"

// A value on the stack as what it is: "007" stays a text. Nil is the empty one.
inline ScriptValue scriptValueAt(lua_State* L, int index) {
    if (lua_type(L, index) == LUA_TNUMBER) return int(ScriptNumber(lua_tonumber(L, index)));
    if (lua_isnil(L, index)) return "";
    if (!lua_isstring(L, index)) throw std::invalid_argument("the value is neither a number nor a text");
    return lua_tostring(L, index);
}
