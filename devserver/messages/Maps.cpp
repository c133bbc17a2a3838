#include "base/Log.h"
#include "devserver/Cities.h"
#include "devserver/Requests.h"
#include "devserver/World.h"
#include "devserver/messages/CampWar.h"
#include "devserver/messages/Rooms.h"
#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fields.h"
#include "devserver/replies/Tasks.h"

// Where the player goes, and what he meets there: the city, dungeons and formation maps.
namespace devserver {
namespace {

using namespace replies::literals;

constexpr int floorsOfDungeon = 2, figuresOfFloor = 2;
constexpr std::uint8_t flagWaiting = 255, flagGone = 0, flagTarget = 1;
constexpr std::uint32_t reportId = 1;

Reply fight(Player& player) {
    return replies::attack(120, {{502, 2}},
                           replies::sampleBattle(player.user.name, player.server, player.character().id));
}

Reply report(Player& player, std::uint32_t id) {
    return replies::battle(id, replies::greatBattle(player.user.name, player.server, player.character().id));
}

// Buildings of the first city that exist for what happens there.
void act(Request& request, int building) {
    enum { Arena = 31, Land = 32, BossMap = 33, OpenDungeon = 34, Theatre = 35 };
    constexpr float pause = 5;
    switch (building) {
        case Arena:
            request.answerLater(pause, report(request.player, reportId));
            break;
        case Land:
            enterRoom(request, replies::Room::Land, pause);
            break;
        case BossMap:
            enterRoom(request, replies::Room::Boss, pause);
            break;
        case OpenDungeon: {
            CurrentCopyInfo dungeon;
            dungeon.copyId = 201;
            dungeon.maxTime = 1;
            request.answerLater(pause, replies::dungeon(dungeon));
            break;
        }
        case Theatre: {
            constexpr std::uint32_t taskWithStory = 11;
            request.answerLater(pause, replies::plain(84, replies::fields(taskWithStory, 0_2)));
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

struct DungeonRun {
    int floor = 1, figure = 1;
};

void playDungeon(Request& request) {
    enum { Look = 0, Enter = 1, Reset = 2, Attack = 4 };
    const int action = request.body.readByte();
    const int copy = request.body.readByte();
    auto& run = request.player.of<DungeonRun>();
    switch (action) {
        case Look: {
            CurrentCopyInfo dungeon;
            dungeon.copyId = std::uint8_t(copy);
            dungeon.maxTime = 2;
            request.answer(replies::dungeon(dungeon));
            break;
        }
        case Enter:
            run = DungeonRun();
            request.answer(replies::dungeonPosition(copy, run.floor, run.figure));
            request.answer(replies::dungeonEntry(copy, 0));
            break;
        case Reset:
            run = DungeonRun();
            request.answer(replies::plain(148, replies::fields(2_1, std::uint8_t(copy), 0_1)));
            break;
        case Attack:
            request.answer(fight(request.player));
            if (++run.figure > figuresOfFloor) {
                run.figure = 1;
                ++run.floor;
            }
            request.answer(run.floor > floorsOfDungeon ? replies::dungeonPassed()
                                                       : replies::dungeonPosition(copy, run.floor, run.figure));
            break;
    }
}

// Two flags: the second one wakes when the first has fallen.
void playFormation(Request& request) {
    enum { Look = 0, Enter = 1, Attack = 4 };
    const int action = request.body.readByte();
    FormationInfo formation;
    formation.formationID = request.body.readByte();
    formation.leftTime = 2;
    formation.FlagInfos = {{1, flagTarget}, {2, flagWaiting}};
    if (action == Look) return request.answer(replies::formation(formation));
    if (action == Enter) return request.answer(replies::formationEntered(formation));
    if (action != Attack) return;

    const int map = formation.formationID, flag = request.body.readByte();
    request.answer(fight(request.player));
    if (flag != 1) return request.answer(replies::formationPassed(map));
    request.answer(replies::formationFlag(map, flag, flagGone));
    request.answer(replies::formationFlag(map, flag + 1, flagTarget));
}

const on handlers[] = {
    {160, move},
    {148, playDungeon},
    {149, playFormation},
    {111, [](Request& request) { request.answer(report(request.player, request.body.readUInt())); }},
    {156, [](Request&) {}},  // a battle has arrived
};

}  // namespace
}  // namespace devserver
