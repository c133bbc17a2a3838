#include "devserver/messages/Tutorial.h"

#include <algorithm>
#include <cstdlib>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/GeneralConfig.h"
#include "config/LevelConfig.h"
#include "devserver/Errands.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/replies/Fighters.h"
#include "devserver/replies/Login.h"
#include "logic/GuideTasks.h"

// The road of a newcomer: what he starts with, and what he is given on the way beside the awards of his tasks.
namespace devserver::tutorial {

bool isGuideTask(int taskId) {
    return std::ranges::count(guideTasks, taskId) > 0;
}

namespace {

// -- Companions and levels

bool join(Request& request, int fighterId) {
    if (findFighter(request.player, fighterId)) return false;
    const GeneralInfo general = tables().getGeneralConfig()->getGeneralInfo(fighterId);
    request.player.fighters.push_back(newFighter(fighterId, 1, general.potential, general.wit));
    tellWhole(request, {request.player.fighters.back()});
    return true;
}

// The lessons of these tasks dress a party of three, four and five. Each brings the friend that was promised, also to
// who has hired others.
void fillParty(Request& request, int taskId) {
    const std::size_t wanted = taskId == 33 ? 3 : taskId == hookTask ? 4 : taskId == 211 ? 5 : 0;
    if (!wanted) return;
    bool hasCome = false;
    for (int companion : {44, 45, 46, 41})
        if (!hasCome || request.player.fighters.size() < wanted) hasCome |= join(request, companion);
}

// Companions rise with the character, or they would soon be of no use beside him.
void raise(Request& request, int level) {
    const std::uint64_t goal = LevelConfig().getSumExpByLevel(level - 1);
    for (Fighter& fighter : request.player.fighters)
        if (fighter.level < level && fighter.exp < goal) gainExperience(request, fighter, goal - fighter.exp);
}

// -- Items

const onUse firstBox({18}, [](Request& request, const Use& use) {
    constexpr int robe = 2224;
    give(request, robe, use.count);
    return true;
});

// With a sword for everybody, each fighter's page has something to put on.
const onUse boxes({19, 20, 21}, [](Request& request, const Use& use) {
    constexpr int plainSword = 2220, boxWithSet = 19, firstOfSet = 2200, lastOfSet = 2207;
    give(request, plainSword, use.count * int(request.player.fighters.size()));
    if (use.item == boxWithSet)
        for (int piece = firstOfSet; piece <= lastOfSet; ++piece) give(request, piece, use.count);
    return true;
});

const onUse drum({9577}, [](Request& request, const Use& use) {
    return use.count == 1 && (join(request, drummer) || refuse(request, "此人已在队中"));
});

// -- What the client reports

// No answer: from the server, 244 is the market's list.
void noteStep(Request& request) {
    if (request.body.readString() != "guide") return;
    const int step = std::atoi(request.body.readString().c_str());
    request.player.of<Steps>().done.push_back(step);
    logLine("guide step %d", step);
}

void end(Request& request) {
    request.body.readByte();  // always 0
    const int step = request.body.readUInt16();
    request.player.user.guide1 = std::uint32_t(step);
    request.answer(replies::tutorialStep(step));
}

const on handlers[] = {{244, 0, noteStep}, {227, end}};
const startsWith start("lin", begin);

}  // namespace

void begin(Player& player, const World& world) {
    constexpr unsigned firstArt = 301;
    player.user.guide1 = 0;
    player.usableTasks = {guideTasks[0]};

    Fighter& character = player.character();
    character.potential_1 = 1;  // from 1.2 on there is no lesson in washing
    character.practiceExp = 2000;
    character.practiceExpMax = 20000;
    character.citta = character.learncitta = {firstArt};
    character.skills_1 = {{0, firstArt}};  // the skill that the art brings has its number

    const int task = world.setting("guide.task", guideTasks[0]);
    if (!isGuideTask(task)) return logLine("%d is no guide task", task);
    skipTo(player, world, task);
}

bool isShortTalk(int taskId, bool isTaken) {
    // As these two are taken, the guide points at each answer of a longer talk.
    return isGuideTask(taskId) && !(isTaken && (taskId == 123 || taskId == 213));
}

void prepareNext(Request& request, int doneTask) {
    const int* done = std::ranges::find(guideTasks, doneTask);
    if (std::end(guideTasks) - done < 2) return;
    fillParty(request, done[1]);
    raise(request, errand(request.world, done[1]).level);
}

}  // namespace devserver::tutorial
