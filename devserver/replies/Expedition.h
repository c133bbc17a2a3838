#pragma once
#include <cstdint>
#include <map>

#include "devserver/replies/Reply.h"
#include "logic/records/Form.h"

struct Expedition {
    struct Member {
        std::uint32_t hp = 0, maxHp = 0;
        bool dead = false;
    };
    std::map<std::uint8_t, ExpeditionMapPointInfo> points;
    std::uint16_t formation = 0;
    std::map<std::uint8_t, std::uint16_t> lineUp;  // fighters by their cell
    std::map<std::uint16_t, Member> members;
};

// Message 58.
namespace replies {

Reply expedition(const Expedition& state);
Reply expeditionLineUp(const Expedition& state);
// With the hit points that are left. Point 0 is a defeat.
Reply expeditionFought(const Expedition& state, int pointWon);

}  // namespace replies
