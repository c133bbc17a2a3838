#include "logic/records/Scene.h"
#include "messages/ParserSupport.h"

namespace {

struct Placed {
    std::uint32_t id;
    Npc npc;
};

Placed readNpc(IPacket& body) {
    Placed placed;
    placed.id = body.readUInt();
    placed.npc.locID = body.readUInt16();
    placed.npc.type = body.readByte();
    placed.npc.flag = body.readByte();
    return placed;
}

}  // namespace

// The city that the player comes to, and who stands there.
class MapTransportMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        City& city = model().getCity();
        city.npcs.clear();
        city.cityId = body->readByte();
        readList(*body, body->readByte(), [&](IPacket& in) {
            const Placed placed = readNpc(in);
            city.npcs[placed.id] = placed.npc;
        });
        announce(EventType_MapTransport);
    }
};

// Somebody comes or goes there. The map shows it when it is next drawn.
class MapTransportUpdateMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { Gone = 1, Come = 2 };
        auto& npcs = model().getCity().npcs;
        const int operation = body->readByte();
        if (body->atEnd()) return;  // damaged; it would read as the place 0
        const Placed placed = readNpc(*body);
        if (operation == Come) npcs[placed.id] = placed.npc;
        if (operation == Gone) npcs.erase(placed.id);
    }
};

static const ParserEntry<MapTransportMsg> entry(Route::Main, 161);
static const ParserEntry<MapTransportUpdateMsg> updateEntry(Route::Main, 162);
