// Here the script library's names mean its own functions, which the header replaces for everybody else.
#define SCRIPT_BINDING_ITSELF
#include "script/ScriptBinding.h"

#include <cstdlib>
#include <cstring>
#include <map>
#include <typeindex>
#include <unordered_map>
#include <utility>
#include <vector>

#include "base/Log.h"
#include "base/RefPtr.h"
#include "scene/Node.h"
#include "script/ScriptHost.h"

namespace {

struct Type {
    std::string base;
    bool (*fits)(Ref*) = nullptr;
    bool baseIsFirst = true;
};
std::map<std::string, Type>& types() {
    static std::map<std::string, Type> all;
    return all;
}
std::vector<lua_CFunction>& fragments() {
    static std::vector<lua_CFunction> all;
    return all;
}

// What a script value of an object or record holds. The support library reads the first field.
struct Box {
    void* object;
    // Gives back what the script owns; null for everything that belongs to the program.
    void (*free)(void*);
    bool collected;
    bool counted;
};

// The values of counted objects by address. Those of the program's objects live as long as the object, so that fields
// which a script has set on one stay; the script's own would never be freed that way.
const char lastingKey = 0, weakKey = 0, openKey = 0;
// Never destroyed: objects with static lifetime may still tell of their death at exit.
std::vector<lua_State*>& states() {
    static auto* all = new std::vector<lua_State*>;
    return *all;
}

// What a script has just had made, and how to free it. It is pushed next.
std::pair<void*, void (*)(void*)> made;

Box* boxAt(lua_State* L, int index) {
    if (lua_type(L, index) != LUA_TUSERDATA || lua_objlen(L, index) != sizeof(Box)) return nullptr;
    return static_cast<Box*>(lua_touserdata(L, index));
}

void pushTable(lua_State* L, const char* key) {
    lua_pushlightuserdata(L, const_cast<char*>(key));
    lua_rawget(L, LUA_REGISTRYINDEX);
}

Box* findValue(lua_State* L, Ref* object, const char* table) {
    pushTable(L, table);
    lua_pushlightuserdata(L, object);
    lua_rawget(L, -2);
    lua_remove(L, -2);
    if (auto* box = static_cast<Box*>(lua_touserdata(L, -1))) return box;
    lua_pop(L, 1);
    return nullptr;
}

// Enters the value on top of the stack, or removes the entry when it is nil. Takes it from the stack.
void setValue(lua_State* L, void* object, const char* table) {
    pushTable(L, table);
    lua_pushlightuserdata(L, object);
    lua_pushvalue(L, -3);
    lua_rawset(L, -3);
    lua_pop(L, 2);
}

void forget(Ref* object) {
    for (lua_State* L : states()) {
        if (!lua_checkstack(L, 8)) continue;
        for (const char* table : {&lastingKey, &weakKey})
            if (Box* box = findValue(L, object, table)) {
                box->object = nullptr;
                lua_pop(L, 1);
                lua_pushnil(L);
                setValue(L, object, table);
            }
    }
}

// The most special registered class of an object, found once for each class of C++.
const std::string& classOf(Ref* object) {
    static std::unordered_map<std::type_index, const std::string*> known;
    static const std::string root = "Ref";
    const std::string*& name = known[typeid(*object)];
    if (name) return *name;
    name = &root;
    std::size_t deepest = 0;
    for (auto& [candidate, type] : types()) {
        if (!type.fits || !type.fits(object)) continue;
        std::size_t depth = 1;
        for (auto base = types().find(type.base); base != types().end(); base = types().find(base->second.base))
            ++depth;
        if (depth > deepest) {
            deepest = depth;
            name = &candidate;
        }
    }
    return *name;
}

bool isCounted(const char* type) {
    for (auto found = types().find(type); found != types().end(); found = types().find(found->second.base))
        if (found->first == "Ref") return true;
    return false;
}

Box* pushBox(lua_State* L, void* object, const char* type) {
    auto* box = static_cast<Box*>(lua_newuserdata(L, sizeof(Box)));
    *box = {object, nullptr, false, false};
    if (made.first == object) box->free = made.second;
    made = {};
    luaL_getmetatable(L, type);
    lua_setmetatable(L, -2);
    // The sign for "no fields of its own yet". Without it such a field would become a global.
    lua_pushvalue(L, TOLUA_NOPEER);
    lua_setfenv(L, -2);
    return box;
}

void pushObject(lua_State* L, Ref* object) {
    const std::string& name = classOf(object);
    if (findValue(L, object, &lastingKey) || findValue(L, object, &weakKey)) {
        // Met before while its constructor was still running, it was less than it is now.
        luaL_getmetatable(L, name.c_str());
        lua_setmetatable(L, -2);
        return;
    }
    pushBox(L, object, name.c_str())->counted = true;
    object->setSeenByScripts();
    lua_pushvalue(L, -1);
    setValue(L, object, &lastingKey);
}

struct Failure {
    const char* message;
    tolua_Error error;
    bool hasError;
};

// The metamethod of all types. Tables and foreign values never get here.
int collect(lua_State* L) {
    Box* box = boxAt(L, 1);
    if (!box || !box->collected || !box->free) return 0;
    // Program code may call scripts in its turn, and then clears the stack, but only down to here.
    ScriptHost::Frame frame;
    std::exchange(box->free, nullptr)(std::exchange(box->object, nullptr));
    return 0;
}

// Everything that walks along the tree would run out of stack. A node that lies too deep, or has too many levels below
// it, takes part in no call with another one, so that it is never put into one either.
void refuseDeepNodes(lua_State* L) {
    constexpr int deepest = 500;
    const Node* self = nullptr;
    const auto check = [](const Node& node) {
        // What lies below a node with a parent was looked at when it came there.
        int levels = node.getParent() ? 0 : node.getLevelsBelow();
        for (const Node* outer = node.getParent(); outer; outer = outer->getParent()) ++levels;
        if (levels > deepest) throw std::length_error("too many nodes lie within each other");
    };
    for (int index = 1; index <= lua_gettop(L); ++index) {
        const Box* box = boxAt(L, index);
        const auto* node = box && box->counted ? dynamic_cast<Node*>(static_cast<Ref*>(box->object)) : nullptr;
        if (!node) continue;
        if (index == 1) {
            self = node;
            continue;
        }
        check(*node);
        if (self) check(*std::exchange(self, nullptr));
    }
}

// Every bound function runs in here: its own exceptions and the binding's end as script errors, but only when all
// locals are gone, since Lua jumps over them.
int guarded(lua_State* L) {
    auto function = reinterpret_cast<lua_CFunction>(lua_touserdata(L, lua_upvalueindex(1)));
    Failure failure{};
    {
        ScriptHost::Frame frame;
        Box* self = boxAt(L, 1);
        // The function may remove its own object.
        RefPtr<Ref> hold = self && self->counted ? static_cast<Ref*>(self->object) : nullptr;
        try {
            refuseDeepNodes(L);
            const int results = function(L);
            // What lies inside a record of the script keeps that record.
            Box* result = results == 1 && self ? boxAt(L, -1) : nullptr;
            if (result && result != self && self->free && !self->counted && !result->counted && !result->free) {
                lua_createtable(L, 1, 0);
                lua_pushvalue(L, 1);
                lua_rawseti(L, -2, 1);
                lua_setfenv(L, -2);
            }
            return results;
        } catch (const Failure& thrown) {
            failure = thrown;
        } catch (const std::exception& thrown) {
            lua_pushstring(L, thrown.what());
        } catch (...) {
            lua_pushstring(L, "unknown exception");
        }
    }
    if (failure.message) tolua_error(L, failure.message, failure.hasError ? &failure.error : nullptr);
    return lua_error(L);
}

void pushGuarded(lua_State* L, lua_CFunction function) {
    lua_pushlightuserdata(L, reinterpret_cast<void*>(function));
    lua_pushcclosure(L, guarded, 1);
}

// The table in the class table on top of the stack, made when it is missing.
void pushMember(lua_State* L, const char* name) {
    lua_pushstring(L, name);
    lua_rawget(L, -2);
    if (lua_istable(L, -1)) return;
    lua_pop(L, 1);
    lua_newtable(L);
    lua_pushstring(L, name);
    lua_pushvalue(L, -2);
    lua_rawset(L, -4);
}

// tolua.cast(object, "Type"): the object, or nil when it is none of that type.
int cast(lua_State* L) {
    const char* type = luaL_checkstring(L, 2);
    Box* box = boxAt(L, 1);
    tolua_Error error;
    lua_settop(L, 1);
    if (!box || !box->object || !tolua_isusertype(L, 1, type, 0, &error)) lua_pushnil(L);
    return 1;
}

// Bases first: a type takes over the further bases of its base when it is opened.
void openType(lua_State* L, const std::string& name, const Type& type) {
    luaL_getmetatable(L, name.c_str());
    const bool open = lua_istable(L, -1);
    lua_pop(L, 1);
    if (open) return;
    if (!type.baseIsFirst) {
        logLine("The base %s of the script class %s is not its first base", type.base.c_str(), name.c_str());
        std::abort();
    }
    auto base = types().find(type.base);
    if (base != types().end()) openType(L, base->first, base->second);
    tolua_usertype(L, name.c_str());
    tolua_beginmodule(L, nullptr);
    tolua_cclass(L, name.c_str(), name.c_str(), type.base.c_str(), nullptr);
    tolua_endmodule(L);
}

const ScriptClass<Ref> root("Ref");

int close(lua_State* L) {
    std::erase_if(states(), [&](lua_State* state) { return state == *static_cast<lua_State**>(lua_touserdata(L, 1)); });
    return 0;
}

}  // namespace

void scriptPush(lua_State* L, void* object, const char* type) {
    if (!object) return lua_pushnil(L);
    if (std::strncmp(type, "const ", 6) == 0) type += 6;
    if (isCounted(type))
        pushObject(L, static_cast<Ref*>(object));
    else
        pushBox(L, object, type);
}

int scriptOpen(lua_State* L) {
    pushTable(L, &openKey);
    if (!lua_isnil(L, -1)) return 1;
    lua_pop(L, 1);

    // Made first, so that it is collected last.
    lua_pushlightuserdata(L, const_cast<char*>(&openKey));
    *static_cast<lua_State**>(lua_newuserdata(L, sizeof(lua_State*))) = L;
    lua_newtable(L);
    lua_pushcfunction(L, close);
    lua_setfield(L, -2, "__gc");
    lua_setmetatable(L, -2);
    lua_rawset(L, LUA_REGISTRYINDEX);
    states().push_back(L);
    Ref::setDeathWatcher(forget);

    for (const char* table : {&lastingKey, &weakKey}) {
        lua_pushlightuserdata(L, const_cast<char*>(table));
        lua_newtable(L);
        if (table == &weakKey) {
            lua_newtable(L);
            lua_pushstring(L, "v");
            lua_setfield(L, -2, "__mode");
            lua_setmetatable(L, -2);
        }
        lua_rawset(L, LUA_REGISTRYINDEX);
    }

    tolua_open(L);
    // All types made from here on take their collector from this entry.
    lua_pushcfunction(L, collect);
    lua_setfield(L, LUA_REGISTRYINDEX, "tolua_gc_event");
    lua_getglobal(L, "tolua");
    lua_pushcfunction(L, cast);
    lua_setfield(L, -2, "cast");
    // With these a script could free what belongs to the program.
    for (const char* name : {"takeownership", "releaseownership"}) {
        lua_pushnil(L);
        lua_setfield(L, -2, name);
    }
    lua_pop(L, 1);

    for (auto& [name, type] : types()) openType(L, name, type);
    for (lua_CFunction open : fragments()) {
        lua_pushcfunction(L, open);
        lua_call(L, 0, 0);
    }
    lua_pushboolean(L, true);
    return 1;
}

void scriptDeclare(const std::string& name, const std::string& base, bool (*fits)(Ref*), bool baseIsFirst) {
    Type& type = types()[name];
    type.base = base;
    if (fits) type.fits = fits;
    type.baseIsFirst = type.baseIsFirst && baseIsFirst;
}

ScriptFragment::ScriptFragment(lua_CFunction open) {
    fragments().push_back(open);
}

std::int64_t ScriptNumber::integer() const {
    // Beyond the signed range lie the larger unsigned 64-bit numbers.
    if (value_ >= -0x1p63 && value_ < 0x1p63) return std::int64_t(value_);
    if (value_ >= 0x1p63 && value_ < 0x1p64) return std::int64_t(std::uint64_t(value_));
    return 0;
}

ScriptList::ScriptList(lua_State* L, int index) {
    std::map<int, Ref*> byPlace;
    lua_pushnil(L);
    while (lua_next(L, index)) {
        Box* box = boxAt(L, -1);
        if (lua_type(L, -2) == LUA_TNUMBER)
            byPlace[int(lua_tointeger(L, -2))] = box && box->counted ? static_cast<Ref*>(box->object) : nullptr;
        lua_pop(L, 1);
    }
    for (auto& [place, object] : byPlace)
        if (object) objects_.push_back(object);
}

int tolua_isnocallback(lua_State* L, int index, int optional, tolua_Error* error) {
    if (lua_isnil(L, index) || (optional && lua_isnone(L, index))) return 1;
    *error = {index, 0, "nil"};
    return 0;
}

void scriptMade(void* object, void (*free)(void*)) {
    made = {object, free};
}

void scriptDelete(lua_State* L) {
    auto* box = static_cast<Box*>(lua_touserdata(L, 1));
    if (!box->free) {
        logLine("A script wanted to delete a %s that it has not made", tolua_typename(L, 1));
        lua_pop(L, 1);  // tolua_typename has left the name there
        return;
    }
    void* object = box->object;
    auto free = std::exchange(box->free, nullptr);
    if (!box->counted) {
        box->object = nullptr;
    } else if (box->collected) {
        // If the program still holds the object, it is the program's alone from now on.
        lua_pushnil(L);
        setValue(L, object, &weakKey);
        lua_pushvalue(L, 1);
        setValue(L, object, &lastingKey);
    }
    free(object);
}

void scriptCollect(lua_State* L, int index) {
    auto* box = static_cast<Box*>(lua_touserdata(L, index));
    box->collected = true;
    if (!box->counted) return;
    lua_pushvalue(L, index);
    setValue(L, box->object, &weakKey);
    lua_pushnil(L);
    setValue(L, box->object, &lastingKey);
}

int scriptIsMissing(lua_State* L, int index, tolua_Error* error) {
    if (tolua_isvaluenil(L, index, error)) return 1;
    Box* box = boxAt(L, index);
    if (!box || box->object) return 0;
    *error = {index, 0, "value"};
    return 1;
}

void scriptFail(const char* message, const tolua_Error* error) {
    throw Failure{message, error ? *error : tolua_Error{}, error != nullptr};
}

void scriptFunction(lua_State* L, const char* name, lua_CFunction function) {
    lua_pushstring(L, name);
    pushGuarded(L, function);
    lua_rawset(L, -3);
}

void scriptVariable(lua_State* L, const char* name, lua_CFunction get, lua_CFunction set) {
    for (auto [table, function] : {std::pair(".get", get), std::pair(".set", set)}) {
        if (!function) continue;
        pushMember(L, table);
        scriptFunction(L, name, function);
        lua_pop(L, 1);
    }
}

void scriptArray(lua_State* L, const char* name, lua_CFunction get, lua_CFunction set) {
    // An array is a table that is its own metatable.
    pushMember(L, ".get");
    lua_pushstring(L, name);
    lua_newtable(L);
    lua_pushvalue(L, -1);
    lua_setmetatable(L, -2);
    scriptFunction(L, "__index", get);
    if (set) scriptFunction(L, "__newindex", set);
    lua_rawset(L, -3);
    lua_pop(L, 1);
}
