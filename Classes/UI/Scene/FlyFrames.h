#pragma once
#include "base/Geometry.h"

class Sprite;

// How flying avatars look on all maps. Models 0 to 5 have a row of pictures for flying up and one for flying down, both
// to the left; to the right they are mirrored.
namespace flyFrames {

enum Heading { LeftUp = 1, LeftDown = 2, RightDown = 3, RightUp = 4 };
// Straight up counts as right.
Heading headingOf(Point from, Point to);
bool isMirrored(int heading);
bool isSameRow(int one, int other);

// Shows the first picture for the heading and starts its endless animation in place of what ran on the sprite.
void play(Sprite* avatar, int model, int heading);

}  // namespace flyFrames
