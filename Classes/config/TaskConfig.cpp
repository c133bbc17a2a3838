/*
 * Builds a full TaskInfo from a row at each request, found by task id or by player level. The rows
 * are indexed by the reader, but the records are not kept, so callers get a copy of their own.
 */
#include "config/TaskConfig.h"

#include "config/ConfigManager.h"
#include "config/ListText.h"

namespace {
TaskInfo readTask(const Row& row) {
    TaskInfo task;
    task.id = row.integer("id");
    task.name = row.text("name");
    task.type = row.integer("type");
    task.country = row.integer("country");
    task.playerLevel = row.integer("playerLevel");
    task.preTaskId = row.integer("preTaskId");
    task.groudLimit = row.integer("groudLimit");
    task.timeLimit = row.integer("timeLimit");
    task.num = row.integer("num");
    task.backup = row.integer("backup");
    task.klass = row.integer("klass");
    task.state = row.integer("state");
    task.step = ListText::lastPiece(row.text("step"));  // nothing reads it
    // The same text as above, here as numbers.
    task.stepList = ListText::integers(row.text("step"), /*size*/ 4);
    task.npcPublish = row.integer("npcPublish");
    task.npcFinish = row.integer("npcFinish");
    task.describe = row.text("describe");
    task.toolsPublish = row.integer("toolsPublish");
    task.finishCondition = row.text("finishCondition");
    task.finishDesc = row.text("finishDesc");
    task.awardEXp = row.integer("awardEXp");
    task.awardTael = row.integer("awardTael");
    task.awardCoin = row.integer("awardCoin");
    task.awardGiftCard = row.integer("awardGiftCard");
    task.awardFriend = row.integer("awardFriend");
    task.awardOthers = row.integer("awardOthers");
    task.awardTools = ListText::lastPiece(row.text("awardTools"));  // nothing reads it
    // Three numbers for each of 8 rewards: reward n, counted from 0, starts at index 3 * n, so the
    // third one has its item at 6, its count at 7 and its choice flag at 8.
    task.awardToolList = ListText::integers(row.text("awardTools"), /*size*/ 24);
    task.awardClanBuilding = row.integer("awardClanBuilding");
    task.awardClanContrib = row.integer("awardClanContrib");
    task.pexp = row.integer("pexp");
    return task;
}
}  // namespace

TaskInfo TaskConfig::GetTaskInfoById(int id) const {
    Row row = file_.find("id", id);
    // Without a row both lists are empty rather than 4 and 24 long, so check the id before
    // indexing them.
    return row ? readTask(row) : TaskInfo();
}

TaskInfo TaskConfig::GetTaskInfoByLevel(int level) const {
    // Several tasks may share a level; the first in the file is the answer.
    Row row = file_.find("playerLevel", level);
    return row ? readTask(row) : TaskInfo();
}

TaskConfig* ConfigManager::getTaskConfig(std::string cacheKey) {
    return cached<TaskConfig>(cacheKey, "getTaskConfig");
}
