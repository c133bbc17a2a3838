/*
 * Takes the program from its arguments to its exit code: options, directories, window, servers,
 * game, then frames until the tour or the frame loop ends. The stages build on each other, and one
 * that fails before the game runs ends the program with 1. What --shot and --tree ask for is made
 * last, from the final state.
 */
#include "app/Program.h"

#include <filesystem>
#include <string_view>

#include "app/Frames.h"
#include "app/GameStart.h"
#include "app/Options.h"
#include "app/Tour.h"
#include "app/TourReport.h"
#include "app/TourSetting.h"
#include "app/Window.h"
#include "base/Log.h"
#include "files/Files.h"
#include "time/FrameLoop.h"

// A tour has taken the log off the terminal.
static int cannotStart() {
    tourReport::tellFailure("the program cannot start");
    return 1;
}

int runProgram(int count, char** arguments) {
    if (count == 2 && std::string_view(arguments[1]) == "--help") return listOptions(), 0;
    if (!readOptions(count, arguments)) return 1;
    const Options& options = Options::get();
    if (!options.tour.empty() && !tour::prepare(count, arguments)) return 1;
    // Given an error code, these filesystem calls report failure through it instead of throwing.
    std::error_code failure;
    if (!std::filesystem::is_directory(options.package, failure)) {
        logLine("There is no game package in \"%s\".", options.package.c_str());
        return cannotStart();
    }
    std::filesystem::create_directories(options.data, failure);
    // A directory that already exists is no failure.
    if (failure) {
        logLine("The writable directory \"%s\" cannot be made.", options.data.c_str());
        return cannotStart();
    }
    files::setPackageDirectory(options.package);
    files::setWritableDirectory(options.data);

    Window* window = Window::open(options.size);
    if (!window) return cannotStart();
    if (window->isOffscreen() && options.tour.empty() && !options.frames)
        logLine("No display, so no window. --tour tests/tours/home.tour leaves pictures in build/pictures/home/.");
    const bool hurries = window->isOffscreen() && !options.realtime;
    frames::setPace(hurries ? 10 : 1);
    frames::setLimit(options.frames);
    // A tour starts its own servers only when no --service was given.
    if (!options.tour.empty() && options.service.empty() && !tour::startServers(hurries)) return cannotStart();
    if (!startGame()) return cannotStart();

    bool sound = true;
    if (!options.tour.empty())
        sound = tour::run(options.tour);
    else
        while (!FrameLoop::get().hasEnded()) frames::next();

    // These two are the caller's files, not the tour's.
    const auto absolute = [](const std::string& name) { return std::filesystem::absolute(name).string(); };
    // The step stands left of && so that it runs even after a failed tour, whose failure still
    // decides the result.
    if (!options.shot.empty()) sound = tour::runStep("shot " + absolute(options.shot)) && sound;
    if (!options.tree.empty()) sound = tour::runStep("tree " + absolute(options.tree)) && sound;
    return sound ? 0 : 1;
}
