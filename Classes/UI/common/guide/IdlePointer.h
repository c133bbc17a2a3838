#pragma once

// Where a pointer shows the next step to a player who does nothing, as long as no tutorial runs: on the TaskPanel, or
// at the end of the StripPanel.
enum class IdlePointer : int { Nowhere = 0, Tracker = 1, Strip = 2 };

void moveIdlePointer(IdlePointer to);
