/*
 * Pairs the record of one day's activity with the table that supplies it; the record is returned
 * by value, so the caller's copy does not depend on the table.
 */
#pragma once
#include <map>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct SevenDayActivity {
    int day = 0;
    std::string text;
    std::string bonus;
};

class SevenDayActiveConfig : public Config {
public:
    SevenDayActivity getSevenDayActivityByDay(int day) const;
    // It came with the game, and nothing fills it.
    std::map<int, SevenDayActivity>& getSevenDayActivities() { return days_; }

private:
    TableReader file_{"config/sevendayactive.xml"};
    std::map<int, SevenDayActivity> days_;
};
