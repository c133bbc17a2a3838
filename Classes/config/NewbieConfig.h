#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// How a step of the tutorial places its pointer, its text bubble and its mask; 0 shows none.
struct StepInfo {
    std::string help;
    // On which side of the place the sword and the text stand: 1 above, 3 right, 5 below, 7 left. The even numbers
    // between them are corners, for the sword only.
    int sword = 0;
    int text = 0;
    int mask = 0;  // 1 darkens everything but the place
};

class NewbieConfig : public Config {
public:
    StepInfo getStepInfo(int id);

private:
    TableReader file_{"config/newbie20231213.xml"};
    CachedTable<StepInfo> steps_;
};
