#pragma once
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

// A kind of trial, and what it changes in the rivals.
struct ArenaTypeInfo {
    int id = 0;
    std::string label;
    std::string effect;
};

class ArenaTypeConfig : public Config {
public:
    ArenaTypeInfo getArenaTypeInfoById(int id) const;

private:
    TableReader file_{"config/arenaType.xml"};
};
