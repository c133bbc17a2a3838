/*
 * Mirrors the clan's depot in the data model. The first byte chooses between the state of the
 * depot, a full list of items and a single change, which is applied to the list received before.
 * An event with that byte follows in every case, even for a type that reads nothing more.
 */
#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// The depot of the clan: its state, what it holds, or one change of that.
class ClanDepotMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int type = body->readByte();
        if (type == 0) readState(*body);
        if (type == 1) readItems(*body);
        if (type == 2) readChange(*body);
        announce(EventType_ClanDepotArrived, {{"type", type}});
    }

private:
    static void readState(IPacket& body) {
        ClanDepotBase& depot = model().getClanDepotBase();
        depot.packMax = body.readUInt16();
        depot.packCurr = body.readUInt16();
        depot.cent = body.readUInt();  // kept for scripts
        depot.hasReward = body.readByte();
    }

    static void readItems(IPacket& body) {
        ClanDepotItemList& depot = model().getClanDepotItemList();
        depot.Items.clear();
        depot.len = std::uint16_t(readList(body, body.readUInt16(), [&](IPacket& in) {
            ClanDepotItem item;
            item.itemID = in.readUInt16();
            item.itemNum = in.readUInt16();
            // Items are keyed by id, so an id that comes twice keeps its later entry.
            depot.Items[item.itemID] = item;
        }));
    }

    // Putting in adds to an entry or creates it. Taking out subtracts only while something
    // remains: with 5 held, taking 3 leaves 2, but taking 5 or 7 erases the entry, so the count
    // neither stays at 0 nor wraps below it.
    static void readChange(IPacket& body) {
        enum { PutIn, TakeOut };
        auto& items = model().getClanDepotItemList().Items;
        const int direction = body.readByte();
        const std::uint16_t id = body.readUInt16();
        const std::uint16_t count = body.readUInt16();
        const auto held = items.find(id);
        if (direction == PutIn && held == items.end())
            items[id] = {id, count};
        else if (direction == PutIn)
            held->second.itemNum += count;
        else if (direction == TakeOut && held != items.end() && held->second.itemNum > count)
            held->second.itemNum -= count;
        else if (direction == TakeOut)
            items.erase(id);
    }
};
static const ParserEntry<ClanDepotMsg> entry(Route::Main, 107);
