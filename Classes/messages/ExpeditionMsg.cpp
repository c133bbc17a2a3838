/*
 * Reads the type of an expedition message and lets the matching reader take the rest. Map,
 * line-up, formation, merit and the fighters' condition are written to the model, while results
 * and numbers for the page go into a payload. Type 1 replaces the map, line-up and hit points as a
 * whole; later fights, healings and buffs change single fighters in them. Every message ends in
 * the same event, and repType tells the page which kind it was.
 */
#include "logic/records/Form.h"
#include "messages/ParserSupport.h"

// The expedition: its map, the line-up and what is left of the fighters are kept, the rest goes to its script page.
class ExpeditionMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        const int type = body->readByte();
        Pair payload;
        payload.set("repType", type);
        switch (type) {
            case 1:
                readState(*body, payload);
                break;
            case 2:
                readLineUp(*body, body->readByte());
                // The same value that the full state of type 1 ends with.
                model().expeditionStateValue() = body->readUInt16();  // the formation
                break;
            case 3:
                readFight(*body, payload);
                break;
            case 4:
                readHealing(*body, payload);
                break;
            case 5:  // a reward
                payload.set("itemId", body->readInt());
                payload.set("itemNumber", body->readInt());
                break;
            case 6:
                readBuff(*body, payload);
                break;
            case 7:
                readStart(*body, payload);
                break;
            case 8:
                payload.set("currentMapLevel", body->readByte());
                break;
            case 50:
                model().getMerit() = body->readUInt();
                break;
        }
        // Runs for unknown types as well, which then carry only repType.
        announce(EventType_Expedition, payload);
    }

private:
    // The blocks have no marks between them, so their order here is the order of the message.
    static void readState(IPacket& body, Pair& payload) {
        readMap(body);
        readLineUp(body, body.readByte());
        // Fighters missing from the new list must not keep old hit points.
        model().expeditionPlayers().clear();
        readList(body, body.readByte(), [](IPacket& in) {
            const std::uint16_t fighter = in.readUInt16();
            readPlayer(in, fighter);
            ExpeditionHeroStatus& status = model().expeditionHeroStatus()[fighter];
            status.maxHp = in.readUInt();
            // The two flags mean nothing to the client.
            status.buffFlag = in.readByte();
            status.extraFlag = in.readByte();
        });
        std::string buffs;
        readList(body, body.readByte(), [&](IPacket& in) {
            // Numbers 3 and 12 become "3,12"; without buffs the string stays empty.
            if (!buffs.empty()) buffs += ",";
            buffs += std::to_string(in.readByte());
        });
        payload.set("buffString", buffs);
        payload.set("randomSeed", body.readInt());
        payload.set("currentMapPoint", body.readChar());
        payload.set("passRoute", body.readString());
        payload.set("leftTime", body.readInt());
        model().expeditionStateValue() = body.readUInt16();
    }

    // Used for the full state and for a new start. The list comes first, then one state for each
    // different point: a listing of 1, 2, 2 is followed by two states, not three.
    static void readMap(IPacket& body) {
        auto& points = model().expeditionMapPoints();
        points.clear();
        readList(body, body.readByte(), [&](IPacket& in) {
            auto& next = points[in.readByte()].nextPoints;
            const int count = in.readByte();
            // A point that is listed again gets more ways on, or none at all.
            if (count == 0) next.clear();
            // Ways are added to those already there: point 4 listed with 7 and again with 9 leads
            // to both, and a further listing with 0 leaves it none.
            readList(in, count, [&](IPacket& entry) { next.insert(entry.readByte()); });
        });
        // A point may have been listed twice, but has one state.
        for (auto& [id, point] : points) point.state = body.readByte();
    }

    // The count comes from the caller, because readFight() must look at it before it knows whether
    // a line-up follows.
    static void readLineUp(IPacket& body, int count) {
        auto& lineUp = model().expeditionTempForm();
        lineUp.clear();
        readList(body, count, [&](IPacket& in) {
            // The id takes four bytes here but is kept in two, like the fighters' other records.
            // It stands before the place: 300 and then 2 puts fighter 300 on place 2.
            const auto fighter = std::uint16_t(in.readUInt());
            lineUp[in.readByte()] = fighter;
        });
    }

    // Hit points left, and whether the fighter has fallen.
    static void readPlayer(IPacket& in, std::uint16_t fighter) {
        const std::uint32_t hp = in.readUInt();
        model().expeditionPlayers()[fighter] = {hp, in.readByte()};
    }

    // Changes only the fighters listed and leaves the others as they were.
    static void readFight(IPacket& body, Pair& payload) {
        // A count of 0 empties the line-up, 5 still reads one, and 6 leaves the old one standing.
        constexpr int longestLineUp = 5;
        readList(body, body.readByte(), [](IPacket& in) {
            const std::uint16_t fighter = in.readUInt16();
            readPlayer(in, fighter);
            model().expeditionHeroStatus()[fighter].buffFlag = in.readByte();
        });
        // A higher number says that no line-up follows.
        if (const int count = body.readByte(); count <= longestLineUp) readLineUp(body, count);
        const int won = body.readByte();
        // The points are only in the message after a win, while won itself is always passed on.
        if (won) payload.set("expeditionPoint", body.readInt());
        payload.set("won", won);
    }

    static void readHealing(IPacket& body, Pair& payload) {
        constexpr int healing = 1, revival = 2;
        const int kind = body.readByte();
        // For another kind nothing more is read, and the page gets no success value.
        if (kind != healing && kind != revival) return;
        // A revival is always of one fighter: there the count only says whether it succeeded.
        const int count = body.readByte();
        payload.set("success", int(count != 0));
        // A healing with 3 reads three fighters; a revival with 3 reads one, and with 0 none.
        readList(body, kind == revival ? count != 0 : count, [&](IPacket& in) {
            // References into the kept record, so the assignments below change the model.
            auto& [hp, fallen] = model().expeditionPlayers()[in.readUInt16()];
            hp = in.readUInt();
            if (kind == revival) fallen = 0;
        });
    }

    static void readBuff(IPacket& body, Pair& payload) {
        // The only ones that change what is kept of the fighters.
        constexpr int moreHitPoints = 12, newFlag = 13;
        const int buff = body.readByte();
        payload.set("buffId", buff);
        // For other buffs the page learns the number and the rest of the message is left unread.
        if (buff != moreHitPoints && buff != newFlag) return;
        readList(body, body.readByte(), [&](IPacket& in) {
            ExpeditionHeroStatus& status = model().expeditionHeroStatus()[in.readUInt16()];
            if (buff == moreHitPoints)
                status.maxHp = in.readUInt();
            else
                status.buffFlag = in.readByte();
        });
    }

    static void readStart(IPacket& body, Pair& payload) {
        const int result = body.readByte();
        payload.set("result", result);
        if (result == 0) payload.set("needPromptExpedition", 2);  // the script wants this number
        // Only 1 brings a map and a seed. With 0 or any other result the old map stays.
        if (result != 1) return;
        readMap(body);
        payload.set("randomSeed", body.readInt());
    }
};
static const ParserEntry<ExpeditionMsg> entry(Route::Main, 58);
