/*
 * Lets the player climb a tower floor by floor, one ticket a fight, and keeps the count of quick
 * battles on the monthly card. Climb holds the floor, the tickets and the day's purchases and
 * awards, and Card holds the card. fight and fightQuickly share fightForFloor, which spends the
 * ticket, raises the floor and gives the items, and differ in what they tell the client
 * afterwards. Refused requests are still answered with the current counts, so the client isn't
 * left waiting.
 */
#include <algorithm>
#include <optional>

#include "base/Log.h"
#include "config/ClimbTowerConfig.h"
#include "config/ConfigManager.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Day.h"
#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Login.h"
#include "devserver/replies/Modes.h"
#include "logic/records/Activity.h"
#include "logic/records/Tower.h"
#include "logic/rules/ClimbTowerRules.h"
#include "time/WallClock.h"

// The tower challenge, and the monthly card, which counts its quick battles.
namespace devserver {
using namespace ClimbTowerRules;

namespace {

// The second number of message 189. tell also takes it as its template argument, to mark which
// answer it sends.
enum { Changed = 1, Battle = 2, Replay = 3, Award = 4, State = 5, Ticket = 6, QuickBattle = 7 };

struct Climb : ClimbTowerData {
    // A new climber gets his first day's tickets this way.
    Climb() { startDay(); }
    // The tickets that are left are kept.
    void startDay() {
        // Tickets left from yesterday add to the new ones, up to mostTickets. Purchases and awards
        // start again from zero.
        ticketCount = std::uint8_t(std::min(ticketCount + ticketsOfDay, mostTickets));
        buyCount = awardCount = 0;
    }
};

struct Card : YueKa98Info {
    void startDay() { abyssFastChallengeCount = 0; }
};

const startsWith start("tao", [](Player& player, const World& world) {
    Climb& climb = player.of<Climb>();
    climb.floor = std::uint16_t(world.setting("abyss.floor", 101));
    // The six climbers get the battle numbers 70000 to 70005, by which replay finds them.
    for (std::int16_t place = 1; place <= 6; ++place)
        climb.players[place] = {.name = format("登塔客%d", place),
                                .battleId = 69999u + unsigned(place),
                                .serverId = std::int16_t(place * 7),
                                .headId = place};
});

// Above the last floor there is none to climb.
const startsWith veteran("bai", [](Player& player) {
    // Stops at the first floor without a row, which the table marks by a negative id.
    // fightForFloor refuses to fight there.
    Climb& climb = player.of<Climb>();
    while (tables().getClimbTowerConfig()->getClimbTowerInfo(climb.floor).id >= 0) ++climb.floor;
    climb.ticketCount = mostTickets;
});

const atLogin card([](Request& request) {
    const int days = request.world.setting("card");
    Card& info = request.player.of<Card>();
    if (days) info.validDate = std::uint32_t(wallClock::seconds() + days * 86400);
    // Without the setting the card is sent only if quick battles have been counted.
    if (days || info.abyssFastChallengeCount) request.answer(replies::monthlyCard(info));
});

const atMidnight quickBattles([](Request& request) {
    request.answer(replies::monthlyCard(request.player.of<Card>()));
});

ClimbTowerInfo floorOf(const Climb& climb) {
    return tables().getClimbTowerConfig()->getClimbTowerInfo(climb.floor);
}

template <int sub>
void tell(Request& request) {
    request.answer(replies::tower(sub, request.player.of<Climb>()));
}

Foe guardOf(const ClimbTowerInfo& floor) {
    // The guard's level grows by one every two floors: id 101 gives 20 + 50 = 70.
    return {"守塔魔将", 20 + floor.id / 2, std::uint16_t(floor.fighterID)};
}

// Every fight takes a ticket, and who wins it stands a floor higher. A refusal ends in the tickets, since the client is
// waiting for some news of the tower.
std::optional<BattleRecord> fightForFloor(Request& request) {
    Climb& climb = request.player.of<Climb>();
    // A copy of the row, taken before the floor is raised, so the items given below are those of
    // the floor just won.
    const ClimbTowerInfo floor = floorOf(climb);
    if (!climb.ticketCount || floor.id < 0) {
        refuse(request, "无法挑战");
        request.answer(replies::towerTickets(climb));
        return {};
    }
    // The ticket is gone whether the fight is won or lost.
    --climb.ticketCount;
    const BattleRecord battle = hunt(request.player, guardOf(floor));
    if (!battle.isWonByA()) return battle;
    ++climb.floor;
    for (const auto& [item, count] : floor.item) give(request, item, count);
    return battle;
}

void fight(Request& request) {
    // An empty result means the refusal has been answered already, so nothing more may be sent.
    const auto battle = fightForFloor(request);
    if (!battle) return;
    request.answer(replies::towerBattle(/*reportId*/ 0, *battle));
    request.answer(replies::towerFought());
}

void fightQuickly(Request& request) {
    const auto battle = fightForFloor(request);
    if (!battle) return;
    if (!battle->isWonByA()) request.answer(replies::floating("挑战失败"));
    Card& info = request.player.of<Card>();
    // Lost quick battles count as well.
    ++info.abyssFastChallengeCount;
    request.answer(replies::monthlyCard(info));
    tell<Changed>(request);
}

void replay(Request& request) {
    // Not used, but it has to be read to get to the report's number behind it.
    request.body.readUInt16();  // the floor
    const std::uint32_t reportId = request.body.readUInt();
    // Stands in when no climber has the number asked for. The fight is always shown as won,
    // against the guard of the floor the player himself is on.
    ClimbTowerPlayerInfo climber{.name = "无名氏", .serverId = 1, .headId = 1};
    for (const auto& [place, one] : request.player.of<Climb>().players)
        if (one.battleId == reportId) climber = one;
    const Foe winner{.name = format("%s.S%d", climber.name.c_str(), climber.serverId),
                     .portrait = std::uint16_t(climber.headId)};
    const Foe guard = guardOf(floorOf(request.player.of<Climb>()));
    request.answer(replies::towerBattle(reportId, knownFight(winner, guard, true)));
}

void takeAward(Request& request) {
    Climb& climb = request.player.of<Climb>();
    if (climb.awardCount < awardsOfDay) {
        ++climb.awardCount;
        // Who has climbed them all is paid for the last.
        const ClimbTowerConfig& floors = *tables().getClimbTowerConfig();
        // Above the last floor there is no row, so the number is held to the last index.
        const ClimbTowerInfo floor = floors.getClimbTowerInfo(std::min<int>(climb.floor, floors.getSize() - 1));
        for (const auto& [item, count] : floor.award) give(request, item, count);
    } else {
        refuse(request, "没有可领取的奖励");
    }
    request.answer(replies::towerAwards(climb));
}

void buyTicket(Request& request) {
    Climb& climb = request.player.of<Climb>();
    // Payment comes last, so gold is taken only when both the day's purchases and the store of
    // tickets leave room.
    if (climb.buyCount < purchasesOfDay && climb.ticketCount < mostTickets && pay(request, Money::Gold, ticketPrice)) {
        ++climb.buyCount;
        ++climb.ticketCount;
    } else {
        refuse(request, "无法购买净魔符");
    }
    request.answer(replies::towerTickets(climb));
}

const on handlers[] = {
    {189, Changed, tell<Changed>},    {189, Battle, fight},      {189, Replay, replay},
    {189, Award, takeAward},          {189, State, tell<State>}, {189, Ticket, buyTicket},
    {189, QuickBattle, fightQuickly},
};

}  // namespace
}  // namespace devserver
