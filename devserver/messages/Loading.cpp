#include <algorithm>
#include <utility>

#include "base/Complain.h"
#include "base/Log.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Offline.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Fighters.h"
#include "devserver/replies/Login.h"
#include "devserver/replies/Tasks.h"
#include "logic/records/Player.h"
#include "time/WallClock.h"

// What the client asks between the login and the home scene. It waits for most of these answers.
namespace devserver {
namespace {

// An answer that the player's record gives alone.
template <class Build>
Handle answer(Build build) {
    return [build](Request& request) { request.answer(build(request.player)); };
}

// --set challenges=5: somebody attacks the player every five seconds, whatever he is doing.
void challenge(Request& request) {
    const Foe rival{.name = "剑客", .level = request.player.character().level, .portrait = 3};
    request.answer(replies::battle(/*reportId*/ 1, hunt(request.player, rival)));
    request.later(float(request.world.setting("challenges")), challenge);
}

void tellPlayer(Request& request) {
    Player& player = request.player;
    request.answer(replies::user(player.user));
    // Nobody asks for these, and yet they are waited for.
    request.answer(replies::fighters(player.fighters));
    request.answer(replies::city(player.city));
    request.answer(replies::building(player.city.locID));
    request.answer(replies::formationInUse(player.form));
    atLogin::run(request);
    if (const int pause = request.world.setting("challenges")) request.later(float(pause), challenge);
    if (request.world.setting("offline")) request.answer(offlineGain());
}

// Some servers answer this only while the client loads, so it must not ask later.
void tellClock(Request& request) {
    if (std::exchange(request.visit.askedForTime, true)) complain("The clock is asked for again, after the loading.");
    request.answer(replies::serverTime(std::uint32_t(wallClock::seconds())));
}

const on handlers[] = {
    {228, tellPlayer},
    {82, answer([](const Player& player) { return replies::tasks(player.tasks); })},
    {17, tellClock},
    {30, answer([](const Player&) { return replies::loginBonus(/*taken*/ true, /*day*/ 1); })},
};

}  // namespace
}  // namespace devserver
