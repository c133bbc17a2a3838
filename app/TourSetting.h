#pragma once

// What a tour finds when it begins: its options, an empty folder, a device on which the game is installed, and servers
// of its own.
namespace tour {
// The options of the tour's first line, of TOUR_SIZE and TOUR_DELAY; those of the command line go before all. Then makes
// the tour's folder anew, with the writable directory and the log in it. False, with the reason told, when it cannot start.
bool prepare(int count, char** arguments);

// They run until the process is gone. False when they cannot listen.
bool startServers(bool inLockstep);
// How long the game server's answers take, in seconds.
float answerDelay();
}  // namespace tour
