#pragma once
#include <cstdint>
#include <string>

// A row of the general rank list.
struct CTRanklistInfo {
    std::string raw_name;       // with its server tag
    std::uint8_t platform = 0;  // membership of his account's platform, shown as a badge
    std::uint8_t level = 0;
    std::uint8_t country = 0;
    std::uint64_t rankValue = 0;
    std::string clanName;
    std::uint32_t serverNo = 0;
};

// A row of the newcomer ranking, as the server words it.
struct NewPlayerInfo {
    std::string rank;
    std::string id;
    std::string name;
    std::string lv;
};
