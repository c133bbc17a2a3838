#pragma once

class GSBData;

// The bracket of the cross-server tournament.
namespace KnockOut {

// Works out who goes on in a group, 1 or 2, as far as its matches have been fought and may be shown.
void updatePlayerLiminateByRound(GSBData& data, int group);

}  // namespace KnockOut
