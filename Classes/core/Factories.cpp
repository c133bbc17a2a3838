// The tables in which parsers, scenes and web commands register themselves. They fill while the source files start, in
// no fixed order, so each table is made on its first use.
#include <map>
#include <memory>

#include "core/HttpConnect.h"
#include "core/MsgParser.h"
#include "core/SceneBase.h"

// Each pair of key and maker types has its own map, so two registries with the same pair would
// share one.
template <class Key, class Make>
static std::map<Key, Make>& table() {
    // The map is never deleted, so destructors that run at exit can still use it.
    static auto& entries = *new std::map<Key, Make>;
    return entries;
}

// An unknown key gives null and leaves no entry behind.
template <class Key, class Make>
static Make find(Key key) {
    auto& entries = table<Key, Make>();
    auto entry = entries.find(key);
    return entry == entries.end() ? nullptr : entry->second;
}

using ParserKey = std::pair<Route, int>;

// A maker for the exact id wins over one registered for every id of the route.
static parsers::Make findParser(Route route, int id) {
    auto make = find<ParserKey, parsers::Make>({route, id});
    return make ? make : find<ParserKey, parsers::Make>({route, parsers::everyId});
}

void parsers::add(Route route, int id, Make make) {
    table<ParserKey, Make>()[{route, id}] = make;
}

// Each pair of route and id gets one parser, which stays owned here, so callers must not delete
// it. Ids served by the same general maker still get a parser each. A miss is not remembered, so a
// maker added later is found.
IMsgParser* parsers::get(Route route, int id) {
    static auto& made = *new std::map<ParserKey, std::unique_ptr<IMsgParser>>;
    auto known = made.find({route, id});
    if (known != made.end()) return known->second.get();
    Make make = findParser(route, id);
    if (!make) return nullptr;
    return (made[{route, id}] = std::unique_ptr<IMsgParser>(make())).get();
}

void scenes::add(SceneType type, Make make) {
    table<SceneType, Make>()[type] = make;
}
SceneBase* scenes::make(SceneType type, const Pair& arguments) {
    Make make = find<SceneType, Make>(type);
    return make ? autoreleased(make(arguments)) : nullptr;
}

void commands::add(CommandType type, Make make) {
    table<CommandType, Make>()[type] = make;
}
CommandConnect* commands::make(CommandType type) {
    Make make = find<CommandType, Make>(type);
    return make ? make() : new CommandConnect;
}
