/*
 * Carries a task from its offer to its reward. Message 80 lists what a person has to say, 81 leads
 * through the lines of one talk, 84 accepts, hands in or gives up a task, and 155 fights a
 * monster, which may complete a task. The state shared by these steps is the player's: tasks holds
 * those under way, with a mark on the completed ones, and usableTasks those that he can still
 * take. What a task is about, such as its people, texts and monster, is looked up as an errand by
 * its id whenever it is needed.
 */
#include <algorithm>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/FighterConfig.h"
#include "config/MonsterConfig.h"
#include "config/TaskConfig.h"
#include "devserver/Errands.h"
#include "devserver/Goods.h"
#include "devserver/Party.h"
#include "devserver/World.h"
#include "devserver/messages/ClanErrands.h"
#include "devserver/messages/Day.h"
#include "devserver/messages/Office.h"
#include "devserver/messages/Rooms.h"
#include "devserver/messages/Tutorial.h"
#include "devserver/replies/BattleRecord.h"
#include "devserver/replies/Battles.h"
#include "devserver/replies/Talks.h"
#include "devserver/replies/Tasks.h"
#include "logic/records/Panels.h"
#include "time/WallClock.h"

// Talks with the people of the city, the tasks that come of them, and fights with whoever is in the way.
namespace devserver {
namespace {

// These are the numbers that the client sends. changeTask relies on GiveUp being the last, as it
// answers GiveUp + 1 for a refusal.
enum TaskAction { Accept, HandIn, GiveUp };
constexpr int firstLine = 1, secondLine = 2, lastLine = 0;

bool contains(const std::vector<int>& tasks, int id) {
    return std::count(tasks.begin(), tasks.end(), id) > 0;
}

// Gives end() when the task is not there. Adding to the list or erasing from it makes the iterator
// invalid.
std::vector<Task>::iterator find(std::vector<Task>& tasks, int id) {
    return std::find_if(tasks.begin(), tasks.end(), [id](const Task& task) { return int(task.taskId) == id; });
}

void startTalk(Request& request) {
    NpcDialog_Start offer{.npcId = request.body.readUInt()};
    const auto add = [&](const Errand& errand, int person) {
        // An errand is shown only by the person concerned; for others nothing is added.
        if (person == int(offer.npcId))
            offer.NpcIssueTaskList[errand.id] = {.interactType = 1,  // the client hands it back
                                                 .interactId = std::uint32_t(errand.id),
                                                 .interactStep = firstLine,
                                                 .interactMsg = errand.name};
    };
    // Tasks under way belong to the person who ends them, those on offer to the one who gives them
    // out.
    for (const Task& task : request.player.tasks) {
        const Errand errand = devserver::errand(request.world, int(task.taskId));
        add(errand, errand.finisher);
    }
    for (int id : tasksOnOffer(request.world, request.player)) {
        const Errand errand = devserver::errand(request.world, id);
        add(errand, errand.publisher);
    }
    request.answer(replies::talk(offer));
}

// A talk has two lines, each with an answer. The tutorial's steps count the taps, and most of its talks are shorter.
void goOnTalking(Request& request) {
    NpcDialog_Interact line{.npcId = request.body.readUInt()};
    line.interactType = request.body.readByte();
    line.interactId = request.body.readUInt();
    const bool isFirst = request.body.readByte() == firstLine;
    const Errand errand = devserver::errand(request.world, int(line.interactId));
    // Tells the two kinds of talk apart: an errand on offer is being asked for, and any other is
    // treated as being reported back.
    const bool isNew = contains(tasksOnOffer(request.world, request.player), errand.id);
    // Tested before the step, so a short talk ends with its first line whatever step the client
    // sent.
    if (tutorial::isShortTalk(errand.id, isNew)) {
        line.npcMsg = isNew ? errand.wish : errand.thanks;
        line.interactMsg = isNew ? "包在我身上。" : "";
        line.interactStep = lastLine;
    } else if (isFirst) {
        line.npcMsg = isNew ? "你来得正好，有一事相托。" : "回来了？事情办得如何？";
        line.interactMsg = isNew ? "愿闻其详。" : "幸不辱命。";
        // The step in the answer leads the talk on: step 1 is answered with 2, and any other step
        // with 0, which ends it.
        line.interactStep = secondLine;
    } else {
        line.npcMsg = isNew ? errand.wish : errand.thanks;
        line.interactMsg = isNew ? "包在我身上。" : "多谢！";
        line.interactStep = lastLine;
    }
    request.answer(replies::talkLine(line));
}

// Of the items that are there to choose from, only the chosen one.
void giveAwards(Request& request, int taskId, int chosen) {
    const TaskInfo task = tables().getTaskConfig()->GetTaskInfoById(taskId);
    Fighter& character = request.player.character();
    // Experience and cultivation are skipped when the task gives none; the three kinds of money
    // are passed on even if they are 0.
    if (task.awardEXp) gainExperience(request, character, std::uint64_t(task.awardEXp));
    if (task.awardFriend) gainCultivation(request, character, std::uint64_t(task.awardFriend));
    earn(request, Money::Tael, unsigned(task.awardTael));
    earn(request, Money::Coin, unsigned(task.awardCoin));
    earn(request, Money::Coupon, unsigned(task.awardGiftCard));
    const std::vector<int>& awards = task.awardToolList;
    // The list is flat, in threes of item, count and choice mark, and an incomplete three at its
    // end is ignored. With 14, 2, 0, 31, 1, 1, 30, 1, 1 and 31 chosen he gets two of 14 and one of
    // 31.
    for (std::size_t i = 0; i + 2 < awards.size(); i += 3) {
        const int item = awards[i], count = awards[i + 1], isChoice = awards[i + 2];
        if (isChoice && item != chosen) continue;
        // The tutorial's sword is given as the piece defined there, and the count in the list is
        // not used for it.
        if (item == tutorial::sword.eqId)
            givePiece(request, tutorial::sword);
        else
            give(request, item, count);
    }
}

// The answer makes the client ask for its tasks, which starts the tutorial's next lesson: all else goes before it.
void changeTask(Request& request) {
    Player& player = request.player;
    const int id = request.body.readInt(), action = request.body.readByte();
    const int chosen = request.body.readInt();
    // Looked up before anything changes, since payFinished and payForClan still need it when the
    // task has left the list.
    const Errand errand = devserver::errand(request.world, id);
    const auto task = find(player.tasks, id);
    const bool isRunning = task != player.tasks.end();

    // takeOffer is asked only when the task is not among those on offer, because || stops at the
    // first success. A task under way cannot be accepted again.
    if (action == Accept && !isRunning &&
        (contains(tasksOnOffer(request.world, player), id) || takeOffer(request, errand))) {
        std::erase(player.usableTasks, id);
        // An errand without a monster has nothing to fight for and can be handed in at once. The
        // recruiting task is the exception and starts uncompleted.
        player.tasks.push_back({.flowId = std::uint32_t(id),
                                .taskType = std::uint8_t(errand.type),
                                .taskId = std::uint32_t(id),
                                .acceptTime = std::uint32_t(wallClock::seconds()),
                                .steps = {{/*step*/ 1, /*count*/ 0}},
                                .isCompleted = errand.monster == 0 && id != tutorial::recruitingTask});
    } else if (action == HandIn && isRunning && task->isCompleted) {
        // Ends the use of task: the iterator is invalid from here on, so the steps below go by id
        // and errand.
        player.tasks.erase(task);
        // First, or the level that he is raised to would swallow the experience.
        tutorial::prepareNext(request, id);
        giveAwards(request, id, chosen);
        offerNext(request.world, player, id);
        payFinished(request, errand);
        payForClan(request, errand);
    } else if (action == GiveUp && isRunning) {
        player.tasks.erase(task);
        // A task that was given up can be taken again, but errands of an office or of the clan do
        // not go back to this list.
        if (!isOfAnOffice(errand) && !isOfTheClan(errand)) player.usableTasks.push_back(id);
    } else {
        // Reached by an unknown action, by accepting a task twice, and by handing in one that is
        // missing or not completed.
        logLine("task %d cannot be changed by %d now", id, action);
        // The client waits for an answer, and takes an action that it does not know for none.
        return request.answer(replies::taskChanged(id, GiveUp + 1));
    }
    request.answer(replies::taskChanged(id, action));
    if (action == Accept) tellOfficeOf(request, errand);
}

// With tasks=1 one that is done, one under way and one to be had. None is of the guide, which would lock his menus.
const startsWith start("tao", [](Player& player, const World& world) {
    // Without the setting the player starts with the lists as they are.
    if (!world.setting("tasks")) return;
    constexpr std::uint8_t sideTask = 2;
    player.tasks = {{.flowId = 7006, .taskType = sideTask, .taskId = 7006, .steps = {{1, 0}}},
                    {.flowId = 7005, .taskType = sideTask, .taskId = 7005, .steps = {{1, 1}}, .isCompleted = 1}};
    player.usableTasks = {7007};
});

void attack(Request& request) {
    Player& player = request.player;
    const int monster = request.body.readInt();
    // A fight is a lesson when a guide task under way is about this very monster.
    const bool isLesson = std::ranges::any_of(player.tasks, [&](const Task& task) {
        return tutorial::isGuideTask(int(task.taskId)) && errand(request.world, int(task.taskId)).monster == monster;
    });
    const Foe foe = monsterFoe(monster);
    const BattleRecord battle = isLesson ? guidedHunt(player, foe) : hunt(player, foe);
    // The factor applies to the world boss alone; for other monsters it is 1.
    const int factor = monster == worldBoss ? rewardFactor(request.world, BonusDay::Boss) : 1;
    constexpr int usualExperience = 500, experiencePearl = 14;
    // A lesson brings neither experience nor items. Other fights are settled with 500 experience
    // times the factor, so 1000 at a factor of 2, and one pearl.
    isLesson ? settle(request, battle, /*experience*/ 0, {})
             : settle(request, battle, unsigned(usualExperience * factor), {{experiencePearl, 1}});
    // Stands before the test for victory, so a lost battle is reported to the boss map as well.
    strikeOnBossMap(request, monster, battle);
    if (!battle.isWonByA()) return;
    // Goes on after the first match, as several tasks may ask for the same monster.
    for (const Task& task : player.tasks)
        if (errand(request.world, int(task.taskId)).monster == monster) completeTask(request, int(task.taskId));
}

const on handlers[] = {
    {80, startTalk},
    {81, goOnTalking},
    {84, changeTask},
    {155, attack},
};

}  // namespace
}  // namespace devserver
