#pragma once
#include <string>
#include <vector>

#include "config/Config.h"
#include "config/TableReader.h"

struct ActiveAwardInfo {
    int id = 0;
    int needScore = 0;
    int num = 0;
    std::string item;     // the last piece only; itemList has them all
    std::string itemNum;  // likewise
    // Both have num elements. ListText::numbers makes floats of them, even of ids.
    std::vector<float> itemList;
    std::vector<float> itemNumList;
};

class ActiveAwardConfig : public Config {
public:
    ActiveAwardInfo GetActiveAwardInfoById(int id) const;

private:
    TableReader file_{"config/activeAward.xml"};
};
