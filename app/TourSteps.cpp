#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <random>

#include "app/Hand.h"
#include "app/Tour.h"
#include "app/Window.h"
#include "input/Keys.h"
#include "input/Touches.h"
#include "scene/Stage.h"

using tour::numbers;

namespace {

void tap(const std::string& rest) {
    if (!rest.starts_with('"')) {
        auto at = numbers(rest, 2);
        return hand::tap(Point(at[0], at[1]));
    }
    if (!hand::tap(tour::words(rest)[0])) throw StepFailed("nothing in sight shows it");
}

void drag(const std::string& rest) {
    auto at = numbers(rest, 4);
    hand::drag({at[0], at[1]}, {at[2], at[3]});
}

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
    else
        throw StepFailed("no such key");
    hand::wait(1);
}

void waitText(const std::string& rest) {
    auto words = tour::words(rest);
    if (words.empty()) throw StepFailed("it takes a text");
    tour::waitUntil([&] { return hand::find(words[0]); },
                    words.size() > 1 ? std::strtof(words[1].c_str(), nullptr) : 10, "the text");
}

// One gesture a frame, the same for the same seed.
void monkey(const std::string& rest) {
    auto arguments = numbers(rest, 2);
    std::mt19937 random{unsigned(arguments[1])};
    Size stage = Stage::get().getSize();
    auto somewhere = [&] {
        float x = float(random() % 1000) / 1000 * stage.width, y = float(random() % 1000) / 1000 * stage.height;
        return Point(x, y);
    };
    for (int i = 0; i < int(arguments[0]); ++i) {
        unsigned gesture = random() % 20;
        if (gesture == 0) {
            keys::back();
        } else {
            Point from = somewhere(), to = gesture < 5 ? somewhere() : from;
            touches::began(0, from);
            if (to != from) {
                touches::moved(0, (from + to) * 0.5f);
                touches::moved(0, to);
            }
            touches::ended(0, to);
        }
        hand::wait(1);
    }
}

void shot(const std::string& path) {
    std::error_code failure;
    std::filesystem::create_directories(std::filesystem::path(path).parent_path(), failure);
    if (!Window::get() || !Window::get()->savePicture(path)) throw StepFailed("no picture");
}

void tree(const std::string& path) {
    if (!(std::ofstream(path) << Stage::get().describe())) throw StepFailed("the file cannot be written");
}

const TourStep steps[] = {
    {"tap", tap},
    {"drag", drag},
    {"type", type},
    {"key", key},
    {"wait", [](const std::string& rest) { hand::wait(int(numbers(rest, 1)[0])); }},
    {"wait text", waitText},
    {"monkey", monkey},
    {"shot", shot},
    {"tree", tree},
};

}  // namespace
