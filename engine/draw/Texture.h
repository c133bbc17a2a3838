#pragma once
#include <functional>
#include <string>
#include <vector>

#include "base/Geometry.h"
#include "base/RefPtr.h"

struct SDL_Texture;
struct SDL_Surface;

// A picture on the graphics device.
class Texture : public Ref {
public:
    // Takes the surface's pixels; the surface stays the caller's.
    explicit Texture(SDL_Surface* surface);
    ~Texture() override;
    Size getSize() const { return size_; }
    SDL_Texture* device() const { return device_; }

private:
    SDL_Texture* device_ = nullptr;
    Size size_;
};

// Pictures by name, loaded once. Loaders go by content, not by file ending.
namespace textures {
// Null when missing or broken; logged once for each name.
Texture* load(const std::string& name);
bool isLoaded(const std::string& name);
// Reads in the background and tells on the main thread, one frame or more later, when all are done.
void loadInBackground(std::vector<std::string> names, std::function<void()> done);
void remove(const std::string& name);
void removeUnused();
}  // namespace textures
