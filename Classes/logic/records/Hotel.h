#pragma once
#include <cstdint>
#include <list>

struct HotelList {
    std::uint16_t fighterId = 0;
    std::int32_t value = 0;  // sent, but means nothing
};

// The tavern and the fighters who want to be hired.
struct HotelData {
    std::uint16_t timeLeft = 0;        // seconds to the free refresh
    std::uint16_t refreshCount = 0;    // those paid for by this answer, not the day's
    std::list<HotelList> fighters;     // six offers
    std::uint16_t guaranteeLimit = 0;  // refreshes within which an orange fighter is sure to come
    bool refreshFlag = false;          // sent, but means nothing
    std::uint32_t wishPoints = 0;
};
