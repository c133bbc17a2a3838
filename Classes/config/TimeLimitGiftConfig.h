#pragma once
#include <map>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct TimeLimitGiftInfo {
    int id = 0;
    std::string script;
    std::string model;
    std::map<int, int> bonus;
};

class TimeLimitGiftConfig : public Config {
public:
    TimeLimitGiftInfo getTimeGiftInfoById(int id) const;
    // Adds the pairs of "1001,2;1002,5"; a piece that is no pair is skipped.
    static void initInfoMap(std::string text, std::map<int, int>& bonus);

private:
    TableReader file_{"config/TimeLimitGiftConfig.xml"};
};
