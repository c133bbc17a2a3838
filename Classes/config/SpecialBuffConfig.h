#pragma once
#include <map>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct SpecialBuffInfo {
    int id = 0;
    std::string name;
    std::string info;
    std::string pic;
    int type = 0;
};

// Both answers are valid as long as the table.
class SpecialBuffConfig : public Config {
public:
    const SpecialBuffInfo& getSpecialBuffInfo(int id);
    // An unknown picture answers the buff 10000.
    const SpecialBuffInfo& getSpecialBuffFromPicId(int pic);

private:
    TableReader file_{"config/SpecialBuff.xml"};
    std::map<int, SpecialBuffInfo> buffs_;
};
