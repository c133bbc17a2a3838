#pragma once
#include <cstdint>
#include <optional>
#include <string>

struct BossInfo;

// What the day offers and how much of it is left.
namespace ActivityRules {

// What earns activity points, by its row in the table of their tasks.
enum Deed {
    Practise = 1,
    Brew,
    VisitTavern,
    BuyBook,
    Enhance,
    UseBag,
    Purify,
    Buy,
    StayOnline,
    LogIn,
    Trial = 14,
    Sect = 101,
    Yamen,
    ClanErrand,
    Copy = 105,
    Formation,
    IdleFight,
    PracticeSpeedUp,
    TeamCopy,
};

// How many of the daily activities are due now.
int countDue();
// The boxes of the activity points count from 0.
int pointsForAward(int box);
bool isAwardTaken(int box);
int countReachedAwards();
// Rewards for activity points that the player has reached and not taken.
int countUnclaimedAwards();

// The first boss that can be fought now, rather one whose monster is known.
std::optional<BossInfo> activeBoss();

// The world boss appears when so many souls are gathered.
constexpr std::uint32_t soulsForBoss = 10;

// The monster that suits the player for idle fights.
int hookMonster();

// What goes on at this time of the day, by the server's clock.
enum class Window { None, MorningBoss, AfternoonBoss, CampWar, ClanWar };
Window currentWindow();
Window windowAt(int secondOfDay);

// In seconds of the day; the end lies outside.
struct Hours {
    int begin = 0, end = 0;
};
Hours hoursOf(Window window);
// "10:30", and "10:30-11:30".
std::string beginOf(Window window);
std::string timesOf(Window window);

}  // namespace ActivityRules
