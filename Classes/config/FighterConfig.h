/*
 * Gives a fighter's name and vocation by id; the lookup is not const because it may fill the
 * cache.
 */
#pragma once
#include <cstdint>
#include <string>

#include "config/Config.h"
#include "config/TableReader.h"

struct FighterInfo {
    std::string name;
    std::uint32_t type = 0;  // the vocation: 1 儒, 2 释, 3 道
};

class FighterConfig : public Config {
public:
    FighterInfo getFighterInfo(int id);

private:
    TableReader file_{"config/fighter.xml"};
    CachedTable<FighterInfo> fighters_;
};
