#pragma once
#include <cstdint>
#include <list>
#include <string>

struct WarFightElementStruct {
    std::string name;
    std::int32_t slaughterVal = 0;  // the parsers set -1, and 255 in the next: no message tells them
    std::uint8_t isPKAvable = 0;
    std::uint8_t isRestable = 0;  // 1 while he rests
};

struct CTLevelStruct {
    std::int32_t priority = 0;  // the parser sets -1: no message tells it
    std::uint8_t level = 0;
    std::uint16_t num = 0;  // players on the level
    std::list<WarFightElementStruct> usersData;
};

// The camp war of 峨眉 (e) and 昆仑 (k). Numbers are all ones until the first message (see unknownCampWar).
struct CTInforStruct {
    std::uint8_t flag = 0;     // 0 before the war, 1 while it runs
    std::uint32_t time = 0;    // seconds left of this state
    std::uint8_t ownerID = 0;  // kept for scripts, like the next one
    std::uint8_t atkID = 0;
    std::uint32_t ePoint = 0;
    std::uint32_t kPoint = 0;
    std::uint16_t achieve = 0;  // honour that the player has gained
    std::uint8_t win = 0;
    std::uint8_t lose = 0;
    std::uint8_t curStreak = 0;
    std::uint8_t maxStreak = 0;
    std::uint8_t msCountry = 0;
    std::string msName;
    std::uint8_t msFreak = 0;  // the longest streak; msName and msCountry hold it
    std::list<CTLevelStruct> eData;
    std::list<CTLevelStruct> kData;
};

// News of the camp war.
struct CTDynamicStruct {
    std::uint8_t type = 0;
    std::int32_t winCountryID = 0;  // the parser sets -1: no message tells it
    std::uint8_t pos = 0;           // level and side, see CountryWarStringMsg
    std::string winName;
    std::uint8_t winFreak = 0;  // wins in a row
    std::uint8_t winScore = 0;  // honour gained
    std::string loseName;
    std::uint8_t loseFreak = 0;
};

// Only scripts use this type, and they show the final ranking.
struct CTRankStruct {
    std::uint8_t countryID = 0;
    std::string userName;
    std::uint8_t level = 0;
    std::uint8_t kill = 0;
    std::uint8_t myRank = 0;
    std::string clanName;
    std::uint16_t achieve = 0;
    std::int32_t rank = 0;
};
