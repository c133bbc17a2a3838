#pragma once
#include "base/Geometry.h"

class Node;
class Sprite;

// What several pages of the tavern draw alike.
namespace hotel {

// The face of a card of the offer; fighter 0 has been recruited.
Sprite* card(int fighterId);

// Of names in the roster.
Colour classColour(int fighterClass);
// Lays the roster's frame around a picture or a button.
void addFrame(Node* picture);

}  // namespace hotel
