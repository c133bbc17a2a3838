/*
 * Handles all messages of the tower climb, told apart by their first byte. Floor, players, tickets
 * and awards go into one shared tower record, while a recorded battle goes into a Battle of its
 * own through BattleDataParser. Most operations end in the common event with the operation as its
 * result. Awards and battle records raise other events and return early, and an unknown operation
 * raises none.
 */
#include "logic/BattleDataParser.h"
#include "logic/ServerName.h"
#include "logic/records/Battle.h"
#include "logic/records/Tower.h"
#include "messages/ParserSupport.h"

// The tower climb: its floor and who cleared it, tickets, awards, and the battle of a challenge.
class ClimbTowerMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        enum { Changed = 1, Fought, Record, Awards, Told, Tickets };
        ClimbTowerData& tower = model().getClimbTowerData();
        const int operation = body->readByte();
        switch (operation) {
            case Changed:
            case Told:
                readTower(*body, tower);
                break;
            case Fought:
                if (body->readByte() != 0) return;  // refused: there was no fight
                break;
            case Record:
                // The battle has to be parsed before either event goes out, because the outcome
                // picks the event.
                announce(readBattle(body) ? EventType_ClimbTowerDlg : EventType_PendingClose);
                return;
            case Awards:
                tower.awardCount = std::uint8_t(body->readInt16());
                announce(EventType_ClimbTowerState);
                return;
            case Tickets:
                readTickets(*body, tower);
                break;
            case 10:  // brings no more than its event
                break;
            default:
                return;
        }
        announce(EventType_ClimbTower, {{"result", operation}});
    }

    // False for a record that is cut short.
    static bool readBattle(IPacket* body) {
        Battle& battle = model().getClimbTowerBattle();
        // The battle object is used again for each record, so it is reset first, and only then
        // gets its new id and data.
        battle.resetForMessage();
        battle.reportId = body->readUInt();
        return BattleDataParser::parseBattleData(body, battle);
    }

private:
    static void readTower(IPacket& body, ClimbTowerData& tower) {
        constexpr int places = 6;
        tower.players.clear();
        tower.floor = body.readUInt16();
        tower.awardCount = std::uint8_t(body.readInt16());
        int place = 0;
        // The count is signed. A negative one becomes 0 here, as it would otherwise turn into a
        // huge unsigned number.
        readList(body, unsigned(std::max<int>(body.readInt16(), 0)), [&](IPacket& in) {
            ClimbTowerPlayerInfo player;
            player.name = ServerName::bare(in.readString());
            player.battleId = in.readUInt();
            player.serverId = in.readInt16();
            player.spare = in.readByte();
            player.headId = in.readInt16();
            // Only the first six are kept, under the keys 1 to 6. Further entries are still read
            // to the end, because the ticket counts come right behind the list.
            if (++place <= places) tower.players[place] = player;
        });
        readTickets(body, tower);
    }

    static void readTickets(IPacket& body, ClimbTowerData& tower) {
        tower.ticketCount = body.readByte();
        tower.buyCount = body.readByte();
    }
};
static const ParserEntry<ClimbTowerMsg> entry(Route::Main, 189);
