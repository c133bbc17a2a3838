#pragma once

// What a phone's operating system tells an app about its life, told by the desktop program.
bool startGame();
void sendGameToBackground();
void bringGameToForeground();
