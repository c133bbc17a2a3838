#pragma once
#include <string>

#include "base/Geometry.h"
#include "base/RefPtr.h"

class Node;
class Renderer;
class Scene;

// The window as the game sees it: its size in points, the scale to the frame's pixels, and the running scene.
class Stage {
public:
    static Stage& get();

    // Pixels of the window or screen.
    void setFrameSize(Size pixels);
    Size getFrameSize() const { return frame_; }
    // Points. The whole size stays visible at one scale, with borders where the aspects differ.
    void setSize(Size points);
    Size getSize() const { return size_; }
    // Pixels for a point, and the part of the frame that the stage fills.
    float getViewScale() const;
    Rect getViewport() const;
    // Between a place in the frame (pixels, y down) and the stage (y up).
    Point fromFrame(Point pixel) const;
    Point toFrame(Point onStage) const;

    // The new scene is current at once. The old one leaves the stage and lives to the end of the frame, so code that
    // runs in it runs on.
    void showScene(Scene* scene);
    Scene* getScene() const { return scene_; }

    void draw(Renderer& renderer);
    // The nodes as text: class, shown text, tag, z, world rectangle, visible.
    std::string describe() const;

private:
    Size frame_{960, 640}, size_{960, 640};
    RefPtr<Scene> scene_;
};
