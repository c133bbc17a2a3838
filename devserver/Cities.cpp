/*
 * Builds the record of one of two cities from a fixed table of people and monsters, chosen by the
 * building the player stands at; a building outside the set of the second city belongs to the
 * first.
 */
#include "devserver/Cities.h"

#include <set>

#include "config/MapObjectConfig.h"

namespace devserver {

City cityAt(int building) {
    static const std::set<int> secondCity{20, 21, 22, 2067, 518, 529, 13315, 13571};
    using enum MapObjectInfo::Type;
    constexpr struct {
        std::uint32_t id;
        int building, type;
    } npcs[] = {{4110, 9, Person},    {5324, 9, Person},    {5001, 9, Monster},    {5010, 9, Monster},
                {4132, 1796, Person}, {4140, 1796, Person}, {4146, 1796, Person},  {4219, 1796, Person},
                {4131, 518, Person},  {4133, 529, Person},  {4141, 13315, Person}, {4147, 13571, Person},
                {5011, 21, Monster},  {5000, 21, Boss}};

    City city;
    city.cityId = secondCity.count(building) ? 2 : 1;
    city.locID = std::uint16_t(building);
    // Both counts are 0 or 1, so equal ones mean the same city: building 518 also gets the monster
    // 5011 of building 21.
    for (const auto& npc : npcs)
        if (secondCity.count(npc.building) == secondCity.count(building))
            city.npcs[npc.id] = {.locID = std::uint16_t(npc.building), .type = std::uint8_t(npc.type)};
    return city;
}

}  // namespace devserver
