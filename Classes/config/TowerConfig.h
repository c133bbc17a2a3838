/*
 * Holds the tower's layers, loaded once by the constructor.
 */
#pragma once
#include <map>

#include "config/Config.h"

// A layer of the lock-evil tower.
struct stTowerInfo {
    int level = 0;
    int monsterId = 0;
    int itemId = 0;
    int itemNum = 0;
};

class TowerConfig : public Config {
public:
    TowerConfig();
    int getMaxTowerFloors() const;
    stTowerInfo getTowerInfoByLayer(int layer) const;

private:
    // Keyed by level; its size is the number of floors.
    std::map<int, stTowerInfo> layers_;
};
