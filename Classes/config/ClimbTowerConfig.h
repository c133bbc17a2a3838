#pragma once
#include <map>
#include <string>

#include "config/Config.h"

// A floor of the tower challenge.
struct ClimbTowerInfo {
    int id = 0;
    int fighterID = 0;
    // Items to counts: what the fight for the floor drops, and what can be claimed there three times a day.
    std::map<int, int> item;
    std::map<int, int> award;
};

class ClimbTowerConfig : public Config {
public:
    ClimbTowerConfig();
    void init();

    int getSize() const;
    // id -1 for an unknown floor.
    ClimbTowerInfo getClimbTowerInfo(int id) const;
    // "1001,2|1002,5"; entries that are no pair or whose item is below 1 are skipped.
    static void SetValueTpyesSub(std::string text, std::map<int, int>& out);

private:
    std::map<int, ClimbTowerInfo> floors_;
};
