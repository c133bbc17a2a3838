#pragma once
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

// A fighter as the tavern offers him, here called a general.
struct GeneralInfo {
    std::string name;
    int type = 0;
    int gender = 0;
    int career = 0;
    int level = 0;
    float potential = 0;
    float wit = 0;  // aptitude
    int propId = 0;
    int skillId = 0;
    int favorate = 0;
    int dailyTask = 0;
    int loyalty = 0;
    int goodValue = 0;
    int foothold = 0;
    int favorTaskId = 0;
    int retrieveTaskId = 0;
    std::string content;
    int model = 0;
    int id = 0;
};

class GeneralConfig : public Config {
public:
    GeneralInfo getGeneralInfo(int id);
    // The recruits, in file order: everybody but the player's own figures 0 to 9.
    std::vector<GeneralInfo> getGeneralInfoList() const;

private:
    TableReader file_{"config/general.xml"};
    CachedTable<GeneralInfo> generals_;
};
