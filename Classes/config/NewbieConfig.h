#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// How a step of the tutorial places its pointer, its text bubble and its mask; 0 shows none.
struct StepInfo {
    std::string help;
    // On which side of the place the sword and the text stand: 1 is above, the others follow clockwise.
    int sword = 0;
    int text = 0;
    int mask = 0;
};

class NewbieConfig : public Config {
public:
    StepInfo getStepInfo(int id);

private:
    TableReader file_{"config/newbie20231213.xml"};
    CachedTable<StepInfo> steps_;
};
