/*
 * Replaces one of two champion lists in the shared tournament record, depending on the first byte,
 * and announces the same event for both. The "type" text in the payload tells listeners which list
 * is new. Any other first byte changes neither list and sends the event with an empty payload.
 */
#include "logic/records/Tournament.h"
#include "messages/ParserSupport.h"

// Past champions of the tournament.
class GlobalServerBattleListInfoMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        GSBData& tournament = *GSBData::getInstance();
        Pair payload;
        switch (body->readByte()) {
            case 1:
                tournament.championList.clear();
                // The count has 16 bits here, but is a single byte for the list of kind 3.
                readList(*body, body->readUInt16(), [&](IPacket& in) {
                    const std::uint16_t number = in.readUInt16();  // of the tournament that he won
                    tournament.championList.push_back({.number = number, .name = in.readString()});
                });
                payload.set("type", "gsb_list_info");
                break;
            case 3:
                tournament.championInfo.clear();
                readList(*body, body->readByte(), [&](IPacket& in) {
                    GSPlayerInfo& champion = tournament.championInfo.emplace_back();
                    champion.name = in.readString();
                    champion.byte1 = in.readByte();    // level
                    champion.value32 = in.readUInt();  // means nothing
                    champion.modelClass = in.readByte();
                });
                payload.set("type", "gsb_player_info");
                break;
        }
        announce(EventType_GlobalServerBattle, payload);
    }
};
static const ParserEntry<GlobalServerBattleListInfoMsg> entry(Route::Main, 235);
