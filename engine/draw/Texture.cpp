/*
 * Holds pictures as premultiplied pixels until device() first finds a graphics device, then moves
 * them there. The cache in textures owns the loaded pictures and has no lock, so it belongs to the
 * main thread. The loader's thread reads and decodes files and hands the surfaces to the main
 * thread, which puts them into the cache.
 */
#include "draw/Texture.h"

#include <SDL.h>
#include <SDL_image.h>

#include <condition_variable>
#include <map>
#include <mutex>
#include <set>
#include <thread>

#include "base/Complain.h"
#include "base/Log.h"
#include "draw/Renderer.h"
#include "files/Files.h"
#include "time/Background.h"
#include "time/FrameLoop.h"

namespace {
// The only one that SDL_PremultiplyAlpha knows.
constexpr Uint32 pixelFormat = SDL_PIXELFORMAT_ARGB8888;

// A copy in the form in which the device gets it: premultiplied. On any thread.
SDL_Surface* prepared(SDL_Surface* surface) {
    SDL_Surface* copy = surface ? SDL_ConvertSurfaceFormat(surface, pixelFormat, 0) : nullptr;
    if (copy)
        SDL_PremultiplyAlpha(copy->w, copy->h, pixelFormat, copy->pixels, copy->pitch, pixelFormat, copy->pixels,
                             copy->pitch);
    return copy;
}
}  // namespace

Texture::Texture(SDL_Surface* surface) : pixels_(prepared(surface)) {
    // Kept apart from the pixels, since device() frees those and getSize() must still answer.
    if (pixels_) size_ = Size(float(pixels_->w), float(pixels_->h));
}

Texture::Texture(Size size)
    : pixels_(SDL_CreateRGBSurfaceWithFormat(0, int(size.width), int(size.height), 32, pixelFormat)), size_(size) {}

Texture::~Texture() {
    SDL_FreeSurface(pixels_);
    if (device_) SDL_DestroyTexture(device_);
}

// Without a device the pixels stay and a later call tries again. With one there is a single
// attempt: the pixels are freed even if it fails, so the failure is logged once and later calls
// return null.
SDL_Texture* Texture::device() const {
    if (device_ || !pixels_ || !Renderer::currentDevice()) return device_;
    device_ =
        SDL_CreateTexture(Renderer::currentDevice(), pixelFormat, SDL_TEXTUREACCESS_STATIC, pixels_->w, pixels_->h);
    if (!device_) {
        logLine("No room for a picture of %d x %d: %s", pixels_->w, pixels_->h, SDL_GetError());
    } else {
        SDL_SetTextureScaleMode(device_, SDL_ScaleModeLinear);
        SDL_UpdateTexture(device_, nullptr, pixels_->pixels, pixels_->pitch);
    }
    SDL_FreeSurface(pixels_);
    pixels_ = nullptr;
    return device_;
}

void Texture::write(SDL_Surface* surface, int x, int y) {
    SDL_Surface* piece = prepared(surface);
    if (!piece) return;
    SDL_Rect place{x, y, piece->w, piece->h};
    if (device_) {
        SDL_UpdateTexture(device_, &place, piece->pixels, piece->pitch);
    } else if (pixels_) {
        // The piece has to replace the old pixels, transparent ones included. Blending would mix
        // it with them by its alpha.
        SDL_SetSurfaceBlendMode(piece, SDL_BLENDMODE_NONE);
        SDL_BlitSurface(piece, nullptr, pixels_, &place);
    }
    SDL_FreeSurface(piece);
}

namespace textures {
namespace {
// By full path, so that a picture downloaded over an older one is seen. Never destroyed: at exit the device goes first.
std::map<std::string, RefPtr<Texture>>& cache() {
    static auto* all = new std::map<std::string, RefPtr<Texture>>;
    return *all;
}

// On any thread; null when missing or broken.
SDL_Surface* decode(const std::string& path) {
    auto bytes = files::read(path);
    if (!bytes) return nullptr;
    // The stream reads straight from bytes, which must live until the picture is decoded. The 1
    // makes SDL_image close the stream.
    return IMG_Load_RW(SDL_RWFromConstMem(bytes->data(), int(bytes->size())), 1);
}

// Takes over the surface and frees it. A failure is not cached, so the next load() tries the file
// again, while the set of names holds the complaint back.
Texture* keep(const std::string& name, const std::string& path, SDL_Surface* surface) {
    if (!surface) {
        static auto* told = new std::set<std::string>;
        if (told->insert(name).second)
            complain(files::exists(name) ? "Picture \"%s\" cannot be read." : "Picture \"%s\" is missing.",
                     name.c_str());
        return nullptr;
    }
    auto texture = RefPtr<Texture>::adopt(new Texture(surface));
    SDL_FreeSurface(surface);
    return cache()[path] = texture;
}

// One thread reads pictures, list after list.
class Loader {
public:
    struct Task {
        std::vector<std::string> names;
        std::function<void()> done;
    };

    // A stop is noticed between two pictures, and done is then not called. Otherwise done is
    // queued after the pictures, so it relies on the main thread taking them in order.
    static void read(Task& task, std::stop_token stop = {}) {
        for (const auto& name : task.names) {
            if (stop.stop_requested()) return;
            std::string path = files::fullPath(name);
            SDL_Surface* surface = decode(path);
            // The main thread may have loaded the same picture in the meantime, so the cache is
            // asked again. Both branches free the surface.
            FrameLoop::get().runOnMainThread([name, path, surface] {
                if (cache().contains(path))
                    SDL_FreeSurface(surface);
                else
                    keep(name, path, surface);
            });
        }
        if (task.done) FrameLoop::get().runOnMainThread(std::move(task.done));
    }

    static Loader& get() {
        static Loader loader;
        return loader;
    }

    void add(Task task) {
        std::lock_guard lock(mutex_);
        tasks_.push_back(std::move(task));
        wake_.notify_one();
    }

private:
    Loader() {
        FrameLoop::get();                       // remembers the thread that makes it as the main one
        IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);  // not safe on two threads at once
        thread_ = std::jthread([this](std::stop_token stop) { run(stop); });
    }

    void run(std::stop_token stop) {
        for (;;) {
            Task task;
            {
                std::unique_lock lock(mutex_);
                // False means a stop with no tasks left. If tasks remain after a stop, it returns
                // true and read() gives up before their first picture.
                if (!wake_.wait(lock, stop, [this] { return !tasks_.empty(); })) return;
                task = std::move(tasks_.front());
                tasks_.erase(tasks_.begin());
            }
            // Outside the lock, so that add() need not wait while pictures are decoded.
            read(task, stop);
        }
    }

    std::mutex mutex_;
    std::condition_variable_any wake_;
    std::vector<Task> tasks_;
    // Declared last and so destroyed first: it is stopped and joined while the mutex and the tasks
    // still exist.
    std::jthread thread_;
};
}  // namespace

// Reads and decodes at once on the calling thread if the picture is not cached. The cache owns the
// result, so whoever keeps it beyond a removeUnused() needs a reference of their own.
Texture* load(const std::string& name) {
    std::string path = files::fullPath(name);
    auto found = cache().find(path);
    return found != cache().end() ? found->second.get() : keep(name, path, decode(path));
}

bool isLoaded(const std::string& name) {
    return cache().contains(files::fullPath(name));
}

void loadInBackground(std::vector<std::string> names, std::function<void()> done) {
    // If no name is left, the task is still queued, so done comes later and not inside this call.
    std::erase_if(names, isLoaded);
    Loader::Task task{std::move(names), std::move(done)};
    // Without a display, pictures are read between two frames and not by the loader's thread.
    if (background::isHeld())
        background::start([task]() mutable { Loader::read(task); });
    else
        Loader::get().add(std::move(task));
}

void removeUnused() {
    std::erase_if(cache(), [](const auto& entry) { return entry.second->getRefCount() == 1; });
}
}  // namespace textures
