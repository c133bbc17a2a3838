#pragma once
#include <cstdint>

#include "core/Packet.h"
#include "core/Pair.h"

// Decodes the body of one kind of message into the model and announces the change. Parsers have no state.
// The empty `event` that they get came with the game; none of them needs it.
class IMsgParser {
public:
    virtual ~IMsgParser() = default;
    virtual void parse(IPacket* body, IPair* event) = 0;
};

// The routing tables: plain messages by id, the families by the sub-id behind their prefix.
enum class Route {
    Main,
    ActRank,          // 139, first byte 2
    SoulSystem,       // 142
    Group,            // 153
    ChangeBasicInfo,  // 226
    Boss,             // 250
    Extend,           // 254 by its 16-bit id; 2 to 7 are families of their own:
    Land,             // 2
    Dealer,           // 3
    Stone,            // 4
    TurnTable,        // 5
    ClanBuff,         // 6
    FangXian,         // 7
};

namespace parsers {
using Make = IMsgParser* (*)();
constexpr int everyId = -1;
void add(Route route, int id, Make make);
// Made on the first use of its id and kept. Null for an id without a parser.
IMsgParser* get(Route route, int id);
}  // namespace parsers

// Parsers register themselves in their own source, for one or several ids, or for all of a family:
//   static const ParserEntry<ClanDepotMsg> entry(Route::Main, 107);
//   static const ParserEntry<FangXianMsg> entry(Route::FangXian, parsers::everyId);
template <class T>
struct ParserEntry {
    template <class... Ids>
    explicit ParserEntry(Route route, Ids... ids) {
        static_assert(sizeof...(Ids) > 0);
        (parsers::add(route, ids, []() -> IMsgParser* { return new T; }), ...);
    }
};
