#pragma once

// The desktop program behind main(), for tests too: reads the options, opens the window and runs the frame loop.
int runProgram(int count, char** arguments);
