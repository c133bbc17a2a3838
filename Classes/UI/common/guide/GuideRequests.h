#pragma once

namespace newbie {

// Notes on the server that the player has done a step of the tutorial. Has no answer.
void requestStepNoted(int step);

}  // namespace newbie
