#pragma once
#include <functional>
#include <string>

#include "base/Geometry.h"
#include "tools/Folders.h"

// What the program was started with.
struct Options {
    std::string package = buildFolder() + "/package/";
    std::string data = buildFolder() + "/data/";  // the writable directory
    std::string service;                          // address of the web service
    Size size{960, 640};                          // of the window, in pixels
    int frames = 0;                               // then stop; 0: never
    std::string shot, tree, tour;
    bool realtime = false;

    static Options& get();
};

// An option of a later part of the program registers itself from that part's own file:
//   static const Option login("--login", "NAME", "logs in at once", [](const std::string& name) { … });
// Without an argument's name it takes none. The function answers false when it cannot use what it is given.
struct Option {
    Option(std::string name, std::string argument, std::string help, std::function<bool(const std::string&)> take);
};

void listOptions();
// False, with the reason on the log, when the program should not start.
bool readOptions(int count, char** arguments);
