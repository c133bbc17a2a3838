/*
 * Declares the lookup of tasks in activeTask.xml and their record, whose field order the lookup
 * relies on.
 */
#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct ActiveTaskInfo {
    int id = 0;
    std::string name;
    int activeScore = 0;
    std::string tips;
};

class ActiveTaskConfig : public Config {
public:
    ActiveTaskInfo GetActiveTaskInfoById(int id) const;

private:
    TableReader file_{"config/activeTask.xml"};
};
