#pragma once
#include <vector>

class SpriteButton;

// Those on whose middle a finger would reach neither them nor the list they are in. Real touches have effects, so they
// are tried in a forked copy of the program.
std::vector<SpriteButton*> outOfReach(const std::vector<SpriteButton*>& buttons);
