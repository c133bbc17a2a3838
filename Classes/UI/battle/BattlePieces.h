#pragma once
#include <cstdint>
#include <string>

class Layer;
class Sprite;

// What the playback, its figures and its result share.

// The result of a battle that the player has won.
constexpr int victory = 1;

// Somebody's words in a bubble, placed by its lower-left corner. It goes by itself after that many seconds.
Layer* speechBubble(const std::string& text, float seconds);

// The name of a skill as a picture. Null while it is still being downloaded.
Sprite* skillPicture(int skillId);

// A maximum of 0 means a full bar for whoever is alive.
int hpPercent(std::uint32_t now, std::uint32_t maximum);
