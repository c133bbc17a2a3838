/*
 * Draws one card of a task office and redraws it when its offer changes. The dialog calls show for
 * each answer; show compares it with what the card displays and, if it differs, clears the card
 * and builds either the offer or the stamped version. A tap on an offer's button hands the task's
 * id to the handler given at creation, which decides whether a request is sent.
 */
#include "UI/task/TaskOfficeTitle.h"

#include "UI/common/base/Palette.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/task/TaskBook.h"
#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/MonsterConfig.h"
#include "config/NPCDialogConfig.h"
#include "config/ScreenTables.h"
#include "config/TaskConfig.h"
#include "logic/GameLogic.h"
#include "logic/rules/TaskOffice.h"
#include "logic/rules/TaskRules.h"

namespace {

// A task with a monster as its goal shows that monster; the others show the NPC with whom they
// finish.
int headOfGoal(const TaskInfo& task) {
    if (const int monster = TaskRules::goalOf(task).monster)
        return tables().getMonsterConfig()->getMonsterInfo(monster).headImg;
    return tables().getNPCDialogConfig()->GetNPCDialogInfoById(task.npcFinish).headImg;
}

}  // namespace

TaskOfficeTitle* TaskOfficeTitle::create(Dialog* dialog, int office, Handler<std::uint32_t> accept) {
    auto* card = autoreleased(new TaskOfficeTitle(dialog, office, std::move(accept)));
    card->setContentSize(ui().getSize(152, 82));
    return card;
}

void TaskOfficeTitle::show(std::uint32_t taskId, int grade) {
    // Nothing is displayed before the first call, so that one always builds the card. The grade is
    // compared and stored as it came, before it is capped.
    if (shown_ == std::pair(taskId, grade)) return;
    shown_ = {taskId, grade};
    // The button leaves the touch list before it is removed as a child, so the list does not keep
    // an entry for a button that is gone.
    clearTouchList();
    removeAllChildren();
    if (taskId && grade)
        toChangeIntoNewTask(taskId, std::min(grade, TaskOffice::bestGrade));
    else
        toChangeIntoAccepted();
}

void TaskOfficeTitle::toChangeIntoAccepted() {
    putPicture(this, "taskOffice/c0bg.png", {50, 50});
    showTexts("该任务已被接受", {137, 137, 137}, "完成任务后奖励", "这个任务已被接受，无法再次接受");
    putPicture(this, "taskOffice/accepted2.png", {50, 50}, 2);
}

void TaskOfficeTitle::toChangeIntoNewTask(std::uint32_t taskId, int grade) {
    GameLogic* logic = GameLogic::sharedGameLogic();
    const TaskInfo info = task::info(int(taskId));
    putPicture(this, format("taskOffice/c%dbg.png", grade), {50, 50});
    Sprite* frame = putPicture(this, "task/headframe2.png", {22.6f, 62.1f});
    if (info.id) putPicture(frame, logic->getHeadFile(headOfGoal(info)), {50, 50})->setScale(1.15f);

    const std::string reward =
        office_ == TaskOffice::Sect
            ? format("奖励 : %d 经验", TaskOffice::sectExperience(logic->getPlayerLevel(), grade))
            : format("奖励 : %d 银币", TaskOffice::yamenSilver(grade));
    // Grades start at 1 and the colour table at 0, so grade 1 takes c1bg.png and the colour at
    // index 0. show has already turned away grade 0.
    showTexts(info.name, ScreenTables::at(ScreenTables::taskOfficeColors, grade - 1), reward, info.describe);
    putButton(this, "接受任务", {this, [this, taskId] { accept_(taskId); }}, {61.5f, 45.1f});
}

void TaskOfficeTitle::showTexts(const std::string& name, Colour colour, const std::string& reward,
                                const std::string& description) {
    TextLook look{.size = 9, .colour = UIAdapter::light, .align = Align::Left, .z = 1};
    putText(this, name, {45, 83.3f}, {.size = 10, .colour = colour, .align = Align::Left, .z = 1});
    putText(this, reward, {45, 67}, look);
    // Only the description is bound to a width and a height. The reward line above was put with
    // the same look before these were set.
    look.width = 142;
    look.height = 20;
    putText(this, description, {5.9f, 4.8f}, look)->setAnchor({0, 0});
}
