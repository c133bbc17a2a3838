#pragma once
#include <ctime>
#include <string>

// What the clan's screens say about times and levels.
namespace clan {

// By the calendar, not by the time that has passed: the last day of December is a year ago in January.
std::string lastOnlineText(std::time_t then, std::time_t now);
// "09:05   02-03"
std::string logTimeText(std::time_t time);

// The lines that describe a science or a skill at a level.
struct LevelTexts {
    std::string name, need, effect, nextEffect;
};
LevelTexts scienceTexts(int science, int level);
LevelTexts skillTexts(int skill, int level);

}  // namespace clan
