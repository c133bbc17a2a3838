/*
 * Brings the player onto a shared map, fills it with the neighbours from People.cpp and queues
 * their movements at once for the whole stay. The boss map also has a BossFight per player:
 * enterRoom starts it, strikeOnBossMap lowers its health or adds souls, and leaving or the boss's
 * death closes it. The handlers at the end serve both maps with the same templates, one set for
 * each room.
 */
#include "devserver/messages/Rooms.h"

#include <algorithm>

#include "devserver/Requests.h"
#include "devserver/World.h"
#include "devserver/messages/ClanLand.h"
#include "devserver/messages/People.h"
#include "logic/records/Scene.h"
#include "logic/rules/ActivityRules.h"

// The clan land and the map of the world boss, on which the player's neighbours fly about.
namespace devserver {

using replies::Room;

constexpr int soul = 5001;
constexpr std::uint32_t fullHealth = 1000000;

namespace {
struct BossFight {
    // While false, strikeOnBossMap ignores fights, as the same monsters may be fought without the
    // event.
    bool isOnMap = false;
    std::uint32_t health = 0, souls = 0;
};
}  // namespace

static SwordPlayerInfo avatar(const CTRelationInfo& person, int model, int x, int y) {
    SwordPlayerInfo player;
    player.name = person.userName;
    player.clan = person.clan;
    player.cls_id = std::uint8_t(model);
    player.level = person.level;
    player.pos_x = std::uint32_t(x);
    player.pos_y = std::uint32_t(y);
    return player;
}

void enterRoom(Request& request, Room room, float seconds) {
    const Player& player = request.player;
    std::map<std::uint64_t, SwordPlayerInfo> others;
    // Model i % 6 is the role from which People.cpp derives the neighbour's sex and class. The
    // remainders keep x within 10 to 89 and y within 15 to 84.
    for (int i = 0; i < neighbourCount; ++i)
        others[neighbour(i + 1).userID] = avatar(neighbour(i + 1), i % 6, 10 + i * 37 % 80, 15 + i * 23 % 70);
    if (room == Room::Boss) {
        // Set at once, although the messages wait for the given seconds. Each entry starts the
        // fight anew.
        auto& fight = request.player.of<BossFight>();
        // Others have wounded him already.
        fight = {true, 650000, std::uint32_t(request.world.setting("souls", ActivityRules::soulsForBoss))};
        request.answerLater(seconds, replies::bossNumber(replies::BossNumber::FullHp, fullHealth));
        request.answerLater(seconds, replies::bossNumber(replies::BossNumber::Hp, fight.health));
        request.answerLater(seconds, replies::bossNumber(replies::BossNumber::SoulsGathered, fight.souls));
    }
    request.answerLater(
        seconds,
        replies::roomEntered(room, player.fullId(), avatar(asOthersSee(player), player.role, 80, 20), worldBoss, soul));
    request.answerLater(seconds, replies::roomPlayers(room, others));
    if (room == Room::Land) request.later(seconds, welcomeToLand);
    // They wander for ten minutes.
    for (int i = 0; i < 600; ++i)
        request.answerLater(seconds + float(i), replies::roomMove(room, neighbour(i * 7 % neighbourCount + 1).userID,
                                                                  10 + i * 29 % 80, 15 + i * 31 % 70));
}

// How much of his life side A has taken from the one on side B.
static float woundsOfFoe(const BattleRecord& battle) {
    // Looks at one foe only, the first on side B, whose life must not be zero because it is the
    // divisor.
    const std::uint32_t life = battle.b.fighters.front().hp;
    std::uint32_t left = life;
    for (const BattleRecord::Step& step : battle.steps)
        if (step.side == 0)
            for (const BattleRecord::Hit& hit : step.hits)
                if (!hit.ownSide) left = hit.hpLeft;
    return 1 - float(left) / float(life);
}

void strikeOnBossMap(Request& request, int monster, const BattleRecord& battle) {
    auto& fight = request.player.of<BossFight>();
    if (!fight.isOnMap) return;
    if (monster == soul && battle.isWonByA() && fight.souls < ActivityRules::soulsForBoss)
        request.answer(replies::bossNumber(replies::BossNumber::SoulsGathered, ++fight.souls));
    if (monster != worldBoss) return;
    // Who beats him alone takes a quarter.
    const auto wounds = std::uint32_t(woundsOfFoe(battle) * fullHealth / 4);
    // A foe brought from 1000 to 250 gives 0.75 * 1000000 / 4 = 187500. Each fight takes at least
    // 1, and never more than is left, or the unsigned health would wrap.
    fight.health -= std::min(fight.health, std::max(1u, wounds));
    request.answer(replies::bossNumber(replies::BossNumber::Hp, fight.health));
    if (fight.health) return;
    // Further fights then change nothing until the map is entered again.
    fight.isOnMap = false;
    request.answer(replies::roomLeft(Room::Boss, request.player.fullId()));
}

namespace {

enum { Enter = 1, Leave = 2, Move = 3 };

// The room is a template argument because a handler receives nothing but the request.
template <Room room>
void enter(Request& request) {
    enterRoom(request, room, 0);
}

template <Room room>
void leave(Request& request) {
    if (room == Room::Boss) request.player.of<BossFight>().isOnMap = false;
    request.answer(replies::roomLeft(room, request.player.fullId()));
}

template <Room room>
void move(Request& request) {
    // The order of reading is that of the message: x, then y.
    const int x = request.body.readInt(), y = request.body.readInt();
    request.answer(replies::roomMove(room, request.player.fullId(), x, y));
}

const on bossMap[] = {
    {250, Enter, enter<Room::Boss>},
    {250, Leave, leave<Room::Boss>},
    {250, Move, move<Room::Boss>},
};
const onExtended land[] = {
    {2, Enter, enter<Room::Land>},
    {2, Leave, leave<Room::Land>},
    {2, Move, move<Room::Land>},
};

}  // namespace
}  // namespace devserver
