/*
 * Replaces the ranking of newcomers in the model together with its type and time, then announces
 * it without data. Numbers are turned into text.
 */
#include "messages/NewPlayerRankInfoMsg.h"

#include "logic/records/Rank.h"
#include "messages/ParserSupport.h"

void NewPlayerRankInfoMsg::parse(IPacket* body, IPair*) {
    model().setNewPlayerRankType(body->readByte());
    model().setNewPlayerRankTime(body->readUInt());
    auto& players = model().getPlayerList();
    players.clear();
    // No count is sent, so ten entries are read each time.
    for (int i = 0; i < 10; ++i) {
        NewPlayerInfo player;
        player.rank = std::to_string(body->readUInt());
        player.id = std::to_string(body->readUInt64());
        player.name = body->readString();  // scripts decode it
        player.lv = std::to_string(body->readByte());
        players.push_back(player);
    }
    announce(EventType_NewPlayerRankInfo);
}
static const ParserEntry<NewPlayerRankInfoMsg> entry(Route::Main, 79);
