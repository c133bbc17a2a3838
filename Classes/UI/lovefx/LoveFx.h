#pragma once
#include <string>

#include "scene/Node.h"

class ColourLayer;
class Sprite;

// A love message over the scene: an animated background, and a banner into which the text slides. On a weak phone all
// of it stands still. When it goes, the next one may come.
class LoveFxBase : public Node {
public:
    void onExit() override;

protected:
    LoveFxBase(const std::string& text, const char* endPicture, float y);
    // The bar opens, with a picture on each end; then the text slides in, and at last the effect ends.
    void startBanner();
    // All of it at once.
    void showBanner(float width);
    // The width of the banner for its text, in points.
    float width() const { return width_; }
    // The text stands in the middle.
    virtual void marqueeOver();

private:
    ColourLayer* addBar(float width);
    Sprite* addEnd(float x);
    void startMarquee(float width, float seconds);

    std::string text_;
    const char* endPicture_;
    float y_;
    float width_;
};

class RoseFx : public LoveFxBase {
public:
    static RoseFx* create(const std::string& text, bool weakPhone);

private:
    explicit RoseFx(const std::string& text);
    void marqueeOver() override;
};

class QiXiFx : public LoveFxBase {
public:
    static QiXiFx* create(const std::string& text, bool weakPhone);

private:
    explicit QiXiFx(const std::string& text);
};
