/*
 * Fits a stage measured in points into a frame measured in pixels, and holds, switches and draws
 * the running scene. Scale and viewport are computed afresh from the two sizes at each call, so
 * drawing and both point conversions agree. A switch takes the old scene off before the new one
 * enters.
 */
#include "scene/Stage.h"

#include <cxxabi.h>

#include <algorithm>
#include <cstdlib>
#include <typeinfo>

#include "base/Log.h"
#include "draw/Renderer.h"
#include "draw/Texture.h"
#include "scene/Scene.h"
#include "time/FrameLoop.h"

Stage& Stage::get() {
    static auto* stage = new Stage;
    return *stage;
}

void Stage::setFrameSize(Size pixels) {
    frame_ = pixels;
}
void Stage::setSize(Size points) {
    size_ = points;
}

float Stage::getViewScale() const {
    // The smaller ratio lets the whole stage fit: 1920x1080 pixels over 960x640 points give min(2,
    // 1.6875) = 1.6875.
    return std::min(frame_.width / size_.width, frame_.height / size_.height);
}

Rect Stage::getViewport() const {
    Size shown = size_ * getViewScale();
    // In that example 1620x1080 pixels are filled, leaving borders of 150 left and right.
    return {(frame_.width - shown.width) / 2, (frame_.height - shown.height) / 2, shown.width, shown.height};
}

Point Stage::fromFrame(Point pixel) const {
    Rect view = getViewport();
    float scale = getViewScale();
    // Nothing is clamped: a pixel in a border gives a point outside the stage.
    return {(pixel.x - view.x) / scale, size_.height - (pixel.y - view.y) / scale};
}

Point Stage::toFrame(Point onStage) const {
    Rect view = getViewport();
    float scale = getViewScale();
    return {view.x + onStage.x * scale, view.y + (size_.height - onStage.y) * scale};
}

void Stage::showScene(Scene* scene) {
    if (scene == scene_) return;
    // Keeps the old scene alive through onExit and cleanUp once scene_ has let go of it.
    RefPtr<Scene> old = scene_;
    scene_ = scene;
    if (old) {
        if (old->isOnStage()) old->onExit();
        old->cleanUp();
        // Code of the old scene may be running right now.
        old->retain();
        // The pool's later release undoes the retain above.
        old->autorelease();
        // A phone has no room for the pictures of all scenes. The old one is gone when the next frame begins.
        FrameLoop::get().runOnMainThread(textures::removeUnused);
    }
    // onExit or cleanUp may have called showScene again; then scene_ differs, and the inner call
    // has seen to entering.
    if (scene_ == scene && scene && !scene->isOnStage()) scene->onEnter();
}

void Stage::draw(Renderer& renderer) {
    renderer.begin(getViewport(), getViewScale(), size_);
    if (scene_) scene_->visit(renderer, Affine(), Colour::white);
    renderer.end();
}

namespace {
std::string className(const Node& node) {
    int status = 0;
    char* name = abi::__cxa_demangle(typeid(node).name(), nullptr, nullptr, &status);
    std::string result = status == 0 ? name : "Node";
    // The demangler allocates with malloc; on failure name is null, which free accepts.
    std::free(name);
    return result;
}

void describeNode(const Node& node, int depth, std::string& text) {
    std::string shown = node.getShownText();
    // Keeps each node on one line.
    std::replace(shown.begin(), shown.end(), '\n', ' ');
    Rect box = node.getWorldBox();
    text += std::string(size_t(depth) * 2, ' ') + className(node);
    if (!shown.empty()) text += " \"" + shown + "\"";
    text += format(" tag=%d z=%d (%.0f, %.0f, %.0f, %.0f)%s\n", node.getTag(), node.getZ(), box.x, box.y, box.width,
                   box.height, node.isVisible() ? "" : " hidden");
    for (const auto& child : node.getChildren()) describeNode(*child, depth + 1, text);
}
}  // namespace

std::string Stage::describe() const {
    std::string text;
    if (scene_) describeNode(*scene_, 0, text);
    return text;
}
