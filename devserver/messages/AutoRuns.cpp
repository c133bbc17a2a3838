#include <algorithm>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/CopyConfig.h"
#include "config/FormMapConfig.h"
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
#include "logic/records/Map.h"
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

// It can be sped up three times a day, however often it begins anew.
struct Hook : HookInfo {
    Hook() { max = 3; }
};
const inDay speedUps([](DailyData& day, Player& player, const World&) { day.hook = player.of<Hook>().max; });

void gain(Request& request, const std::string& deed, int fights) {
    constexpr int line = 0x60, experiencePerFight = 1200;
    int percent = 100;
    for (const auto& [buff, seconds] : runningBuffs(request.player))
        percent = std::max(percent, CharmRules::hookPercent(buff));
    const auto experience = unsigned(fights * experiencePerFight / 100 * percent);
    const bool counts = giveSpoils(request, experience, {});
    request.answer(replies::notice(line, deed + (counts ? format("，获得经验%u点。", experience) : "。")));
}

void tellNews(Request& request) {
    Hook& hook = request.player.of<Hook>();
    if (!hook.time) return;
    gain(request, format("第%d次击败对手", int(++hook.count)), 1);
    request.later(secondsPerFight, tellNews);
}

void startHook(Request& request) {
    Hook& hook = request.player.of<Hook>();
    const bool isNew = !hook.time;
    hook.npcId = request.body.readUInt();
    hook.count = 0;
    hook.time = 8 * hour;
    request.answer(replies::hook(hook));
    if (isNew) request.later(3, tellNews);
}

void stopHook(Request& request) {
    Hook& hook = request.player.of<Hook>();
    hook.time = 0;
    request.answer(replies::hook(hook));
}

void speedUpHook(Request& request) {
    Hook& hook = request.player.of<Hook>();
    if (hook.time && hook.max && payFavour(request, AutoRunRules::hurryPrice)) {
        --hook.max;
        countDeed(request.player, ActivityRules::IdleFight);
        hook.time -= std::min(hook.time - 1, hour);
        gain(request, "加速一小时", int(hour) / secondsPerFight);
    }
    request.answer(replies::hook(hook));
    if (hook.time) completeTask(request, tutorial::hookTask);
}

// -- Runs

struct Run {
    int number = 0;  // an old one tells nothing more
    int map = 0, fight = 0;
    bool isOn = false;
};
struct Runs {
    std::map<int, Run> byMessage;
};

constexpr int dungeonMessage = 150, formationMessage = 152;
enum Type : std::uint8_t { Fighting = 0, Over = 1, Won = 3, Cleared = 4 };

void report(Request& request, const Run& run, Type type) {
    const std::map<int, int> drops{{14, 1}, {31 + 24 * (run.fight % 2), 2}};
    const auto map = std::uint8_t(run.map);
    if (type == Won || type == Cleared) giveSpoils(request, 0, drops);
    if (type == Cleared) (request.id == dungeonMessage ? clearDungeon : clearFormation)(request.player, map);
    if (request.id == dungeonMessage)
        request.answer(replies::dungeonRun({.type = type,
                                            .copyID = map,
                                            .floorID = std::uint8_t(1 + run.fight / 2),
                                            .npcID = std::uint8_t(1 + run.fight % 2),
                                            .FightDrops = drops}));
    else
        request.answer(replies::formationRun(
            {.type = type, .fID = map, .flagID = std::uint8_t(1 + run.fight), .FightDrops = drops}));
}

// With the switch run.end=N the server ends every run after N fights.
void fight(Request& request, int number) {
    Run& run = request.player.of<Runs>().byMessage[request.id];
    if (!run.isOn || run.number != number) return;
    if (run.fight && run.fight == request.world.setting("run.end")) {
        run.isOn = false;
        return report(request, run, Over);
    }
    report(request, run, Fighting);
    request.later(3, [number](Request& again) {
        Run& running = again.player.of<Runs>().byMessage[again.id];
        if (!running.isOn || running.number != number) return;
        const int fights = again.id == dungeonMessage ? 4 : 2;
        running.isOn = running.fight + 1 < fights;
        report(again, running, running.isOn ? Won : Cleared);
        ++running.fight;
        again.later(2, [number](Request& next) { fight(next, number); });
    });
}

bool payForRun(Request& request, int map, bool inGold) {
    if (inGold) return payFavour(request, AutoRunRules::runPrice);
    const bool isDungeon = request.id == dungeonMessage;
    const int fullPrice = isDungeon ? tables().getCopyConfig()->GetCopyInfoById(map).autocost
                                    : tables().getFormMapConfig()->GetFormMapInfById(map).autocost;
    const int silver = AutoRunRules::silverPrice(isDungeon ? AutoRun::Dungeon : AutoRun::Formation, fullPrice,
                                                 unsigned(vipRank(request.player)));
    return silver <= 0 || pay(request, Money::Tael, unsigned(silver));
}

void changeRun(Request& request) {
    enum { Begin, Stop, Finish };
    Run& run = request.player.of<Runs>().byMessage[request.id];
    const int action = request.body.readByte(), map = request.body.readByte();
    if (action == Begin) {
        run = {.number = run.number + 1, .map = map, .isOn = payForRun(request, map, request.body.readByte())};
        return run.isOn ? fight(request, run.number) : report(request, run, Over);
    }
    run.isOn = false;
    const bool isBought = action == Finish && payFavour(request, AutoRunRules::finishPrice);
    report(request, run, isBought ? Cleared : Over);
}

const on handlers[] = {
    {157, startHook}, {158, stopHook}, {159, speedUpHook}, {dungeonMessage, changeRun}, {formationMessage, changeRun},
};

}  // namespace
}  // namespace devserver
