#pragma once

class Node;

// Before a dialog opens because the player has landed: closes those that he has opened on the way. Their pages would
// lie hidden under the new one and still take its touches.
void makeRoomForArrival(Node* scene);
