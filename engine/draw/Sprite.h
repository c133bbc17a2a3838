#pragma once
#include "draw/Renderer.h"
#include "draw/SpriteFrames.h"
#include "scene/Node.h"

// A picture, or a part of one. Anchored at its centre. The picture lies in the lower-left corner of the content size,
// which starts as the picture's size and can be changed apart from it.
class Sprite : public Node {
public:
    Sprite();
    // Never null: a missing picture logs once and gives an empty sprite of non-zero size, for layouts divide by it.
    static Sprite* create(const std::string& name);
    // Null when the picture is missing, for callers that choose another.
    static Sprite* tryCreate(const std::string& name);
    // Empty and without a size until it gets a picture.
    static Sprite* create();
    // Never null either. Who has to know whether there is such a frame asks spriteFrames::get.
    static Sprite* createWithFrame(SpriteFrame* frame);
    static Sprite* createWithFrameName(const std::string& frameName);
    static Sprite* createWithTexture(Texture* texture);

    // Take the picture's size. A missing picture changes nothing.
    bool setPicture(const std::string& name);
    void setFrame(SpriteFrame* frame);
    void setTexture(Texture* texture);
    // Shows a part of the texture (pixels, y down), held to its edges, and takes that size.
    void setTextureRect(Rect part);

    void setFlipX(bool flip) { flipX_ = flip; }
    void setFlipY(bool flip) { flipY_ = flip; }

    void draw(Renderer& renderer) override;
    std::string getShownText() const override { return name_; }

private:
    RefPtr<SpriteFrame> frame_;
    std::string name_;
    bool flipX_ = false, flipY_ = false;
};
