/*
 * Runs the tower for each player: sealing layers upwards, robbing a layer to guard it, and sharing
 * out the treasure of the guarded layer at seven in the evening. All of it works on one Tower
 * record, whose times are kept as moments and turned into seconds left when they are told. Sealing
 * raises today's layer, which decides both what may be sealed next and what may be robbed. A
 * treasure waits in the record from the sharing until the player takes it.
 */
#include "devserver/replies/LockEvil.h"

#include <json/value.h>

#include <algorithm>
#include <utility>

#include "config/ConfigManager.h"
#include "config/TowerConfig.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Day.h"
#include "devserver/messages/People.h"
#include "devserver/replies/Battles.h"
#include "logic/rules/LockEvilRules.h"
#include "time/WallClock.h"

// The lock-evil tower. --set lockevil.reward=1 has a reward waiting for a layer that was held, =2 for one that was
// lost.
namespace devserver {
namespace {

namespace reply = replies::lockEvil;

using LockEvilRules::speedUpCharm, LockEvilRules::spiritDew;
constexpr int hour = 3600;

int topLayer() {
    return tables().getTowerConfig()->getMaxTowerFloors();
}

struct Tower {
    // Only the day's progress starts again; the record, the guarded layer, the spirit and the
    // times stay.
    void startDay() { today = 0; }

    // The highest layer sealed today, the highest ever and the one under guard, where 0 means
    // none. The second is not allowed to fall below the first.
    int today = 0, history = 0, guarded = 0;
    std::uint32_t spirit = 100;
    // Moments of the wall clock in seconds. The 0 lies long past, so nothing is running.
    std::int64_t speedUpEnd = 0, coolDownEnd = 0;
    std::int64_t treasureDue = 0;  // of the guarded layer, at the next time that it is shared out
    // An itemID of 0 means that nothing waits.
    CTLockEvilRewardInfo treasure;
};

std::int64_t nextSharing() {
    // At seven exactly the wait is 0 and becomes a whole day. Otherwise shareOut would call itself
    // again without delay and find the treasure due once more.
    const std::uint32_t wait = secondsUntil(19, 0);
    return wallClock::seconds() + (wait ? wait : wholeDay);
}

const startsWith start("tao", [](Player& player, const World& world) {
    Tower& tower = player.of<Tower>();
    // Members not named here go back to their defaults, so the spirit is 100 and no time is
    // running.
    tower = {.today = 3, .history = 8, .guarded = 2, .treasureDue = nextSharing()};
    // The name tells the two rewards apart: 2 fills in the guest's, while other values leave it
    // empty, as shareOut does.
    if (const int kind = world.setting("lockevil.reward"))
        tower.treasure = {.layer = 2, .itemID = 503, .itemCount = 3, .playerName = kind == 2 ? guest().userName : ""};
    stock(player, speedUpCharm, 5);
    stock(player, spiritDew, 5);
});

// With today's layer at the top there is nothing left to seal, but each layer can be robbed.
const startsWith veteran("bai",
                         [](Player& player) { player.of<Tower>() = {.today = topLayer(), .history = topLayer()}; });

const inWebLogin treasures([](Json::Value& result) {
    Json::Value activity;
    activity["id"] = 6001;  // the one behind the tower's button
    activity["type"] = 4;   // no tab in the activity centre
    activity["name"] = "塔中秘宝";
    activity["data"]["fileName"] = "TowerTreasures.lua";
    activity["data"]["moduleName"] = "TowerTreasures";
    activity["data"]["content"] = "镇守至每日19:00，可得本层秘宝";
    result["act_list"].append(activity);
});

// -- Looking

// Every third layer has a neighbour for its guard, unless the player has taken it.
CTLockEvilTowerInfo seenFrom(Player& player, int layer) {
    const Tower& tower = player.of<Tower>();
    CTLockEvilTowerInfo info{.my_todayLayerRecord = std::int16_t(tower.today),
                             .my_historyLayerRecord = std::int16_t(tower.history),
                             .currentLayerCursor = std::int16_t(layer),
                             .my_deamon_layer = std::int16_t(tower.guarded),
                             .left_time_to_7pm = secondsUntil(19, 0),
                             .defend_cd_time = secondsUntil(tower.coolDownEnd),
                             .acc_time = secondsUntil(tower.speedUpEnd),
                             .spirit = tower.spirit};
    // Layer 0, or one above the top, gives the player's own figures without a guard. tellState
    // relies on this, and so does fillPool when no layer is guarded.
    if (layer < 1 || layer > topLayer()) return info;
    // Asked before the neighbours, so a player who holds layer 6 is shown there himself. Layer 9
    // otherwise shows neighbour 9 with class 3, and layer 10 has no name at all.
    if (layer == tower.guarded) {
        info.player_name = player.taggedName();
        info.player_level = player.character().level;
        info.role_class_id = std::uint8_t(player.character().id);
    } else if (layer % 3 == 0) {
        info.player_name = neighbour(layer).userName;
        info.player_level = neighbour(layer).level;
        info.role_class_id = std::uint8_t(layer / 3);
    }
    return info;
}

void tellRanking(Request& request) {
    const int first = request.body.readUInt16(), count = request.body.readUInt16();
    std::vector<CTLockEvilRankInfo> page;
    // The first number counts the layers to skip: 4 with a count of 4 gives layers 5 to 8. The
    // page ends early at the top layer.
    for (int layer = first + 1; layer <= std::min(first + count, topLayer()); ++layer) {
        const CTLockEvilTowerInfo seen = seenFrom(request.player, layer);
        page.push_back({std::int16_t(layer), seen.player_name, std::uint8_t(seen.player_level)});
    }
    request.answer(reply::ranking(topLayer(), first, page));
}

// -- Guarding

enum Favour { Done, NoCharm, Full };

// Full is tested first, so no charm is spent in vain. The values go to the client as the result:
// 0, 1 or 2.
Favour payFavour(Request& request, int charm, bool isFull) {
    return isFull ? Full : take(request, charm, 1) ? Done : NoCharm;
}

void speedUp(Request& request) {
    constexpr std::uint32_t longest = 99 * hour;
    std::int64_t& end = request.player.of<Tower>().speedUpEnd;
    // One charm adds an hour, so it is refused when more than 98 hours are left.
    const Favour result = payFavour(request, speedUpCharm, secondsUntil(end) + hour > longest);
    // Counts from now and not from the old end, which may be long past. Half an hour left becomes
    // an hour and a half.
    if (result == Done) end = wallClock::seconds() + secondsUntil(end) + hour;
    request.answer(reply::spedUp(result, secondsUntil(end)));
}

void fillPool(Request& request) {
    constexpr std::uint32_t fullPool = 200;
    std::uint32_t& spirit = request.player.of<Tower>().spirit;
    // From 100 the tenth dew reaches 200, and the next is refused as full.
    const Favour result = payFavour(request, spiritDew, spirit >= fullPool);
    if (result == Done) spirit += 10;
    request.answer(reply::poolUsed(result, spirit));
    // The panel shows only the spirit that comes with a layer.
    request.answer(reply::layer(seenFrom(request.player, request.player.of<Tower>().guarded)));
}

void giveUp(Request& request) {
    // The cool-down and a treasure already shared out stay, but the next sharing finds no guarded
    // layer.
    request.player.of<Tower>().guarded = 0;
    request.answer(reply::gaveUp(/*result*/ 0));
}

// Also for who was away at seven.
void shareOut(Request& request) {
    Tower& tower = request.player.of<Tower>();
    // Whoever missed several evenings gets one treasure, since the due time then jumps to the next
    // sharing. A treasure not yet taken is replaced.
    if (tower.guarded && !secondsUntil(tower.treasureDue)) {
        const stTowerInfo layer = tables().getTowerConfig()->getTowerInfoByLayer(tower.guarded);
        tower.treasure = {.layer = std::int16_t(layer.level),
                          .itemID = std::int16_t(layer.itemId),
                          .itemCount = std::uint8_t(layer.itemNum)};
        tower.treasureDue = nextSharing();
    }
    // Told at each run, so a treasure that was not taken is offered again at the next login.
    if (tower.treasure.itemID) request.answer(reply::reward(tower.treasure));
    request.later(float(nextSharing() - wallClock::seconds()), shareOut);
}
// The first run comes with the login, and after that each run books the next.
const atLogin treasure(shareOut);

// No word in return, which would open the dialog again.
void takeReward(Request& request) {
    // Emptied at once, so a second request finds nothing to give.
    const CTLockEvilRewardInfo treasure = std::exchange(request.player.of<Tower>().treasure, {});
    if (treasure.itemID) give(request, treasure.itemID, treasure.itemCount);
}

// -- Sealing and robbing

// Four figures stand on the twelve layers. So it is the layer that says how strong each is: the first is of the level
// at which the tower opens.
Foe demonOf(int layer) {
    Foe demon = monsterFoe(tables().getTowerConfig()->getTowerInfoByLayer(layer).monsterId);
    // Layer 1 gives level 40 and layer 12 level 95, in place of the monster's own level.
    demon.level = 35 + 5 * layer;
    return demon;
}

void fight(Request& request) {
    constexpr int coolDown = 60;
    Player& player = request.player;
    Tower& tower = player.of<Tower>();
    const int layer = request.body.readUInt16();
    const bool robs = request.body.readByte();
    // Robbing needs a layer already sealed today, no layer under guard and no cool-down. Sealing
    // goes one layer at a time: after layer 3 only layer 4 will do.
    const bool allowed = robs ? layer >= 1 && layer <= tower.today && !tower.guarded && !secondsUntil(tower.coolDownEnd)
                              : layer == tower.today + 1 && layer <= topLayer();
    if (!allowed) return request.answer(reply::fightRefused());

    // Looked up before the outcome is written down, while the layer still shows its old guard.
    const CTLockEvilTowerInfo seen = seenFrom(player, layer);
    const Foe guard{seen.player_name, seen.player_level, std::uint16_t(seen.role_class_id)};
    // A robber meets the demon where nobody stands guard. Who seals meets it even on a neighbour's
    // layer.
    const BattleRecord battle = hunt(player, robs && !guard.name.empty() ? guard : demonOf(layer));
    const bool isWon = battle.isWonByA();
    request.answer(replies::battle(/*reportId*/ 0, battle));
    if (robs) {
        // The due time must be set anew, or an old one would pay out the new layer at the next run
        // of shareOut.
        if (isWon) tower.guarded = layer, tower.treasureDue = nextSharing();
        // The cool-down follows a lost robbery as well as a won one.
        tower.coolDownEnd = wallClock::seconds() + coolDown;
        // The client gets 0 for a victory, hence the negation.
        return request.answer(reply::robbed(layer, !isWon, coolDown));
    }
    if (isWon) tower.today = layer;
    tower.history = std::max(tower.history, tower.today);
    request.answer(reply::sealed(layer, !isWon));
}

void autoSeal(Request& request) {
    constexpr int experiencePerLayer = 1200, noSilver = 1, atRecord = 2;
    Tower& tower = request.player.of<Tower>();
    // Goes no higher than the record: with 3 today and 8 ever, a request for 10 seals 5 layers and
    // brings 6000 experience.
    const int layers = std::min<int>(request.body.readByte(), tower.history - tower.today);
    // A request for no layers gets the same answer as a player at his record. From here on the
    // number is positive, as the unsigned casts need.
    if (layers < 1) return request.answer(reply::autoSealRefused(atRecord));
    // The whole price is paid or nothing is sealed.
    if (!pay(request, Money::Tael, unsigned(layers) * LockEvilRules::autoSealPrice))
        return request.answer(reply::autoSealRefused(noSilver));
    tower.today += layers;
    giveSpoils(request, unsigned(layers * experiencePerLayer), {});
    request.answer(reply::autoSealed(tower.today, layers * experiencePerLayer));
}

void tellState(Request& request) {
    request.answer(reply::state(seenFrom(request.player, /*layer*/ 0)));
}

// Who has the tower open sees that it begins anew. The state makes the panel look once more at its layer, which is the
// first by then.
const atMidnight newDay([](Request& request) {
    request.answer(reply::layer(seenFrom(request.player, 1)));
    tellState(request);
});

const on handlers[] = {
    {169, 0, tellState},
    // The layer comes in 16 bits or in 32.
    {169, 1,
     [](Request& request) { request.answer(reply::layer(seenFrom(request.player, request.body.readUInt16()))); }},
    {169, 2, tellRanking},
    {169, 3, speedUp},
    {169, 4, fillPool},
    {169, 5, fight},
    {169, 6, giveUp},
    {169, 7, autoSeal},
    {169, 8, takeReward},
};

}  // namespace
}  // namespace devserver
