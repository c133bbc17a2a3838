#pragma once
#include <cstdint>
#include <string>

// A line of the chat; the list holds the newest first.
struct ChatStruct {
    std::uint8_t type = 0;  // the channel, see ChatChannel
    std::string name;
    std::uint8_t countryId = 0;
    std::uint8_t gender = 0;    // the career in the upper half, the sex in the lower one
    std::uint8_t officeId = 0;  // kept for scripts, like the next one
    std::uint8_t platform = 0;
    std::string msg;
    std::uint8_t isLocal = 0;  // 1 for a line the client made itself
    std::int32_t _id = 0;      // number of the line
};

// Somebody the player whispers with.
struct ChatAloneFriend {
    std::uint64_t friendId = 0;
    std::string name;
    std::uint8_t country = 0;  // from here on kept for scripts
    std::uint8_t sex = 0;
    std::uint8_t office = 0;
    std::uint8_t guard = 0;
};

// A fighter shown off in the chat.
struct ChatFlauntFighter {
    std::uint16_t id = 0;
    std::uint8_t level = 0;
    float potential = 0;
    std::uint32_t skill = 0;
    std::uint16_t power = 0;  // strength (力量)
    std::uint16_t agility = 0;
    std::uint16_t intelligence = 0;
    std::uint16_t will = 0;
    std::uint16_t strength = 0;  // endurance (耐力)
    std::uint16_t ap = 0;
    std::uint16_t magic_ap = 0;
    std::uint16_t def = 0;
    std::uint16_t magic_def = 0;
    std::uint32_t hp = 0;
    std::uint16_t hit = 0;  // from here on in hundredths of a percent
    std::uint16_t dodge = 0;
    std::uint16_t magic_dodge = 0;
    std::uint16_t critical = 0;
    std::uint16_t pierce = 0;
    std::uint16_t repel = 0;
    std::uint16_t touch = 0;  // toughness
};
