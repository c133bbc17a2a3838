#pragma once
// The first include of every generated file. The generator's code calls the functions below in place of its own support
// library's, so that ownership, dead objects, numbers and exceptions are handled in one place.
#include <tolua++.h>

#include <cstddef>
#include <cstdint>
#include <ctime>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <vector>

#include "base/Ref.h"

// Pushes an object, null as nil. Counted objects have one value each, under the most special registered class that fits
// them; it reads as invalid once the object is dead. Everything else goes out as a handle of the type named.
void scriptPush(lua_State* state, void* object, const char* type);

// Opens all types and fragments in a state; returns 1.
int scriptOpen(lua_State* state);

// A type that scripts know by name.
void scriptDeclare(const std::string& name, const std::string& base, bool (*fits)(Ref*) = nullptr,
                   bool baseIsFirst = true);

// A class or record of C++ and the base that scripts know of it. Values travel through void*, so that base must be the
// first one: any other lies at another address.
template <class T, class Base = void>
struct ScriptClass {
    ScriptClass(const char* name, const char* base = "") {
        bool first = true;
        if constexpr (!std::is_void_v<Base>) {
            static_assert(std::is_base_of_v<Base, T>, "the listed base is not a base of this class");
            alignas(std::max_align_t) static char anywhere[1];
            first = static_cast<void*>(static_cast<Base*>(reinterpret_cast<T*>(anywhere))) == anywhere;
        }
        if constexpr (std::is_base_of_v<Ref, T>)
            scriptDeclare(
                name, base, [](Ref* object) { return dynamic_cast<T*>(object) != nullptr; }, first);
        else
            scriptDeclare(name, base, nullptr, first);
    }
};

// Functions and fields of some classes, generated or written by hand. They enter themselves at start-up.
struct ScriptFragment {
    explicit ScriptFragment(lua_CFunction open);
};

// A field of a record has the width that scripts are told.
template <class Field, class Listed>
constexpr bool scriptFieldIs() {
    if constexpr (std::is_enum_v<Field>)
        return sizeof(Field) == sizeof(Listed);
    else if constexpr (std::is_integral_v<Field> && !std::is_same_v<Field, bool>)
        return std::is_integral_v<Listed> && sizeof(Field) == sizeof(Listed) &&
               std::is_signed_v<Field> == std::is_signed_v<Listed>;
    else
        return std::is_same_v<Field, Listed>;
}

// Opaque to scripts, which only hand it on.
using uint64 = std::uint64_t;

// What the generated code calls

// Pushes a result by its class of C++, so that an object whose class scripts do not know is not mistaken for a record.
template <class T>
void scriptPushAs(lua_State* state, void* value, const char* type) {
    using Object = std::remove_const_t<T>;
    if constexpr (std::is_base_of_v<Ref, Object>)
        scriptPush(state, static_cast<Ref*>(static_cast<Object*>(value)), "Ref");
    else
        scriptPush(state, value, type);
}

// A number on its way into a parameter. It goes through 64 bits: -1 as unsigned 32 bits is 4294967295, and what no
// integer can hold is 0.
class ScriptNumber {
public:
    explicit ScriptNumber(double value) : value_(value) {}
    template <class T, std::enable_if_t<std::is_arithmetic_v<T> || std::is_enum_v<T>, int> = 0>
    operator T() const {
        if constexpr (std::is_floating_point_v<T>)
            return T(value_);
        else
            return T(integer());
    }

private:
    std::int64_t integer() const;
    double value_;
};

template <class T>
ScriptNumber scriptNumber(lua_State* state, int index, T fallback) {
    return ScriptNumber(tolua_tonumber(state, index, lua_Number(fallback)));
}

// A table of objects for a parameter that is a list. Gaps and nil stand for nothing.
class ScriptList {
public:
    ScriptList(lua_State* state, int index);
    template <class T>
    operator std::vector<T*>() const {
        std::vector<T*> list;
        for (Ref* object : objects_)
            if (T* member = dynamic_cast<T*>(object))
                list.push_back(member);
            else
                throw std::invalid_argument("the list holds an object of another class");
        return list;
    }

private:
    std::vector<Ref*> objects_;
};
inline int tolua_islist(lua_State* state, int index, int optional, tolua_Error* error) {
    return tolua_istable(state, index, optional, error);
}
inline ScriptList tolua_tolist(lua_State* state, int index, int) {
    return {state, index};
}

// For a callback scripts can only give nil, and nobody is called.
int tolua_isnocallback(lua_State* state, int index, int optional, tolua_Error* error);
inline std::nullptr_t tolua_tonocallback(lua_State*, int, int) {
    return nullptr;
}

// A new object that belongs to the script.
void scriptMade(void* object, void (*free)(void*));
template <class T>
T* scriptNew(T* object) {
    if constexpr (std::is_base_of_v<Ref, T>)
        scriptMade(static_cast<Ref*>(object), [](void* made) { static_cast<Ref*>(made)->release(); });
    else
        scriptMade(object, [](void* made) { delete static_cast<T*>(made); });
    return object;
}
// Gives back what the script owns of the first argument.
void scriptDelete(lua_State* state);
// Lets the collector do that.
void scriptCollect(lua_State* state, int index);
// Nil or a dead object where a value is needed.
int scriptIsMissing(lua_State* state, int index, tolua_Error* error);
// Ends the bound function; the script error follows when all its locals are gone.
[[noreturn]] void scriptFail(const char* message, const tolua_Error* error);

void scriptFunction(lua_State* state, const char* name, lua_CFunction function);
void scriptVariable(lua_State* state, const char* name, lua_CFunction get, lua_CFunction set);
void scriptArray(lua_State* state, const char* name, lua_CFunction get, lua_CFunction set);

#ifndef SCRIPT_BINDING_ITSELF
#undef Mtolua_new
#undef Mtolua_delete
#define tolua_pushusertype scriptPush
#define Mtolua_new(EXP) scriptNew(new EXP)
#define Mtolua_delete(EXP) ((void)(EXP), scriptDelete(tolua_S))
#define tolua_register_gc scriptCollect
#define tolua_tonumber scriptNumber
#define tolua_isvaluenil scriptIsMissing
#define tolua_error(state, message, error) scriptFail(message, error)
#define tolua_function scriptFunction
#define tolua_variable scriptVariable
#define tolua_array scriptArray
#endif
