#pragma once
#include <cstdint>
#include <string>

// A friend, or somebody on the black list.
struct CTRelationInfo {
    std::uint64_t userID = 0;
    std::string userName;
    std::uint8_t platformID = 0;  // membership of his account's platform; kept for scripts
    std::uint8_t sex = 0;
    std::uint8_t country = 0;
    std::uint8_t level = 0;
    std::uint8_t userClass = 0;  // career
    std::string clan;
    std::uint8_t mood = 0;
    std::string sign;
    std::uint32_t rank = 0;  // in the duels
    std::uint8_t online = 0;
};
