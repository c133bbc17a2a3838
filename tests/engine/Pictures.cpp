/*
 * Paints letter pictures as PNG files, writes text files and reads back the colour at a place on
 * the stage as a letter. Both kinds of file go through pathOf, which makes a temporary folder on
 * first use and names it the package directory, so the engine finds them by plain names.
 */
#include "Pictures.h"

#include <SDL.h>
#include <SDL_image.h>

#include <filesystem>
#include <map>

#include "app/Window.h"
#include "files/Files.h"

namespace pictures {
namespace {
const std::map<char, Colour> colours{
    {'r', {255, 0, 0}}, {'g', {0, 255, 0}}, {'b', {0, 0, 255}}, {'w', {255, 255, 255}}, {'k', {0, 0, 0}}};

// The folder is made once, by the first call, and removed with its contents when the program ends.
// Names may contain folders, such as effect/dot.png.
std::string pathOf(const std::string& name) {
    static const std::string folder = [] {
        std::string made = (std::filesystem::temp_directory_path() / "picturesXXXXXX").string();
        std::string package = std::string(mkdtemp(made.data())) + "/";
        files::setPackageDirectory(package);
        std::atexit([] { std::filesystem::remove_all(files::getPackageDirectory()); });
        return package;
    }();
    std::filesystem::create_directories(std::filesystem::path(folder + name).parent_path());
    return folder + name;
}
}  // namespace

void paint(const std::string& name, const std::vector<std::string>& rows, int cell) {
    // The first row sets the width, so there must be at least one, and what longer rows have
    // beyond it is cut off.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, int(rows[0].size()) * cell, int(rows.size()) * cell, 32,
                                                          SDL_PIXELFORMAT_RGBA32);
    for (int y = 0; y < int(rows.size()); ++y) {
        for (int x = 0; x < int(rows[y].size()); ++x) {
            auto found = colours.find(rows[y][x]);
            SDL_Rect place{x * cell, y * cell, cell, cell};
            // What nobody may see is white.
            Colour colour = found == colours.end() ? Colour(255, 255, 255, 0) : found->second;
            SDL_FillRect(surface, &place, SDL_MapRGBA(surface->format, colour.r, colour.g, colour.b, colour.a));
        }
    }
    IMG_SavePNG(surface, pathOf(name).c_str());
    SDL_FreeSurface(surface);
}

void write(const std::string& name, const std::string& text) {
    files::write(pathOf(name), text);
}

char at(Point onStage) {
    Colour colour = Window::open({960, 640})->colourAt(onStage);
    // Only an exact match counts, so a blended edge gives no letter.
    for (const auto& [letter, one] : colours)
        if (one == colour) return letter;
    return '?';
}

}  // namespace pictures
