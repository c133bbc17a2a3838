#pragma once
#include <vector>

#include "base/Geometry.h"

class Texture;
struct SDL_Renderer;

enum class Blend { Normal, Add };

// Turns what the nodes draw into few calls: neighbouring quads of one texture go out together.
class Renderer {
public:
    explicit Renderer(SDL_Renderer* device);
    ~Renderer();

    // The scale and place of the stage in the frame.
    void begin(Rect viewport, float scale, Size stage);
    void end();

    // A part of the texture (pixels, y down) on a box in the space of `at`.
    void quad(const Texture* texture, const Rect& part, const Rect& box, const Affine& at, Colour colour,
              Blend blend = Blend::Normal);
    // The same part stored turned by 90 degrees clockwise.
    void turnedQuad(const Texture* texture, const Rect& part, const Rect& box, const Affine& at, Colour colour,
                    Blend blend = Blend::Normal);
    void fill(const Rect& box, const Affine& at, Colour colour);

    // Clips nest; each is the upright box around the transformed rectangle.
    void pushClip(const Rect& box, const Affine& at);
    void popClip();

    SDL_Renderer* device() const { return device_; }
    int getCallCount() const { return calls_; }

private:
    struct Corner {
        float x, y, u, v;
    };
    void add(const Texture* texture, const Corner (&corners)[4], Colour colour, Blend blend);
    void flush();

    SDL_Renderer* device_;
    struct Batch;
    Batch* batch_;
    float scale_ = 1;
    Point origin_;
    std::vector<Rect> clips_;
    int calls_ = 0;
};
