#pragma once
#include "devserver/replies/Rooms.h"

namespace devserver {

struct Request;

// The server takes the player onto the map after so many seconds. Neighbours are there and fly about for a minute.
void enterRoom(Request& request, replies::Room room, float seconds);

}  // namespace devserver
