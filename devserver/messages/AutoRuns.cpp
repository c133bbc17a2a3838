#include <algorithm>
#include <deque>
#include <utility>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/FormMapConfig.h"
#include "devserver/Clock.h"
#include "devserver/Errands.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/Copy.h"
#include "devserver/messages/Day.h"
#include "devserver/messages/Pack.h"
#include "devserver/messages/Tutorial.h"
#include "devserver/replies/AutoRuns.h"
#include "devserver/replies/Login.h"
#include "logic/records/Daily.h"
#include "logic/records/Idle.h"
#include "logic/rules/AutoRunRules.h"
#include "logic/rules/CharmRules.h"

// The idle hook, and automatic runs through dungeons and formation maps.
namespace devserver {
namespace {

constexpr std::uint32_t hour = 3600;
constexpr int secondsPerFight = 10;

bool payFavour(Request& request, unsigned price) {
    return pay(request, Money::Gold, price) || pay(request, Money::Coupon, price);
}

// -- The hook

// It goes on while the player is away. However often it begins anew, its speed-ups are those of the day.
struct Hook : HookInfo {
    Hook() { startDay(); }
    void startDay() { max = speedUpsOfDay; }

    std::int64_t end = 0;
    double nextFight = 0;
};
const inDay speedUps([](DailyData& day, Player& player, const World&) { day.hook = player.of<Hook>().max; });

void tellHook(Request& request) {
    Hook& hook = request.player.of<Hook>();
    hook.time = secondsUntil(hook.end);
    request.answer(replies::hook(hook));
}
const atMidnight newSpeedUps(tellHook);

void gain(Request& request, const std::string& deed, int fights) {
    constexpr int toIdleFights = 0x60, experiencePerFight = 1200;
    int percent = 100;
    for (const auto& [buff, seconds] : runningBuffs(request.player))
        percent = std::max(percent, CharmRules::hookPercent(buff));
    const auto experience = unsigned(fights * experiencePerFight / 100 * percent);
    const bool counts = !isComplete(request.player.character());
    if (counts) giveSpoils(request, experience, {});
    request.answer(replies::notice(toIdleFights, deed + (counts ? format("，获得经验%u点。", experience) : "。")));
}

// Those that have been fought since the last time.
void fightOn(Request& request) {
    Hook& hook = request.player.of<Hook>();
    if (!hook.end) return;
    int fights = 0;
    for (; hook.nextFight <= std::min(wallClock::now(), double(hook.end)); hook.nextFight += secondsPerFight) ++fights;
    hook.count = std::uint16_t(hook.count + fights);
    if (fights) gain(request, format("第%d次击败对手", int(hook.count)), fights);
    if (secondsUntil(hook.end)) return request.later(float(hook.nextFight - wallClock::now()), fightOn);
    hook.end = 0;
    tellHook(request);
}
const atLogin hookGoesOn([](Request& request) {
    const Hook& hook = request.player.of<Hook>();
    if (hook.end) fightOn(request);
    if (hook.end) tellHook(request);
});

void startHook(Request& request) {
    Hook& hook = request.player.of<Hook>();
    hook.npcId = request.body.readUInt();
    hook.count = 0;
    hook.end = wallClock::seconds() + 8 * hour;
    hook.nextFight = wallClock::now() + 3;
    tellHook(request);
    fightOn(request);
}

void stopHook(Request& request) {
    request.player.of<Hook>().end = 0;
    tellHook(request);
}

void speedUpHook(Request& request) {
    Hook& hook = request.player.of<Hook>();
    const std::uint32_t left = secondsUntil(hook.end);
    if (isComplete(request.player.character()))
        refuse(request, "经验已满");
    else if (left && hook.max && payFavour(request, AutoRunRules::hurryPrice)) {
        --hook.max;
        countDeed(request.player, ActivityRules::IdleFight);
        hook.end -= std::min(left - 1, hour);  // a second stays, for the next fight to end it
        gain(request, "加速一小时", int(hour) / secondsPerFight);
    }
    tellHook(request);
    if (left) completeTask(request, tutorial::hookTask);
}

// -- Runs

struct Run {
    int number = 0;  // an old one tells nothing more
    int map = 0, fights = 0;
    bool isOn = false;
    std::deque<Reply> unheard = {};  // reports on their way, which a dying line may swallow
};
struct Runs {
    std::map<int, Run> byMessage;
};

constexpr int dungeonMessage = 150, formationMessage = 152;
using namespace AutoFightNews;

AutoRun kindOf(const Request& request) {
    return request.id == dungeonMessage ? AutoRun::Dungeon : AutoRun::Formation;
}

// What was won, or how it ended: the player hears of it at his next login if not now.
void tell(Request& request, Run& run, const Reply& report) {
    request.answer(report);
    run.unheard.push_back(report);
    const float delay = float(request.world.setting("delay")) / 1000;
    request.later(delay, [message = request.id, number = run.number](Request& arrived) {
        Run& told = arrived.player.of<Runs>().byMessage[message];
        if (told.number == number && !told.unheard.empty() && !arrived.visit.isOver) told.unheard.pop_front();
    });
}

Reply reportOf(const Request& request, int map, const MapFight& fight, Type type) {
    if (kindOf(request) == AutoRun::Dungeon)
        return replies::dungeonRun({.type = type,
                                    .copyID = std::uint8_t(map),
                                    .floorID = std::uint8_t(fight.floor),
                                    .npcID = std::uint8_t(fight.figure),
                                    .FightDrops = fight.spoils});
    return replies::formationRun(
        {.type = type, .fID = std::uint8_t(map), .flagID = std::uint8_t(fight.figure), .FightDrops = fight.spoils});
}

void report(Request& request, Run& run, const MapFight& fight, Type type) {
    const Reply reply = reportOf(request, run.map, fight, type);
    type == Fighting || type == Over ? request.answer(reply) : tell(request, run, reply);
}

void end(Request& request, Run& run) {
    run.isOn = false;
    run.unheard.clear();  // at the next login they would open the window of a run that was stopped
    report(request, run, {}, Over);
}

// The next fight, or all that are left. A lost one ends the run, which keeps what was found before.
void fightNext(Request& request, Run& run, bool all = false) {
    const AutoRun kind = kindOf(request);
    bool isLost;
    MapFight won;
    std::map<int, int> spoils;
    do {
        isLost = !hunt(request.player, nextFight(request.player, kind, run.map).foe).isWonByA();
        if (isLost) break;
        won = winNextFight(request.player, kind, run.map);
        for (const auto& [item, count] : won.spoils) spoils[item] += count;
        ++run.fights;
    } while (all && !won.isLast);
    run.isOn = !isLost && !won.isLast;
    won.spoils = spoils;
    giveSpoils(request, 0, spoils);
    if (won.figure) report(request, run, won, won.isLast ? Cleared : Won);
    if (isLost) report(request, run, nextFight(request.player, kind, run.map), Lost);
}

// With the switch run.end=N the server ends every run after N fights.
void fight(Request& request, int number) {
    Run& run = request.player.of<Runs>().byMessage[request.id];
    if (!run.isOn || run.number != number) return;
    if (run.fights && run.fights == request.world.setting("run.end")) return end(request, run);
    report(request, run, nextFight(request.player, kindOf(request), run.map), Fighting);
    request.later(3, [number](Request& again) {
        Run& running = again.player.of<Runs>().byMessage[again.id];
        if (!running.isOn || running.number != number) return;
        fightNext(again, running);
        again.later(2, [number](Request& next) { fight(next, number); });
    });
}

bool payForRun(Request& request, int map, bool inGold) {
    if (inGold) return payFavour(request, AutoRunRules::runPrice);
    const AutoRun kind = kindOf(request);
    const int fullPrice = kind == AutoRun::Dungeon ? tables().getCopyConfig()->GetCopyInfoById(map).autocost
                                                   : tables().getFormMapConfig()->GetFormMapInfById(map).autocost;
    const int silver = AutoRunRules::silverPrice(kind, fullPrice, unsigned(vipLevel(request.player)));
    return silver <= 0 || pay(request, Money::Tael, unsigned(silver));
}

void changeRun(Request& request) {
    enum { Begin, Stop, Finish };
    Run& run = request.player.of<Runs>().byMessage[request.id];
    const int action = request.body.readByte(), map = request.body.readByte();
    if (action == Begin) {
        run = {.number = run.number + 1, .map = map, .isOn = payForRun(request, map, request.body.readByte())};
        return run.isOn ? fight(request, run.number) : end(request, run);
    }
    // One that is over has told so already.
    if (action == Finish && !run.isOn) return;
    // The client asks to finish only with the money at hand. Without it the run just stops.
    const bool isBought = action == Finish && payFavour(request, AutoRunRules::finishPrice);
    isBought ? fightNext(request, run, true) : end(request, run);
}

// What was paid for is fought to its end while the player is away.
const atLogin runsAreOver([](Request& request) {
    for (auto& [message, run] : request.player.of<Runs>().byMessage) {
        Request asked = request;
        asked.id = message;
        for (const Reply& report : std::exchange(run.unheard, {})) tell(asked, run, report);
        if (run.isOn) fightNext(asked, run, true);
    }
});

const on handlers[] = {
    {157, startHook}, {158, stopHook}, {159, speedUpHook}, {dungeonMessage, changeRun}, {formationMessage, changeRun},
};

}  // namespace
}  // namespace devserver
