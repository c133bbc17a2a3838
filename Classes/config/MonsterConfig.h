#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct MonsterInfo {
    std::string name;
    int type = 0;
    int level = 0;
    int footHoldId = 0;  // the building where it stands
    int headImg = 5000;
    int model = 1020;
    std::string dialog;
    std::string talk;
};

// A monster without a row still has a face and a figure.
class MonsterConfig : public Config {
public:
    MonsterInfo getMonsterInfo(int id);
    MonsterInfo getMonsterInfo(std::string name);

private:
    TableReader file_{"config/monster.xml"};
    CachedTable<MonsterInfo> monsters_;
};
