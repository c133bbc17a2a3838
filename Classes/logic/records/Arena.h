#pragma once
#include <cstdint>
#include <list>
#include <string>

// What a request has changed about the day's trials.
enum class TrialChange { NewOffer, NewOpponents, Abandoned, CoolDownCleared, Stamina };

struct ArenaBaseInfo {
    std::uint32_t currRank = 0;
    std::uint32_t maxRank = 0;
    std::uint8_t fightTimes = 0;
    std::uint16_t winStreak = 0;
    std::uint16_t time = 0;      // seconds to the next duel
    std::uint32_t prestige = 0;  // the award of his rank, until he takes it
    std::uint32_t silver = 0;    // likewise
    std::uint16_t exsTime = 0;   // seconds to the next trial
};

struct RankInfo {
    std::uint8_t rankNum = 0;
    std::string userName;
    std::uint8_t platform = 0;  // membership of his account's platform; here and below kept for scripts
};

// Somebody whom the player can challenge to a duel.
struct ArenaInfo {
    std::uint32_t index = 0;  // rank
    std::string userName;
    std::uint8_t clssId = 0;  // the id of his character
    std::uint8_t country = 0;
    std::uint32_t level = 0;
    std::uint32_t winNums = 0;
    std::uint8_t platform = 0;
    std::uint16_t avator = 0;  // portrait
};

struct ReportInfo {
    std::uint32_t battleId = 0;  // battle report
    std::string userName;
    std::uint8_t country = 0;
    std::uint8_t result = 0;  // 0 when the player won
};

// Kept for scripts; the screens' trials have FightInfo2.
struct FightInfo {
    std::string userName;
    std::uint8_t country = 0;
    std::uint8_t career = 0;
    std::uint8_t sex = 0;
    std::uint8_t level = 0;
    std::uint8_t canFight = 0;  // 1 while a challenge is allowed
    std::uint8_t platform = 0;
};

// An opponent in a trial.
struct FightInfo2 {
    std::string userName;
    std::uint8_t country = 0;
    std::uint8_t career = 0;
    std::uint8_t sex = 0;
    std::uint8_t level = 0;
    std::uint8_t canFight = 0;
    std::uint8_t rivalDifficulty = 0;
    std::uint8_t platform = 0;
};

struct AthlTypeInfo {
    std::uint8_t athlDifficulty = 0;
    std::uint8_t athlCategory = 0;  // the row of the table of trials
    std::uint8_t state = 0;         // 0 open, 1 won, 2 given up
    std::string award;              // "9017:2" is two pieces of item 9017
};

// The daily challenges of the arena.
struct ArenaNewFightInfo {
    std::uint8_t athlPhy = 0;  // stamina
    std::uint8_t maxPhy = 0;
    std::uint8_t winNum = 0;  // opponents still to beat
    std::uint8_t state = 0;   // 0 while a trial is chosen, 1 while its opponents are fought
    std::uint8_t athlDifficulty = 0;
    std::uint8_t athlCategory = 0;
    std::string award;
    std::list<AthlTypeInfo> athlTypeInfoList;
    std::list<FightInfo2> athlRivalInfoList;
};

struct ArenaInfoStruct {
    std::uint8_t winNum = 0;  // comes with fightInfoList
    ArenaBaseInfo arenaBaseInfo;
    ArenaNewFightInfo arenaNewFightInfo;
    std::list<RankInfo> rankInfoList;
    std::list<ArenaInfo> playerList;
    std::list<ReportInfo> reportInfoList;
    std::list<FightInfo> fightInfoList;
};
