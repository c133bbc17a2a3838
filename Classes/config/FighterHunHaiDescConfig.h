#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

class FighterHunHaiDescConfig : public Config {
public:
    FighterHunHaiDescConfig();

    // Empty for an unknown id. Valid as long as the table.
    const std::string& getFighterHunHaiDescInfo(int id);

private:
    TableReader file_{"config/fighterHunHaiDesc.xml"};
    CachedTable<std::string> texts_;
};
