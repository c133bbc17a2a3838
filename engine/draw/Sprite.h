#pragma once
#include "draw/Renderer.h"
#include "draw/SpriteFrames.h"
#include "scene/Node.h"

// A picture, or a part of one. Anchored at its centre.
class Sprite : public Node {
public:
    Sprite();
    // Never null: a missing picture logs once and gives an empty sprite of non-zero size, for layouts divide by it.
    static Sprite* create(const std::string& name);
    // Null when the picture is missing, for callers that choose another.
    static Sprite* tryCreate(const std::string& name);
    static Sprite* create();
    static Sprite* createWithFrame(SpriteFrame* frame);
    static Sprite* createWithFrameName(const std::string& frameName);
    static Sprite* createWithTexture(Texture* texture);

    // Take the picture's size.
    bool setPicture(const std::string& name);
    void setFrame(SpriteFrame* frame);
    void setTexture(Texture* texture);
    Texture* getTexture() const;
    // Shows a part of the texture (pixels, y down), held to its edges, and takes that size.
    void setTextureRect(Rect part);
    Rect getTextureRect() const;

    void setFlipX(bool flip) { flipX_ = flip; }
    void setFlipY(bool flip) { flipY_ = flip; }
    bool isFlipX() const { return flipX_; }
    bool isFlipY() const { return flipY_; }
    void setBlend(Blend blend) { blend_ = blend; }

    void draw(Renderer& renderer) override;
    std::string getShownText() const override { return name_; }

private:
    RefPtr<SpriteFrame> frame_;
    std::string name_;
    bool flipX_ = false, flipY_ = false;
    Blend blend_ = Blend::Normal;
};
