/*
 * Reads the list of script names into a ScriptApi and opens the game's binding in a Lua state. The
 * first word of a line tells what it holds: a constant, the free functions, a class or a record;
 * other lines are skipped. luaopen_game() sets the constants as globals and leaves the rest to
 * scriptOpen(). ScriptHost is given that function while the program's statics are being built.
 */
#include "script/ScriptApi.h"

#include <sstream>

#include "core/EventType.h"
#include "script/ScriptBinding.h"
#include "script/ScriptHost.h"

extern const char* const scriptApiText;

namespace {

// "sharedMsgCenter; send*2" without counts and marks, which api.lua explains.
std::vector<std::string> words(const std::string& text) {
    std::vector<std::string> found;
    std::istringstream in(text);
    for (std::string word; in >> word;) found.push_back(word.substr(0, word.find_first_of("*:;")));
    return found;
}

ScriptApi read() {
    ScriptApi api;
    std::istringstream in(scriptApiText);
    for (std::string line; std::getline(in, line);) {
        const std::string kind = line.substr(0, line.find(' '));
        // In a line without a space, kind.size() + 1 lies beyond the end, where substr() would
        // throw.
        const std::string rest = line.substr(std::min(line.size(), kind.size() + 1));
        if (kind == "const") {
            const auto name = words(rest).front();
            api.constants.emplace_back(name, std::stoi(rest.substr(name.size())));
        } else if (kind == "function") {
            // This replaces the list, so all free functions have to stand on one line.
            api.functions = words(rest);
        } else if (kind == "class" || kind == "record") {
            // Before the colon stand the name and, where there is one, the base. The colon is
            // required: without it the members would be read from the start of the line.
            const auto colon = rest.find(':');
            const auto names = words(rest.substr(0, colon));
            const std::string members = rest.substr(colon + 1);
            ScriptApi::Entry entry{names[0], names.size() > 1 ? names[1] : "", kind == "record", {}, {}};
            if (entry.isRecord) {
                std::istringstream fields(members);
                // Only the first word between two commas is kept as the field's name.
                for (std::string field; std::getline(fields, field, ',');) entry.fields.push_back(words(field).front());
            } else {
                // Functions come before the bar and fields after it; without a bar all are
                // functions.
                const auto bar = members.find('|');
                entry.functions = words(members.substr(0, bar));
                if (bar != std::string::npos) entry.fields = words(members.substr(bar + 1));
            }
            api.classes.push_back(std::move(entry));
        }
    }
    return api;
}

}  // namespace

const ScriptApi& ScriptApi::get() {
    static const ScriptApi api = read();
    return api;
}

// For a state that loads the binding as a library of its own.
extern "C" int luaopen_game(lua_State* L) {
    const auto constant = [L](const std::string& name, int value) {
        lua_pushinteger(L, value);
        lua_setglobal(L, name.c_str());
    };
    // Event numbers are taken from EVENT_TYPES below instead, and only those marked for scripts.
    for (const auto& [name, value] : ScriptApi::get().constants)
        if (name.rfind("EventType_", 0) != 0) constant(name, value);
#define EVENT(number, name, scripted) \
    if (scripted) constant("EventType_" #name, number);
    EVENT_TYPES(EVENT)
#undef EVENT
    return scriptOpen(L);
}

namespace {
// The call is what counts; the comma only gives the constant a value.
const bool added = (ScriptHost::addOpening(luaopen_game), true);
}
