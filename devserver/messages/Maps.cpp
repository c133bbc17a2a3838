#include <algorithm>
#include <tuple>

#include "base/Log.h"
#include "devserver/Cities.h"
#include "devserver/Party.h"
#include "devserver/Requests.h"
#include "devserver/World.h"
#include "devserver/messages/Arena.h"
#include "devserver/messages/CampWar.h"
#include "devserver/messages/ClanWar.h"
#include "devserver/messages/Copy.h"
#include "devserver/messages/Rooms.h"
#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Talks.h"
#include "devserver/replies/Tasks.h"

// Where the player goes, and what he meets there.
namespace devserver {
namespace {

constexpr std::uint32_t reportId = 1;

// A showpiece of all effects, whose steps need three. Who has fewer fighters meets the master of the ring, who is his
// equal.
Reply report(Player& player, std::uint32_t id) {
    BattleRecord battle = replies::greatBattle(player.user.name, player.server, player.character().id);
    auto& roles = battle.a.fighters;
    if (player.fighters.size() < roles.size()) {
        constexpr std::uint16_t swordsman = 13;
        return replies::battle(id, hunt(player, {"擂主", player.character().level, swordsman}));
    }

    FormRules::LineUp cast;
    for (std::size_t i = 0; i < roles.size(); ++i) cast[std::uint8_t(roles[i].slot)] = player.fighters[i].id;
    for (const BattleRecord::Fighter& fighter : partyOf(player, player.form.id, cast).fighters) {
        BattleRecord::Fighter& role = *std::ranges::find(roles, fighter.slot, &BattleRecord::Fighter::slot);
        std::tie(role.name, role.level, role.portrait) = std::tie(fighter.name, fighter.level, fighter.portrait);
    }
    return replies::battle(id, battle);
}

// Nobody asks to go where he stands, so whoever has been somewhere for what happens there waits outside. By then his
// client shows him what happens, and a city that is not on the stage has no avatar to move.
void leave(Request& request, int building, float seconds) {
    constexpr int lookout = 36;
    request.later(seconds, [building](Request& later) {
        if (later.player.city.locID != building) return;
        later.player.city.locID = lookout;
        later.answer(replies::building(lookout));
    });
}

// Buildings of the first city that exist for what happens there.
void act(Request& request, int building) {
    enum { Arena = 31, Land = 32, BossMap = bossCave, OpenDungeon = 34, Theatre = 35 };
    constexpr float flight = 1.5f, entering = 2;
    if (building >= Arena && building <= Theatre) leave(request, building, flight + entering);
    switch (building) {
        case Arena:
            request.answerLater(flight, report(request.player, reportId));
            break;
        case Land:
            enterRoom(request, replies::Room::Land, flight);
            break;
        case BossMap:
            enterRoom(request, replies::Room::Boss, flight);
            break;
        case OpenDungeon: {
            constexpr int cave = 201;
            request.answerLater(flight, dungeonState(request.player, request.world, cave));
            break;
        }
        case Theatre: {
            constexpr int taskWithStory = 112, accepted = 0;
            request.answerLater(flight, replies::taskChanged(taskWithStory, accepted));
            break;
        }
    }
}

// --set lateCity=1: the city comes three seconds after the player's place in it.
void move(Request& request) {
    const int building = request.body.readUInt16();
    const City city = cityAt(building);
    if (city.cityId != request.player.city.cityId) {
        if (request.world.setting("lateCity"))
            request.answerLater(3, replies::city(city));
        else
            request.answer(replies::city(city));
    }
    request.player.city = city;
    request.answer(replies::building(building));
    moveInCampWar(request, building);
    act(request, building);
}

const on handlers[] = {
    {160, move},
    {111,
     [](Request& request) {
         const std::uint32_t id = request.body.readUInt();
         if (!replayDuel(request, id) && !replayClanDuel(request, id)) request.answer(report(request.player, id));
     }},
    {156, [](Request&) {}},  // a battle has arrived
};

}  // namespace
}  // namespace devserver
