#pragma once
#include <cstdint>
#include <string>

// Somebody who stands on the map, as the panels show him. Scripts know the fields but the last.
struct NpcObject {
    std::uint32_t Id = 0;
    std::string name;
    std::int32_t type = 0;
    std::int32_t level = 0;
    std::int32_t location = 0;   // the building
    std::int32_t headImage = 0;  // for GameLogic::getHeadFile
    std::string dialog;
    std::int32_t espType = 0;  // the service that he offers
    std::string title;
    std::string talkSound;

    // Of the city's list. Id 0 for somebody who is not in it.
    static NpcObject fromCity(std::uint32_t id);
    static NpcObject fromMonster(std::uint32_t id);
};
