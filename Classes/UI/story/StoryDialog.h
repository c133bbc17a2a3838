#pragma once
#include <string>

class Sprite;

// The panel in which somebody of a story speaks. Types 11 and 12 have a small portrait on the left or the right, 20 and
// 21 a large one, others none. Without a name the player speaks.
Sprite* storyDialog(const std::string& text, int headId, const std::string& name, int type);
// A bubble over somebody; kind 99 holds a map, any other nothing. It goes by itself.
Sprite* storyBubble(int kind);
