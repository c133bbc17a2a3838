/*
 * Answers a player who moves about: move() records his new place and city, while enterDungeon()
 * replies with fixed values and stores nothing.
 */
#include "devserver/Requests.h"
#include "devserver/Town.h"
#include "devserver/World.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Tasks.h"
#include "logic/records/Map.h"

// Moving about, answered plainly.
namespace devserver {
namespace {

void move(Request& request) {
    const Town& town = Town::of(request.world);
    City& city = request.player.city;
    city.locID = request.body.readUInt16();
    const auto next = town.cities.find(city.locID);
    // A place that the town does not list leaves him in his present city. The city is sent only
    // when it changes, ahead of the building.
    if (next != town.cities.end() && next->second != city.cityId) {
        city.cityId = std::uint8_t(next->second);
        const auto people = town.people.find(city.cityId);
        // A city without people gets an empty list, or those of the last one would stay.
        city.npcs = people == town.people.end() ? decltype(city.npcs)() : people->second;
        request.answer(replies::city(city));
    }
    request.answer(replies::building(city.locID));
}

void enterDungeon(Request& request) {
    enum { Ask, Enter, Reset };
    // Both bytes are read for each action, in this order.
    const int action = request.body.readByte(), dungeon = request.body.readByte();
    if (action == Enter) request.answer(replies::dungeonEntry(dungeon, 0));
    if (action == Ask || action == Reset)
        request.answer(replies::dungeon({.copyId = std::uint8_t(dungeon), .floorId = 1, .npcId = 1, .maxTime = 2}));
}

const on handlers[] = {{160, move}, {148, enterDungeon}};

}  // namespace
}  // namespace devserver
