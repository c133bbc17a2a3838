/*
 * Keeps the answer to taking the award of the gathering array; only result 0 has a text here.
 */
#include "logic/records/Clan.h"
#include "messages/ParserSupport.h"

class TurnTableGetMsg : public IMsgParser {
public:
    void parse(IPacket* body, IPair*) override {
        ClanTurnTable& table = model().getClanTurnTable();
        table.getResult = body->readByte();
        showResult(table.getResult, {{0, "领取本次聚仙阵奖励成功"}});
    }
};
static const ParserEntry<TurnTableGetMsg> entry(Route::TurnTable, 6);
