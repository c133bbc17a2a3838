#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

class FighterHunHaiDescConfig : public Config {
public:
    FighterHunHaiDescConfig();

    // What a stage adds: ids are the fighter's stars times 10, plus 1 to 10. Empty for an unknown one. Valid as long as
    // the table.
    const std::string& getFighterHunHaiDescInfo(int id);

private:
    TableReader file_{"config/fighterHunHaiDesc.xml"};
    CachedTable<std::string> texts_;
};
