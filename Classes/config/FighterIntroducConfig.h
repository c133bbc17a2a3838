#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct FighterIntroducInfo {
    std::string name;
    std::string introduc;
    int skill = 0;  // the family of his signature skill, its id / 100; 0 without one
};

class FighterIntroducConfig : public Config {
public:
    FighterIntroducInfo getFighterInfo(int id);

private:
    TableReader file_{"config/fighterIntroduc.xml"};
    CachedTable<FighterIntroducInfo> fighters_;
};
