/*
 * Turns the player's tasks and the config tables into what the task screens show. bookRows decides
 * which tasks are listed and in what order, and the other functions supply the texts and rewards
 * of a single task. Nothing is kept between calls: each one reads the model or the tables again,
 * so a caller must ask anew after the tasks have changed.
 */
#include "UI/task/TaskBook.h"

#include <algorithm>

#include "base/Log.h"
#include "config/ConfigManager.h"
#include "config/ItemConfig.h"
#include "config/MapConfig.h"
#include "config/MapObjectConfig.h"
#include "config/MonsterConfig.h"
#include "config/TaskConfig.h"
#include "logic/DataManager.h"
#include "logic/GameLogic.h"
#include "logic/records/Task.h"
#include "logic/rules/TaskRules.h"

namespace {

// Indexed by task type, with 0 for unknown ones. A new type needs a label here and a higher
// lastType, or bookRows leaves it out unless it is completed.
constexpr const char* typeLabels[] = {"", "[主线]", "[支线]", "[循环]", "[师门]", "[衙门]", "[帮派]"};
constexpr int lastType = 6, lastLevel = 138;

bool isOfTheStory(int type) {
    return type == 1 || type == 2;
}

// The search starts one level above the player's: at level 30 it tries 31, 32 and so on, and takes
// the first level that has a task. It gives 0 when none is left.
int nextTaskByLevel() {
    for (int level = GameLogic::sharedGameLogic()->getPlayerLevel() + 1; level <= lastLevel; ++level)
        if (const int id = tables().getTaskConfig()->GetTaskInfoByLevel(level).id) return id;
    return 0;
}

std::string npcName(int id) {
    return tables().getMapObjectConfig()->GetMapObjectInfoById(id).name;
}

std::string itemName(int id) {
    return tables().getItemConfig()->getItemInfo(id).name;
}

}  // namespace

std::vector<TaskTitle> task::bookRows() {
    using enum TaskTitleKind;
    std::vector<TaskTitle> rows;
    bool hasStory = false;
    for (const Task& task : model().getTasks()) {
        // Completed tasks are listed whatever their type; the other rows need a type from 1 to 6.
        if (task.isCompleted) rows.push_back({int(task.taskId), Completed});
        hasStory |= isOfTheStory(task.taskType);
    }
    // One pass for each type sorts the rows by type and keeps the model's order within a type.
    for (int type = 1; type <= lastType; ++type)
        for (const Task& task : model().getTasks())
            if (!task.isCompleted && task.taskType == type) rows.push_back({int(task.taskId), UnderWay});

    // Entries with the same type stay in the order in which they were added.
    std::multimap<int, int> offers;  // by type
    for (std::uint32_t id : model().getUsableTasks()) offers.emplace(info(int(id)).type, int(id));
    for (const auto& [type, id] : offers) {
        if (type >= 1 && type <= lastType) rows.push_back({id, Offered});
        hasStory |= isOfTheStory(type);
    }

    // A main or side task in any state, even a completed one, suppresses this row. So does the 0
    // that means no later task.
    if (const int next = hasStory ? 0 : nextTaskByLevel()) rows.push_back({next, Upcoming});
    return rows;
}

TaskInfo task::info(int taskId) {
    return tables().getTaskConfig()->GetTaskInfoById(taskId);
}

const char* task::typeLabel(int type) {
    return typeLabels[type >= 1 && type <= lastType ? type : 0];
}

std::string task::goalText(const TaskInfo& task) {
    // A monster decides the wording. An item counts only together with one; without a monster the
    // goal is a visit to the finishing character.
    const auto [monster, item] = TaskRules::goalOf(task);
    if (monster) {
        const std::string fight = "去打败" + tables().getMonsterConfig()->getMonsterInfo(monster).name;
        return item ? fight + "收集" + itemName(item) : fight;
    }
    const std::string visit = "去找到" + npcName(task.npcFinish);
    // The one who gives the task is named only if he is not also the one to visit.
    return task.npcPublish == task.npcFinish ? visit : npcName(task.npcPublish) + "让你" + visit;
}

std::string task::whereabouts(int npcId) {
    const MapObjectInfo npc = tables().getMapObjectConfig()->GetMapObjectInfoById(npcId);
    const BuildingInfo building = tables().getMapConfig()->getBuildingInfo(npc.location);
    return tables().getMapConfig()->getCityInfo(building.city).name + " > " + building.name + " > " + npc.name;
}

std::vector<task::Reward> task::rewardsOf(const TaskInfo& task) {
    std::vector<Reward> rewards;
    const auto add = [&](int icon, const std::string& name, int amount, bool animated = false) {
        rewards.push_back({icon, format("%s+%d", name.c_str(), amount), animated});
    };
    // Amounts of zero give no reward. The first argument is the item whose icon is shown.
    if (task.awardEXp) add(14, "经验", task.awardEXp);
    if (task.awardTael) add(498, "银币", task.awardTael);
    if (task.awardGiftCard) add(499, "礼券", task.awardGiftCard);
    if (task.awardFriend) add(31, "修为", task.awardFriend);

    // Each item has its id, its count, and whether it can be chosen.
    constexpr std::size_t shownItems = 3, fields = 3;
    const std::vector<int>& items = task.awardToolList;
    // Looks at the entries at 0, 3 and 6. The test on i + 1 makes sure that the count exists: a
    // list of four numbers ends after its first entry. An id of 0 marks an empty place.
    for (std::size_t i = 0; i + 1 < std::min(items.size(), shownItems * fields); i += fields)
        if (items[i]) add(items[i], itemName(items[i]), items[i + 1], true);
    return rewards;
}
