#pragma once

namespace devserver {

struct Request;

// The player has gone to a building. On the battlefield he is told of the war; anywhere else he has left it.
void moveInCampWar(Request& request, int building);

}  // namespace devserver
