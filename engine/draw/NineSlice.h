#pragma once
#include "draw/SpriteFrames.h"
#include "scene/Node.h"

// A picture whose corners keep their size while the rest stretches to the content size. Anchored at its centre.
class NineSlice : public Node {
public:
    // Null when the picture is missing. An empty inner rectangle stands for the middle third; both in pixels, y down,
    // the inner one relative to the outer.
    static NineSlice* create(const std::string& name, Rect inner = {});
    static NineSlice* create(const std::string& name, Rect part, Rect inner);

    void setInner(Rect inner);
    void draw(Renderer& renderer) override;
    std::string getShownText() const override { return name_; }

private:
    RefPtr<Texture> texture_;
    std::string name_;
    Rect part_, inner_;
};
