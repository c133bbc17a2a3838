#pragma once
#include <string>

#include "scene/Node.h"

class Sprite;

// A portrait fitted into a frame. It has the frame's size.
class FighterFaceSprite : public Node {
public:
    static FighterFaceSprite* create(const std::string& face, const std::string& frame, bool frameOnTop = true);

    // An empty name changes nothing, a missing file shows the placeholder.
    void changeFace(const std::string& picture);
    // To the icon of an item, such as a trump, which may have moving pictures.
    void changeAnimationFace(int itemId);
    void setFaceScale(float scale);
    // (0.1, 0.1) makes the face 10 % larger than the frame.
    void setBkScaleOffset(Point offset);

private:
    FighterFaceSprite() = default;
    void replaceFace(Sprite* face);
    void fit();

    Sprite *frame_ = nullptr, *face_ = nullptr;
    Point offset_;
};
