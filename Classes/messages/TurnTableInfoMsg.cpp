/*
 * Replaces the known state of the array. Both lists are emptied first, then the begin time of the
 * awards decides how the rest of the message is read: 0 means that seats follow, any other value
 * that awards do. So at most one of the lists is filled when the event goes out.
 */
#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

// The gathering array of the clan land: who guards its seats, or what it gives once it is full.
class TurnTableInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanTurnTable& table = model().getClanTurnTable();
        table.HoldPlaces.clear();
        table.TurnTableAwards.clear();
        table.progress = body->readUInt();
        table.final_progress = body->readUInt();
        table.award_begin_time = body->readUInt();
        if (table.award_begin_time)
            readAwards(*body, table);
        else
            readPlaces(*body, table);
        announce(EventType_LandTurnTableInfoArrival);
    }

private:
    static void readAwards(IPacket& body, ClanTurnTable& table) {
        readList(body, body.readUInt16(), [&](IPacket& in) {
            TurnTableAward award;
            award.item_id = in.readUInt16();
            award.item_num = in.readUInt();
            table.TurnTableAwards.push_back(award);
        });
    }

    static void readPlaces(IPacket& body, ClanTurnTable& table) {
        // Sent only with the seats; while awards are given, the cost from the last such message
        // stays.
        table.fill_cost_gold = body.readUInt();
        readList(body, body.readByte(), [&](IPacket& in) {
            HoldPlace place;
            place.pos = in.readByte();
            place.status = in.readByte();
            place.player_id = in.readUInt64();
            place.name = in.readString();   // scripts decode it
            place.oname = in.readUInt16();  // kept for scripts
            place.cls = in.readByte();
            // Kept by position, so a position sent twice holds the later entry.
            table.HoldPlaces[place.pos] = place;
        });
    }
};
static const ParserEntry<TurnTableInfoMsg> entry(Route::TurnTable, 1);
