#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "logic/records/Map.h"

namespace devserver {

struct Player;
struct World;

// Who stands where and wants what, by the tables of the sample package.
struct Town {
    static const Town& of(const World& world);

    struct Errand {
        int id = 0, type = 0, level = 0, previous = 0;
        int publisher = 0, finisher = 0;
        int monster = 0;  // to be beaten; 0 for a mere talk
        std::string name, wish, thanks;
    };

    std::map<int, std::map<std::uint32_t, Npc>> people;  // by city
    std::map<int, Errand> errands;
    std::map<int, int> cities;  // of buildings

    Errand errand(int id) const;
    // What the player may do once this task is done.
    void offerNext(Player& player, int doneTask) const;
};

}  // namespace devserver
