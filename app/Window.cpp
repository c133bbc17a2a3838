/*
 * Opens an SDL window or a drawing surface in memory, feeds its events to the game and reads
 * pictures back from it. The frame loop draws through one of two renderers: the real one, whose
 * result is presented, or offscreen the blind one, which spares the work of making pixels.
 * Pictures and colour samples draw the stage once more with the real renderer, so they work in
 * both cases. Everything reaches the window through one static pointer, which is set only when
 * opening has succeeded.
 */
#include "app/Window.h"

#include <SDL.h>
#include <SDL_image.h>

#include <cstdlib>

#include "app/GameStart.h"
#include "base/Log.h"
#include "draw/Renderer.h"
#include "input/Keys.h"
#include "input/Touches.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"

namespace {
// Without a display everything is drawn into memory, by one thread. Silence is a driver too: with none, sounds would
// never end.
void goOffscreen() {
    // The video driver is overwritten, since the one named there may just have failed. The other
    // two settings are kept if the environment already has them.
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    setenv("LP_NUM_THREADS", "1", 0);
}

// Return and backspace are handled here because SDL does not deliver them as typed text. Other
// keys do nothing here; their characters arrive as SDL_TEXTINPUT.
void pressKey(SDL_Keycode key) {
    switch (key) {
        case SDLK_ESCAPE:
        case SDLK_AC_BACK:
            return keys::back();
        case SDLK_MENU:
            return keys::menu();
        case SDLK_RETURN:
        case SDLK_KP_ENTER:
            return keyboard::type("\n");
        case SDLK_BACKSPACE:
            return keyboard::backspace();
    }
}

Size sizeOf(SDL_Renderer* device) {
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(device, &width, &height);
    return {float(width), float(height)};
}

Window* one = nullptr;
}  // namespace

Window* Window::get() {
    return one;
}

Window* Window::open(Size pixels) {
    if (one) return one;

    // A driver named in the environment counts as a display and is tried first; memory is then the
    // second attempt.
    if (!std::getenv("SDL_VIDEODRIVER") && !std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY")) goOffscreen();
    if (SDL_Init(SDL_INIT_VIDEO) != 0) {
        logLine("No display: %s. Drawing into memory.", SDL_GetError());
        goOffscreen();
        if (SDL_Init(SDL_INIT_VIDEO) != 0) return nullptr;
    }
    SDL_Window* window = SDL_CreateWindow("client", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(pixels.width),
                                          int(pixels.height), SDL_WINDOW_RESIZABLE);
    SDL_Renderer* device = window ? SDL_CreateRenderer(window, -1, 0) : nullptr;
    if (!device) {
        logLine("No window: %s", SDL_GetError());
        return nullptr;
    }
    // SDL may begin with text input switched on. It is put off here, and readInput switches it on
    // when something takes text.
    SDL_StopTextInput();

    // Set only after window and renderer exist, so a failed open leaves get() null and a later
    // call tries again.
    one = new Window;
    one->window_ = window;
    // The newest renderer's device is the one that pictures go to.
    one->blind_ = std::make_unique<Renderer>(nullptr);
    one->renderer_ = std::make_unique<Renderer>(device);
    one->offscreen_ = std::string(SDL_GetCurrentVideoDriver()) == "offscreen";
    Stage::get().setFrameSize(sizeOf(device));
    FrameLoop::get().setDrawing([device] {
        // Nobody looks, until a picture is taken.
        if (one->offscreen_) return Stage::get().draw(*one->blind_);
        one->draw();
        SDL_RenderPresent(device);
    });
    return one;
}

void Window::draw() {
    Stage::get().draw(*renderer_);
}

void Window::readInput() {
    // A text client gets the system's input methods, and nobody else is bothered by them.
    if (bool typing = keyboard::getClient(); typing != bool(SDL_IsTextInputActive()))
        typing ? SDL_StartTextInput() : SDL_StopTextInput();

    // SDL gives places in the window, while touches are told in coordinates of the stage.
    auto place = [](int x, int y) { return Stage::get().fromFrame(Point(float(x), float(y))); };
    // Empties the queue at each call. The left mouse button plays the part of finger 0.
    for (SDL_Event event; SDL_PollEvent(&event);) {
        switch (event.type) {
            case SDL_QUIT:
                FrameLoop::get().end();
                break;
            case SDL_MOUSEBUTTONDOWN:
                if (event.button.button == SDL_BUTTON_LEFT) touches::began(0, place(event.button.x, event.button.y));
                break;
            case SDL_MOUSEMOTION:
                // A finger moves only while it is down, so motion without the left button is
                // dropped.
                if (event.motion.state & SDL_BUTTON_LMASK) touches::moved(0, place(event.motion.x, event.motion.y));
                break;
            case SDL_MOUSEBUTTONUP:
                if (event.button.button == SDL_BUTTON_LEFT) touches::ended(0, place(event.button.x, event.button.y));
                break;
            case SDL_KEYDOWN:
                pressKey(event.key.keysym.sym);
                break;
            case SDL_TEXTINPUT:
                keyboard::type(event.text.text);
                break;
            case SDL_WINDOWEVENT:
                switch (event.window.event) {
                    case SDL_WINDOWEVENT_SIZE_CHANGED:
                        Stage::get().setFrameSize(sizeOf(SDL_GetRenderer(window_)));
                        break;
                    case SDL_WINDOWEVENT_MINIMIZED:
                        sendGameToBackground();
                        break;
                    case SDL_WINDOWEVENT_RESTORED:
                        bringGameToForeground();
                        break;
                }
                break;
        }
    }
}

// The caller must free the surface. The pixels are read straight after drawing and before any
// present, because a renderer's back buffer need not keep its content after that. Offscreen this
// is also where the pixels are made at all.
SDL_Surface* Window::picture() {
    draw();
    SDL_Renderer* device = SDL_GetRenderer(window_);
    Size size = sizeOf(device);
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormat(0, int(size.width), int(size.height), 32, SDL_PIXELFORMAT_RGBA32);
    SDL_RenderReadPixels(device, nullptr, SDL_PIXELFORMAT_RGBA32, surface->pixels, surface->pitch);
    return surface;
}

bool Window::savePicture(const std::string& path) {
    SDL_Surface* surface = picture();
    // The window's own alpha is nothing to look through.
    SDL_Surface* opaque = SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_RGB24, 0);
    // IMG_SavePNG gives 0 for success.
    bool saved = IMG_SavePNG(opaque, path.c_str()) == 0;
    if (!saved) logLine("Picture \"%s\" cannot be written: %s", path.c_str(), SDL_GetError());
    SDL_FreeSurface(opaque);
    SDL_FreeSurface(surface);
    return saved;
}

Colour Window::colourAt(Point onStage) {
    Point at = Stage::get().toFrame(onStage);
    int x = int(at.x), y = int(at.y);
    SDL_Surface* surface = picture();
    Colour colour = Colour::black;
    // A point outside the picture gives black instead of reading beyond the surface.
    if (x >= 0 && y >= 0 && x < surface->w && y < surface->h) {
        // Rows are pitch bytes apart, which may be more than four times the width. With a pitch of
        // 400, the pixel at x 3, y 2 begins at byte 812, and RGBA32 puts red, green and blue first
        // on every machine.
        const Uint8* pixel = static_cast<Uint8*>(surface->pixels) + y * surface->pitch + x * 4;
        colour = {pixel[0], pixel[1], pixel[2]};
    }
    SDL_FreeSurface(surface);
    return colour;
}
