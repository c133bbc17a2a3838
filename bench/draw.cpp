// What the scene graph costs: 2,000 turning sprites of one texture and 200 labels of ten characters, drawn by nodes and
// by a bare loop that fills two geometry calls.
#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "Benchmark.h"
#include "app/Window.h"
#include "draw/Label.h"
#include "draw/Renderer.h"
#include "draw/Sprite.h"
#include "scene/Scene.h"
#include "scene/Stage.h"

namespace {
// 200 labels of ten letters make 2,000 quads, as many as there are sprites.
constexpr int spriteCount = 2000, labelCount = 200, letters = 10, fontSize = 20;
constexpr float side = 32;

// The steps 37 and 53 share no factor with 960 and 640, so the sprites scatter over the window and
// an x comes back only after 960 sprites. Sprite 26 lands at (2, 98).
Point placeOfSprite(int i) {
    return {float(i * 37 % 960), float(i * 53 % 640)};
}
// Four columns, 240 apart, and a new row every 12 units. Label 5 stands at (340, 22) and the last
// one, 199, at (820, 598).
Point placeOfLabel(int i) {
    return {float(100 + i % 4 * 240), float(10 + i / 4 * 12)};
}

// The fill is partly transparent, alpha 200 of 255, so that drawing it has to blend.
SDL_Surface* picture() {
    auto* surface = SDL_CreateRGBSurfaceWithFormat(0, int(side), int(side), 32, SDL_PIXELFORMAT_RGBA32);
    SDL_FillRect(surface, nullptr, SDL_MapRGBA(surface->format, 120, 200, 160, 200));
    return surface;
}

// The scene graph's side of the comparison. The constructor builds the scene once and puts it on
// the stage, so a frame costs only the new rotations and the walk through the nodes.
class ByNodes {
public:
    ByNodes() {
        auto* scene = Scene::create();
        auto texture = RefPtr<Texture>::adopt(new Texture(picture()));
        for (int i = 0; i < spriteCount; ++i) {
            sprites_.push_back(Sprite::createWithTexture(texture));
            sprites_.back()->setPosition(placeOfSprite(i));
            scene->addChild(sprites_.back());
        }
        for (int i = 0; i < labelCount; ++i) {
            auto* label = Label::create("一二三四五六七八九十", "DroidSansFallback", fontSize);
            label->setPosition(placeOfLabel(i));
            scene->addChild(label);
        }
        Stage::get().showScene(scene);
    }
    void draw(Renderer& renderer, float degrees) {
        // A new angle for every sprite in each frame, so their corners have to be worked out
        // again; the labels stay as they are.
        for (auto& sprite : sprites_) sprite->setRotation(degrees);
        Stage::get().draw(renderer);
    }

private:
    std::vector<RefPtr<Sprite>> sprites_;
};

// The least work that puts a similar picture on the screen: corners are computed into one array
// and go to SDL in two calls, the first for the sprites and the second for squares that stand for
// the letters.
class ByHand {
public:
    explicit ByHand(SDL_Renderer* device) : device_(device) {
        // Two textures of the same picture, so that the loop has to change textures between
        // sprites and letters.
        for (auto& texture : textures_) {
            texture = SDL_CreateTextureFromSurface(device, picture());
            SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
            SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
        }
        // The indices never change, so they are laid out once for the larger of the two batches.
        // Each quad is two triangles over four corners; quad 1 gets 4, 5, 6, 6, 5, 7.
        for (int i = 0; i < std::max(spriteCount, labelCount * letters); ++i)
            for (int corner : {0, 1, 2, 2, 1, 3}) indices_.push_back(i * 4 + corner);
    }
    void draw(float degrees) {
        SDL_SetRenderDrawColor(device_, 0, 0, 0, 255);
        SDL_RenderClear(device_);
        for (int i = 0; i < spriteCount; ++i) {
            float angle = degrees * float(M_PI) / 180, half = side / 2;
            add(placeOfSprite(i), std::cos(angle) * half, std::sin(angle) * half);
        }
        flush(textures_[0]);
        // Letters are squares of 20 that do not turn, hence half a side of 10 and 0. Letter 3 of
        // label 0 is centred at x = 160.
        for (int i = 0; i < labelCount; ++i)
            for (int letter = 0; letter < letters; ++letter)
                add(placeOfLabel(i) + Point(float(letter * fontSize), 0), fontSize / 2.0f, 0);
        flush(textures_[1]);
    }

private:
    // Adds a square around its centre, where x and y are half the side times the cosine and the
    // sine of the angle. At 0 degrees they are 16 and 0, and the first corner lies 16 to the left
    // and 16 up. The corners go left to right, then down, as the indices expect.
    void add(Point at, float x, float y) {
        constexpr SDL_Colour white{255, 255, 255, 255};
        vertices_.push_back({{at.x - x + y, at.y - x - y}, white, {0, 0}});
        vertices_.push_back({{at.x + x + y, at.y - x + y}, white, {1, 0}});
        vertices_.push_back({{at.x - x - y, at.y + x - y}, white, {0, 1}});
        vertices_.push_back({{at.x + x - y, at.y + x + y}, white, {1, 1}});
    }
    void flush(SDL_Texture* texture) {
        // Six indices for every four vertices: 2,000 sprites give 8,000 vertices and use 12,000
        // indices.
        SDL_RenderGeometry(device_, texture, vertices_.data(), int(vertices_.size()), indices_.data(),
                           int(vertices_.size() / 4 * 6));
        // Clearing keeps the vector's memory, so later frames need not allocate it again.
        vertices_.clear();
    }

    SDL_Renderer* device_;
    SDL_Texture* textures_[2];
    std::vector<SDL_Vertex> vertices_;
    std::vector<int> indices_;
};

const Benchmark draw("draw", [] {
    if (!Window::open({960, 640})) return;
    SDL_Renderer* device = Renderer::currentDevice();
    Renderer renderer(device);
    ByNodes nodes;
    ByHand hand(device);
    // The device works on its own; asking for a pixel waits for it.
    auto finish = [device] {
        Uint32 pixel;
        SDL_Rect one{0, 0, 1, 1};
        // Has to come before presenting, after which the content of the back buffer is no longer
        // defined. The 4 is the length in bytes of a row of one pixel.
        SDL_RenderReadPixels(device, &one, SDL_PIXELFORMAT_RGBA32, &pixel, 4);
        SDL_RenderPresent(device);
    };
    float degrees = 0;
    std::vector<double> ratios;
    double byNodes = 0, byHand = 0;
    // In turns, since the machine's pace changes.
    for (int round = 0; round < 9; ++round) {
        byNodes = medianTime(30, [&] { nodes.draw(renderer, degrees++), finish(); });
        byHand = medianTime(30, [&] { hand.draw(degrees++), finish(); });
        // Both medians were taken one right after the other, so a slower spell of the machine
        // affects both and largely cancels out in the ratio.
        ratios.push_back(byNodes / byHand);
    }
    std::sort(ratios.begin(), ratios.end());
    // The milliseconds are those of the last round, while the verdict below uses the middle one of
    // the nine ratios. The calls are those of the nodes alone, as the bare loop goes past the
    // renderer.
    std::printf("draw: %.2f ms a frame by nodes, %.2f ms by hand, %d calls\n", byNodes, byHand,
                renderer.getCallCount());
    report("draw: by nodes", ratios[ratios.size() / 2], 1.25, "times as long as by hand");
});
}  // namespace
