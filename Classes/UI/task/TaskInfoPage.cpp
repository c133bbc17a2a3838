/*
 * Lays out the page for a single task and sends the player on his way to it. The title and the
 * task's record are fixed at construction, and init builds the page once from them: portrait and
 * description, goal lines, a row of rewards, then the buttons. The title's kind, not the record,
 * decides which buttons appear and to whom the tracking leads.
 */
#include "UI/task/TaskInfoPage.h"

#include "UI/common/kit/DrawnPieces.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/task/TaskRequests.h"
#include "UI/travel/TrackTo.h"
#include "config/ConfigManager.h"
#include "config/MapObjectConfig.h"
#include "config/MonsterConfig.h"
#include "config/NPCDialogConfig.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/NewbieLogic.h"
#include "logic/rules/TaskRules.h"

namespace {

MapObjectInfo mapObject(int id) {
    return tables().getMapObjectConfig()->GetMapObjectInfoById(id);
}

// Persons have their portrait in the NPC dialog table, monsters and bosses in the monster table.
// Any other kind gives no value, and showGiver then leaves the frame empty.
std::optional<int> headOf(const MapObjectInfo& object) {
    using enum MapObjectInfo::Type;
    if (object.type == Person) return tables().getNPCDialogConfig()->GetNPCDialogInfoById(object.id).headImg;
    if (object.type == Monster || object.type == Boss)
        return tables().getMonsterConfig()->getMonsterInfo(object.id).headImg;
    return {};
}

struct Contact {
    int id, building;
};

// Whom the player has to meet next.
Contact contactOf(const TaskInfo& task, TaskTitleKind kind) {
    // The goal's monster counts only while the task is under way, and its footHoldId then serves
    // as the building. Otherwise an offer leads to the NPC who publishes it, and the rest to the
    // one who finishes it.
    if (const int monster = TaskRules::goalOf(task).monster; monster && kind == TaskTitleKind::UnderWay)
        return {monster, tables().getMonsterConfig()->getMonsterInfo(monster).footHoldId};
    const MapObjectInfo npc = mapObject(kind == TaskTitleKind::Offered ? task.npcPublish : task.npcFinish);
    return {npc.id, npc.location};
}

}  // namespace

void TaskInfoPage::init() {
    setContentSize(ui().getSize(215, 282));
    ui().setPosition(this, 51, 6.2f);
    if (task_.id) {
        showGiver();
        showGoal();
        showRewards();
    }
    showButtons();
}

void TaskInfoPage::showGiver() {
    putPicture(this, "task/headframe2.png", {19, 76.7f});
    if (const auto head = headOf(mapObject(task_.npcPublish)))
        putPicture(this, GameLogic::sharedGameLogic()->getHeadFile(*head), {19, 76.7f})->setScale(1.14f);
    putText(this, task_.describe, {64.2f, 76}, {.size = 10, .width = 128, .height = 50, .align = Align::Left});
}

void TaskInfoPage::showGoal() {
    const auto putLine = [this](const char* heading, const std::string& text, float y) {
        putText(this, heading, {30, y}, {.size = 9, .align = Align::Right});
        putText(this, text, {34.5f, y}, {.size = 9, .colour = {0, 255, 255}, .align = Align::Left});
    };
    putLine("任务目标:", task::goalText(task_), 55.11f);
    putLine("任务发布NPC:", task::whereabouts(task_.npcPublish), 49);
    putLine("任务完成NPC:", task::whereabouts(task_.npcFinish), 42.89f);
}

void TaskInfoPage::showRewards() {
    const std::vector<task::Reward> rewards = task::rewardsOf(task_);
    // More than four close up, to stay inside the frame.
    const float step = rewards.size() <= 4 ? 20 : 84.f / float(rewards.size() - 1);
    // Up to four rewards stand 20 apart from 19.7, so the fourth is at 79.7. More of them share a
    // span of 84 from 11: seven get a step of 14 and end at 95. An empty list falls under the
    // first case, so 1 is never taken from an unsigned 0.
    float x = rewards.size() <= 4 ? 19.7f : 11;
    for (const task::Reward& reward : rewards) {
        const Size frame = putPicture(this, "task/headframe1.png", {x, 25.5f}, 1)->getContentSize();
        Sprite* icon = reward.animated ? ui().CreateActionSprite(reward.icon, /*unused*/ nullptr, frame)
                                       : Sprite::create(GameLogic::sharedGameLogic()->getItemFile(reward.icon));
        fitInto(put(this, icon, {x, 25.5f}), frame * 0.9f, Fit::Both);
        putText(this, reward.text, {x, 16.2f}, {.size = 7, .colour = UIAdapter::light, .width = 2.15f * step});
        x += step;
    }
}

void TaskInfoPage::showButtons() {
    if (title_.kind == TaskTitleKind::Upcoming) return;
    // An offer has not been accepted yet, so there is nothing to abandon; during the newbie guide
    // the button is withheld as well. The tracking button then moves to the middle.
    const bool mayAbandon = title_.kind != TaskTitleKind::Offered && !NewbieLogic::sharedNewbieLogic()->isGuiding();
    putButton(this, "追踪任务", {this, &TaskInfoPage::onFollowTask}, {mayAbandon ? 31.1f : 50, 7.8f});
    if (mayAbandon) putButton(this, "放弃任务", [id = title_.taskId] { task::requestAbandon(id); }, {70.2f, 7.8f});
}

void TaskInfoPage::onFollowTask() {
    if (isHeldByIdling()) return;
    const RefPtr<Node> dialog(getParent());  // tracking may change the scene
    // Contact and building are worked out while the page is surely still in place. The reference
    // above keeps the dialog alive through trackTo, so that it can still be removed afterwards.
    const auto [contact, building] = contactOf(task_, title_.kind);
    trackTo(dialog->getParent(), building, contact, task_.id);
    dialog->removeFromParent();
}
