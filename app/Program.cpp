#include "app/Program.h"

#include "base/Log.h"

int runProgram(int, char**) {
    logLine("The window comes next.");
    return 0;
}
