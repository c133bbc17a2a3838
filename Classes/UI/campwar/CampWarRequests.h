#pragma once

namespace campWar {

void requestJoin();
void requestLeave();

}  // namespace campWar
