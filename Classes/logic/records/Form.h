#pragma once
#include <cstdint>
#include <list>
#include <map>
#include <set>

// The formation in use, and those the player owns.
struct Form {
    std::uint16_t id = 0;
    std::map<std::uint8_t, std::uint16_t> data;  // place to fighter
    std::list<std::uint16_t> list;               // formations owned
};

// A point on the map of the expedition.
struct ExpeditionMapPointInfo {
    std::set<std::uint8_t> nextPoints;  // reachable from here
    std::uint8_t state = 0;             // 1 when its fight has been won
};

struct ExpeditionHeroStatus {
    std::uint32_t maxHp = 0;
    std::uint8_t buffFlag = 0;  // sent, but means nothing, like the next one
    std::uint8_t extraFlag = 0;
};
