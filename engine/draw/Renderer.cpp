/*
 * Collects quads as vertices in frame pixels and hands them to SDL in batches. begin() sets the
 * transform from the stage, with y up, to the frame, with y down; the drawing methods all pass
 * through add(), which drops what lies outside the clip. A batch goes out when the texture or the
 * clip changes and at end(), so the order of drawing is kept. Without a device the transform and
 * the clips are still tracked.
 */
#include "draw/Renderer.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "draw/Texture.h"

namespace {
SDL_Renderer* newestDevice = nullptr;

// Pictures carry premultiplied alpha, so one blend mode serves for all: what adds light has no alpha of its own.
SDL_BlendMode premultiplied() {
    static const SDL_BlendMode mode =
        SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
                                   SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
    return mode;
}

SDL_Colour vertexColour(Colour colour, Blend blend) {
    // Rounds to the nearest: 101 at an alpha of 128 is 50.7 and becomes 51.
    auto times = [&](int part) { return Uint8((part * colour.a + 127) / 255); };
    return {times(colour.r), times(colour.g), times(colour.b), blend == Blend::Add ? Uint8(0) : colour.a};
}
}  // namespace

struct Renderer::Batch {
    const Texture* texture = nullptr;
    std::vector<SDL_Vertex> vertices;
    std::vector<int> indices;  // the same pattern for every quad, only ever growing
};

Renderer::Renderer(SDL_Renderer* device) : device_(device), batch_(new Batch) {
    newestDevice = device;
}

Renderer::~Renderer() {
    // An older renderer that goes after a newer one was made must not clear the newer one's
    // device.
    if (newestDevice == device_) newestDevice = nullptr;
}

SDL_Renderer* Renderer::currentDevice() {
    return newestDevice;
}

void Renderer::begin(Rect viewport, float scale, Size stage) {
    calls_ = 0;
    // The minus turns y over. At a scale of 2, with a stage 300 high and the viewport at 0, a y of
    // 0 lands at 600 and one of 300 at 0.
    toFrame_ = {scale, 0, 0, -scale, viewport.x, viewport.y + stage.height * scale};
    clips_.assign(1, viewport);
    batch_->vertices.clear();
    if (!device_) return;
    SDL_SetRenderDrawColor(device_, 0, 0, 0, 255);
    SDL_RenderClear(device_);
    // Holds for fills, which have no texture to carry a blend mode; flush() sets it on the
    // textures.
    SDL_SetRenderDrawBlendMode(device_, premultiplied());
    applyClip();
}

void Renderer::end() {
    flush();
    if (device_) SDL_RenderSetClipRect(device_, nullptr);
}

void Renderer::quad(const Texture* texture, const Rect& part, const Rect& box, const Affine& at, Colour colour,
                    Blend blend) {
    add(texture, {{part.x, part.top()}, {part.right(), part.top()}, {part.x, part.y}, {part.right(), part.y}}, box, at,
        colour, blend);
}

void Renderer::turnedQuad(const Texture* texture, const Rect& part, const Rect& box, const Affine& at, Colour colour) {
    // The part has its upright size, so the stored one swaps the sides: {10, 20, 30, 50} takes up
    // 50 by 30 pixels, up to 60 and 50. The upright lower left corner is its stored upper left
    // one.
    float right = part.x + part.height, bottom = part.y + part.width;
    add(texture, {{part.x, part.y}, {part.x, bottom}, {right, part.y}, {right, bottom}}, box, at, colour,
        Blend::Normal);
}

void Renderer::fill(const Rect& box, const Affine& at, Colour colour) {
    add(nullptr, {}, box, at, colour, {});
}

void Renderer::add(const Texture* texture, const Point (&corners)[4], const Rect& box, const Affine& at, Colour colour,
                   Blend blend) {
    if (!device_ || colour.a == 0) return;
    const Affine to = at.then(toFrame_);
    const Point places[4] = {to.apply({box.x, box.y}), to.apply({box.right(), box.y}), to.apply({box.x, box.top()}),
                             to.apply({box.right(), box.top()})};

    // Long lists draw most of their rows outside their window.
    auto [left, right] = std::minmax({places[0].x, places[1].x, places[2].x, places[3].x});
    auto [upper, lower] = std::minmax({places[0].y, places[1].y, places[2].y, places[3].y});
    const Rect& clip = clips_.back();
    // The clip is in pixels with y down, so top() is its lower edge.
    if (right <= clip.x || left >= clip.right() || lower <= clip.y || upper >= clip.top()) return;

    // Must come before the new texture is noted, since flush() draws with the noted one. A change
    // of blend needs no flush, as it lies in the vertices' alpha.
    if (texture != batch_->texture) flush();
    batch_->texture = texture;
    Size size = texture ? texture->getSize() : Size(1, 1);
    SDL_Colour tint = vertexColour(colour, blend);
    for (int i = 0; i < 4; ++i)
        batch_->vertices.push_back(
            {{places[i].x, places[i].y}, tint, {corners[i].x / size.width, corners[i].y / size.height}});
}

void Renderer::flush() {
    auto& [texture, vertices, indices] = *batch_;
    if (vertices.empty()) return;
    size_t quads = vertices.size() / 4;
    while (indices.size() < quads * 6) {
        // Two triangles for each quad: 0, 1, 2 and 2, 1, 3, then 4, 5, 6 and 6, 5, 7.
        int first = int(indices.size() / 6 * 4);
        for (int corner : {0, 1, 2, 2, 1, 3}) indices.push_back(first + corner);
    }
    SDL_Texture* picture = texture ? texture->device() : nullptr;
    // Quads whose texture has no device picture are dropped without a call.
    if (picture || !texture) {
        if (picture) SDL_SetTextureBlendMode(picture, premultiplied());
        SDL_RenderGeometry(device_, picture, vertices.data(), int(vertices.size()), indices.data(), int(quads * 6));
        ++calls_;
    }
    vertices.clear();
}

Affine Renderer::onWholePixels(const Affine& at) const {
    Affine to = at.then(toFrame_);
    if (std::abs(std::abs(to.a) - 1) > 1e-3f || std::abs(std::abs(to.d) - 1) > 1e-3f || to.b != 0 || to.c != 0)
        return at;
    // The shift is found in pixels and divided by the scale to get back to stage units. At a scale
    // of 2, a place of 10.3 is pixel 20.6, goes to 21 and comes back as 10.5.
    Affine whole = at;
    // Halves always fall to the same side, though they are never quite halves.
    whole.tx += (std::ceil(to.tx - 0.51f) - to.tx) / toFrame_.a;
    whole.ty += (std::ceil(to.ty - 0.51f) - to.ty) / toFrame_.d;
    return whole;
}

void Renderer::pushClip(const Rect& box, const Affine& at) {
    Rect own = at.then(toFrame_).apply(box);
    // Cut with the clip around it, so an inner clip cannot show more than the outer one.
    clips_.push_back(clips_.empty() ? own : own.common(clips_.back()));
    flush();
    applyClip();
}

void Renderer::popClip() {
    // Waiting quads were added under the old clip and have to go out before it changes. Each
    // pushClip() needs one popClip(), so that the viewport stays at the bottom of the stack.
    flush();
    clips_.pop_back();
    applyClip();
}

void Renderer::applyClip() {
    if (!device_) return;
    const Rect& clip = clips_.back();
    int left = int(std::lround(clip.x)), top = int(std::lround(clip.y));
    // Edges are rounded, not the width, so that clips sharing an edge meet on the same pixel: 10.4
    // to 20.6 becomes 10 to 21.
    SDL_Rect pixels{left, top, int(std::lround(clip.right())) - left, int(std::lround(clip.top())) - top};
    SDL_RenderSetClipRect(device_, &pixels);
}
