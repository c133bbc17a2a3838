#include "app/Program.h"

#include <filesystem>
#include <string_view>

#include "app/Frames.h"
#include "app/GameStart.h"
#include "app/Options.h"
#include "app/Tour.h"
#include "app/Window.h"
#include "base/Log.h"
#include "files/Files.h"
#include "time/FrameLoop.h"

int runProgram(int count, char** arguments) {
    if (count == 2 && std::string_view(arguments[1]) == "--help") return listOptions(), 0;
    if (!readOptions(count, arguments)) return 1;
    const Options& options = Options::get();
    std::error_code failure;
    if (!std::filesystem::is_directory(options.package, failure)) {
        logLine("There is no game package in \"%s\".", options.package.c_str());
        return 1;
    }
    std::filesystem::create_directories(options.data, failure);
    if (failure) {
        logLine("The writable directory \"%s\" cannot be made.", options.data.c_str());
        return 1;
    }
    files::setPackageDirectory(options.package);
    files::setWritableDirectory(options.data);

    Window* window = Window::open(options.size);
    if (!window || !startGame()) return 1;
    frames::setPace(window->isOffscreen() && !options.realtime ? 10 : 1);
    frames::setLimit(options.frames);

    bool sound = true;
    if (!options.tour.empty())
        sound = tour::run(options.tour);
    else
        while (!FrameLoop::get().hasEnded()) frames::next();

    if (!options.shot.empty()) sound = tour::runStep("shot " + options.shot) && sound;
    if (!options.tree.empty()) sound = tour::runStep("tree " + options.tree) && sound;
    return sound ? 0 : 1;
}
