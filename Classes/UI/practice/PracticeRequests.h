#pragma once

// Asks how the player's practice stands. The scene opens the right dialog on the answer.
void requestPractice();
