#pragma once
#include <memory>
#include <vector>

#include "base/Geometry.h"

class Texture;
struct SDL_Renderer;

enum class Blend { Normal, Add };

// Turns what the nodes draw into few calls: neighbouring quads of one texture go out together.
// Without a device (null) everything is accepted and nothing is shown.
class Renderer {
public:
    explicit Renderer(SDL_Renderer* device);
    ~Renderer();

    // The device of the newest renderer; null before there is a window.
    static SDL_Renderer* currentDevice();

    // The scale and place of the stage in the frame.
    void begin(Rect viewport, float scale, Size stage);
    void end();

    // A part of the texture (pixels, y down) on a box in the space of `at`. A negative width or height mirrors.
    void quad(const Texture* texture, const Rect& part, const Rect& box, const Affine& at, Colour colour,
              Blend blend = Blend::Normal);
    // The same for a part stored turned by 90 degrees clockwise; it has the size of the upright picture.
    void turnedQuad(const Texture* texture, const Rect& part, const Rect& box, const Affine& at, Colour colour);
    void fill(const Rect& box, const Affine& at, Colour colour);

    // The nearest place on whole pixels, at which small text stays sharp. Scaled or turned ones come back unchanged.
    Affine onWholePixels(const Affine& at) const;

    // Clips nest; each is the upright box around the transformed rectangle.
    void pushClip(const Rect& box, const Affine& at);
    void popClip();

    // Calls to the device in the last frame.
    int getCallCount() const { return calls_; }

private:
    struct Batch;
    // The texture's corners belong to the box's lower left, lower right, upper left and upper right.
    void add(const Texture* texture, const Point (&corners)[4], const Rect& box, const Affine& at, Colour colour,
             Blend blend);
    void flush();
    void applyClip();

    SDL_Renderer* device_;
    std::unique_ptr<Batch> batch_;
    Affine toFrame_;
    std::vector<Rect> clips_;  // pixels, y down; the last one counts
    int calls_ = 0;
};
