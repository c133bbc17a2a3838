/*
 * Provides a group of tour steps, each a name paired with a function that gets its text as one
 * string. They type, press keys, wait, take pictures, write the stage's description to a file or
 * send the game to the background for a while. A step that cannot do its work throws StepFailed,
 * and those that give the game input then wait one frame.
 */
#include <filesystem>
#include <fstream>

#include "app/Frames.h"
#include "app/GameStart.h"
#include "app/Hand.h"
#include "app/PictureCheck.h"
#include "app/Tour.h"
#include "app/Window.h"
#include "base/Complain.h"
#include "input/Keys.h"
#include "scene/Stage.h"

using tour::numbers;

namespace {

void type(const std::string& text) {
    if (!keyboard::getClient()) throw StepFailed("nothing takes typed text");
    keyboard::type(text);
    hand::wait(1);
}

void key(const std::string& name) {
    if (name == "back" || name == "escape")
        keys::back();
    else if (name == "menu")
        keys::menu();
    else if (name == "return")
        keyboard::type("\n");
    else if (name == "backspace")
        keyboard::backspace();
    else
        throw StepFailed("no such key");
    hand::wait(1);
}

// Both "home" and "home.png" give home.png, so the ending may be left out.
void shot(const std::string& name) {
    const std::string path = tour::pathOf(name.ends_with(".png") ? name : name + ".png");
    // With an error code, create_directories does not throw; a folder that is lacking shows up as
    // a failed save.
    std::error_code failure;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path(), failure);
    pictureCheck::settle();
    if (!Window::get() || !Window::get()->savePicture(path)) throw StepFailed("no picture");
    for (const std::string& finding : pictureCheck::findings()) complain("%s.", finding.c_str());
}

void tree(const std::string& name) {
    if (!(std::ofstream(tour::pathOf(name)) << Stage::get().describe())) throw StepFailed("the file cannot be written");
}

// In a window it takes as long as it says.
void sleep(const std::string& seconds) {
    sendGameToBackground();
    frames::skip(numbers(seconds, 1)[0]);
    bringGameToForeground();
    hand::wait(1);
}

const TourStep steps[] = {
    {"type", type}, {"key", key},   {"wait", [](const std::string& rest) { hand::wait(int(numbers(rest, 1)[0])); }},
    {"shot", shot}, {"tree", tree}, {"settle", [](const std::string&) { pictureCheck::settle(); }},
    {"sleep", sleep},
};

}  // namespace
