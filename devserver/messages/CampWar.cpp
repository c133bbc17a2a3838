#include "devserver/messages/CampWar.h"

#include "base/Log.h"
#include "config/MapConfig.h"
#include "devserver/Clock.h"
#include "devserver/Goods.h"
#include "devserver/Requests.h"
#include "devserver/World.h"
#include "devserver/messages/Day.h"
#include "devserver/messages/People.h"
#include "devserver/replies/Modes.h"
#include "logic/records/CampWar.h"
#include "logic/records/Friend.h"

// The camp war, all on one level. While it runs there is a fight every three seconds. With the switch campWar it does
// not look at the clock.
namespace devserver {
namespace {

enum Stage { SignUp, Running, Closed };
enum News : std::uint8_t { Enters = 0, Leaves = 1, Bye = 3, Fight = 4 };

struct War : CTInforStruct {
    void startDay() { ePoint = kPoint = achieve = win = lose = 0; }

    bool joined = false;
    int round = 0;
    // Counts the player's moves. The fights of an earlier stay end.
    int stay = 0;
    std::int64_t backFrom = 0;  // after he has left it by the button
};

// A level, and the side of the camp on it.
std::uint8_t placeIn(int camp) {
    constexpr int level = 1, secondSide = 64;
    return camp ? level | secondSide : level;
}

void setJoined(Request& request, bool joined) {
    War& war = request.player.of<War>();
    if (std::exchange(war.joined, joined) == joined) return;
    war.curStreak = 0;
    request.answer(replies::campWarNews(war, {{.type = joined ? Enters : Leaves,
                                               .pos = placeIn(request.player.user.country),
                                               .winName = request.player.taggedName()}}));
}

// Every other fight is the player's, if he takes part.
void fight(Request& request) {
    War& war = request.player.of<War>();
    const int round = ++war.round;
    const bool isOwn = war.joined && round % 2 == 0;
    const int camp = isOwn ? request.player.user.country : round / 2 % 2;
    const auto honour = std::uint8_t(10 * rewardFactor(request.world, BonusDay::CampWar));
    // All neighbours are of the second camp.
    const std::string names[] = {format("峨眉客%02d", 1 + round % 10), neighbour(1 + round % 10).userName};
    const CTDynamicStruct news{.type = !isOwn && round % 5 == 0 ? Bye : Fight,
                               .pos = placeIn(camp),
                               .winName = isOwn ? request.player.taggedName() : names[camp != 0],
                               .winFreak = std::uint8_t(isOwn ? ++war.curStreak : 1 + round % 4),
                               .winScore = honour,
                               .loseName = names[camp == 0]};
    (camp ? war.kPoint : war.ePoint) += honour;
    request.answer(replies::campWarNews(war, {news}));
    if (!isOwn) return;
    ++war.win;
    request.answer(replies::campWarHonour(war.achieve += honour));
    earn(request, Money::Achievement, honour);
}

// Goes on with it if the player has not moved meanwhile.
void laterHere(Request& request, float seconds, const Handle& handle) {
    request.later(seconds, [stay = request.player.of<War>().stay, handle](Request& later) {
        if (later.player.of<War>().stay == stay) handle(later);
    });
}

void awaitFight(Request& request) {
    laterHere(request, 3, [](Request& later) {
        if (later.player.of<War>().flag != Running) return;
        fight(later);
        awaitFight(later);
    });
}

// Who stays on the battlefield sees it begin and end.
void showWar(Request& request) {
    War& war = request.player.of<War>();
    const bool hasClock = !request.world.settings.contains("campWar");
    const auto [begin, end] = ActivityRules::hoursOf(ActivityRules::Window::CampWar);
    const int now = int(gameTime() % wholeDay);
    const bool isDue = now >= begin && now < end;
    war.flag = std::uint8_t(hasClock ? isDue : request.world.setting("campWar"));
    war.time =
        std::uint32_t(!hasClock && war.flag == Running ? 1800 : ((isDue ? end : begin) - now + wholeDay) % wholeDay);
    if (war.flag == Running) {
        // Who has the longest streak, and how long it is.
        war.msName = neighbour(7).userName;
        war.msFreak = 5;
        awaitFight(request);
    }
    request.answer(replies::campWar(war));
    if (hasClock) laterHere(request, float(war.time), showWar);
}

void joinOrLeave(Request& request) {
    // As long as the question on leaving says. The client has no words for the last answer.
    constexpr int pause = 5 * 60, tooSoon = 3;
    War& war = request.player.of<War>();
    const int leaves = request.body.readByte();
    if (request.world.setting("campWar") == Closed) return request.answer(replies::campWarAnswer(Closed));
    if (const std::uint32_t wait = secondsUntil(war.backFrom); wait && !leaves) {
        refuse(request, format("您刚退出阵营战，%u分%02u秒后才能再次进入", wait / 60, wait % 60));
        return request.answer(replies::campWarAnswer(tooSoon));
    }
    if (leaves && war.joined) war.backFrom = wallClock::seconds() + pause;
    setJoined(request, !leaves);
    request.answer(replies::campWarAnswer(leaves));
}

const on handler(144, joinOrLeave);

}  // namespace

void moveInCampWar(Request& request, int building) {
    War& war = request.player.of<War>();
    ++war.stay;
    setJoined(request, false);
    if (building == buildings::campGround) showWar(request);
}

}  // namespace devserver
