/*
 * Compares the list of names in ScriptApi with what the Lua state really offers: bases, functions
 * and fields of classes, free functions and constants. The helpers look into the metatables of the
 * classes without following bases, and leave the stack empty. A second case holds the event
 * constants of that list against the entries marked in EVENT_TYPES, in both directions.
 */
#include <set>

#include "core/EventType.h"
#include "script/ScriptApi.h"
#include "tests/script/Scripts.h"

namespace {

struct script_names : Scripts {
    lua_State* L = ScriptHost::get().getState();

    // Whether a table of the class itself, not of its bases, has an entry.
    bool has(const std::string& type, const char* table, const std::string& name) {
        // Functions stand in the metatable itself, fields in its tables .get and .set.
        luaL_getmetatable(L, type.c_str());
        if (table) {
            lua_pushstring(L, table);
            // A raw read passes by the metamethods, so an inherited name is not found.
            lua_rawget(L, -2);
        }
        bool found = false;
        // Without the wanted table there is nil on top, and a raw read from that is not allowed.
        if (lua_istable(L, -1)) {
            lua_pushstring(L, name.c_str());
            lua_rawget(L, -2);
            found = !lua_isnil(L, -1);
        }
        // Clears the whole stack, so nothing of a caller may lie on it. hasBase counts on this
        // with its fixed indices 1 and 2.
        lua_settop(L, 0);
        return found;
    }
    bool hasBase(const std::string& type, const std::string& base) {
        luaL_getmetatable(L, type.c_str());
        luaL_getmetatable(L, base.c_str());
        // Only the direct base counts. A class without a metatable of its own pushes nothing, and
        // the comparison is then skipped.
        const bool same = lua_getmetatable(L, 1) && lua_rawequal(L, -1, 2);
        lua_settop(L, 0);
        return same;
    }
};

}  // namespace

// A screen whose header no fragment names fails here.
TEST_F(script_names, EveryListedNameIsThereForScripts) {
    // Gathers all gaps, a line for each class, so that one run shows them together.
    std::string missing;
    for (const auto& entry : ScriptApi::get().classes) {
        EXPECT_TRUE(entry.base.empty() || hasBase(entry.name, entry.base)) << entry.name << " : " << entry.base;
        std::string lacks;
        for (const std::string& name : entry.functions)
            if (!has(entry.name, nullptr, name)) lacks += " " + name;
        // A field needs a getter and a setter; only one called results may do without the setter.
        for (const std::string& name : entry.fields)
            if (!has(entry.name, ".get", name) || (!has(entry.name, ".set", name) && name != "results"))
                lacks += " " + name;
        if (!lacks.empty()) missing += entry.name + ":" + lacks + "\n";
    }
    EXPECT_EQ(missing, "") << "name these headers in a fragment beside api.txt";

    for (const std::string& name : ScriptApi::get().functions)
        EXPECT_EQ(eval("type(" + name + ")"), "function") << name;
}

TEST_F(script_names, EventsAreThoseOfTheList) {
    std::set<std::pair<std::string, int>> listed, marked;
    for (const auto& [name, value] : ScriptApi::get().constants) {
        EXPECT_EQ(eval(name), std::to_string(value)) << name;
        if (name.rfind("EventType_", 0) == 0) listed.emplace(name, value);
    }
// An entry Levelup marked true becomes "EventType_Levelup" with its number, the same form as in
// the list.
#define EVENT(number, name, scripted) \
    if (scripted) marked.emplace("EventType_" #name, number);
    EVENT_TYPES(EVENT)
#undef EVENT
    EXPECT_EQ(marked, listed) << "what is marked with true in EventType.h stands in api.txt too";
    // Two empty sets would be equal as well, so a least number is asked for.
    EXPECT_GE(marked.size(), 180u);
}
