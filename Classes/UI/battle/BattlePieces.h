#pragma once
#include <cstdint>
#include <string>

class Layer;

// What the playback, its figures and its result share.

// Somebody's words in a bubble, placed by its lower-left corner. It goes by itself after that many seconds.
Layer* speechBubble(const std::string& text, float seconds);

// A maximum of 0 means a full bar for whoever is alive.
int hpPercent(std::uint32_t now, std::uint32_t maximum);
