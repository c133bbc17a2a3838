#pragma once
#include <string>

#include "scene/Node.h"

// A love message over the scene: an animated background, and a banner into which the text slides. The low form is for
// weak phones. When it goes, the next one may come.
class LoveFxBase : public Node {
public:
    ~LoveFxBase() override;

protected:
    void caldBannerWidth(const std::string& text);
    // The banner's bar opens, with a picture on each end; then the text comes, and at last the effect ends.
    void startBanner(const char* endPicture, float y);
    void showBanner(const char* endPicture, float y, float width);

    std::string text_;
    float width_ = 0;
};

class RoseFx : public LoveFxBase {
public:
    static RoseFx* create(const std::string& text, bool low);
};

class QiXiFx : public LoveFxBase {
public:
    static QiXiFx* create(const std::string& text, bool low);
};
