#pragma once
#include <memory>
#include <string>

#include "base/Geometry.h"

class Renderer;
struct SDL_Surface;
struct SDL_Window;

// The program's one window, or a picture in memory where there is no display. It stays open until the process is gone.
class Window {
public:
    // Opens it at the first call and makes it the place where frames are drawn. Null when that fails.
    static Window* open(Size pixels);
    // Null before that.
    static Window* get();

    bool isOffscreen() const { return offscreen_; }
    // Hands mouse, keys and typed text to the game.
    void readInput();

    // Draw what is on the stage now and look at it.
    bool savePicture(const std::string& path);
    Colour colourAt(Point onStage);

private:
    Window() = default;
    void draw();
    SDL_Surface* picture();

    SDL_Window* window_ = nullptr;
    // The second one visits the nodes and makes no pixels.
    std::unique_ptr<Renderer> renderer_, blind_;
    bool offscreen_ = false;
};
