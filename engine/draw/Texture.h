#pragma once
#include <functional>
#include <string>
#include <vector>

#include "base/Geometry.h"
#include "base/RefPtr.h"

struct SDL_Texture;
struct SDL_Surface;

// A picture for the graphics device. It goes there when it is first drawn, so it can be made before there is a window.
class Texture : public Ref {
public:
    // Takes the surface's pixels; the surface stays the caller's.
    explicit Texture(SDL_Surface* surface);
    // Transparent, to be written piece by piece.
    explicit Texture(Size size);
    ~Texture() override;
    Texture(const Texture&) = delete;

    // Replaces a part. x and y are pixels, y down; the surface must fit.
    void write(SDL_Surface* surface, int x, int y);

    Size getSize() const { return size_; }
    // Null without a window.
    SDL_Texture* device() const;

private:
    mutable SDL_Surface* pixels_ = nullptr;  // until they are on the device
    mutable SDL_Texture* device_ = nullptr;
    Size size_;
};

// Pictures by name, loaded once. Loaders go by content, not by file ending.
namespace textures {
// Null when missing or broken; logged once for each name.
Texture* load(const std::string& name);
bool isLoaded(const std::string& name);
// Reads in the background and tells on the main thread, one frame or more later, when all are done.
void loadInBackground(std::vector<std::string> names, std::function<void()> done);
// Those that nothing but the cache holds.
void removeUnused();
}  // namespace textures
