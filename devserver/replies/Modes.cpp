#include "devserver/replies/Modes.h"

#include "devserver/replies/Fields.h"
#include "logic/records/Modes.h"

namespace replies {

Reply arena(const ArenaInfoStruct& arena) {
    enum { Standing = 1, Opponents = 128 };
    const ArenaBaseInfo& own = arena.arenaBaseInfo;
    Buffer body = fields(std::uint16_t(Standing | Opponents), own.currRank, own.maxRank, own.fightTimes, own.winStreak,
                         own.time, own.prestige, own.silver, own.exsTime);
    push8(body, std::int64_t(arena.playerList.size()));
    for (const ArenaInfo& one : arena.playerList)
        body.pushRaw(fields(one.index, one.userName, one.clssId, one.country, std::uint8_t(one.level),
                            std::uint16_t(one.winNums), one.platform, one.avator));
    return plain(197, body);
}

Reply tower(const ClimbTowerData& tower) {
    Buffer body = fields(1_1, tower.floor, std::uint16_t(tower.awardCount), std::uint16_t(tower.players.size()));
    for (const auto& [place, one] : tower.players)
        body.pushRaw(fields(one.name, one.battleId, one.serverId, one.spare, one.headId));
    body.pushRaw(fields(tower.ticketCount, tower.buyCount));
    return plain(189, body);
}

Reply expeditionMerit(std::uint32_t merit) {
    return plain(58, fields(50_1, merit));
}

static const Sample samples[]{
    Sample([] { return arena({.playerList = {{.index = 3, .userName = "Bob", .level = 40}}}); }),
    Sample([] {
        return tower({.floor = 12, .players = {{1, {.name = "Bob", .battleId = 77}}}});
    }),
    Sample([] { return expeditionMerit(5); }),
};

}  // namespace replies
