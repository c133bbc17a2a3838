#pragma once
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

struct TaskInfo {
    int id = 0;
    std::string name;
    int type = 0;
    int country = 0;
    int playerLevel = 0;
    int preTaskId = 0;
    int groudLimit = 0;
    int timeLimit = 0;
    int num = 0;
    int backup = 0;
    int klass = 0;
    int state = 0;
    std::string step;           // the last piece only; stepList has them all
    std::vector<int> stepList;  // 4 numbers; TaskRules reads the goal from the first two
    int npcPublish = 0;
    int npcFinish = 0;
    std::string describe;
    int toolsPublish = 0;
    std::string finishCondition;
    std::string finishDesc;
    int awardEXp = 0;
    int awardTael = 0;
    int awardCoin = 0;
    int awardGiftCard = 0;
    int awardFriend = 0;  // cultivation
    int awardOthers = 0;
    std::string awardTools;          // the last piece only
    std::vector<int> awardToolList;  // 8 times item, count and whether it can be chosen
    int awardClanBuilding = 0;
    int awardClanContrib = 0;
    int pexp = 0;
};

// Both lookups answer id 0 when there is no task.
class TaskConfig : public Config {
public:
    TaskInfo GetTaskInfoById(int id) const;
    TaskInfo GetTaskInfoByLevel(int level) const;

private:
    TableReader file_{"config/ClientTaskConf.xml"};
};
