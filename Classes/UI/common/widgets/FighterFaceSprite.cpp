/*
 * Shows a picture inside a frame and fits it anew whenever the picture or the offset changes. New
 * faces go through replaceFace(), which takes out the old one and calls fit(); the frame stays and
 * gives the size.
 */
#include "UI/common/widgets/FighterFaceSprite.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/DrawnPieces.h"
#include "draw/Sprite.h"

FighterFaceSprite* FighterFaceSprite::create(const std::string& face, const std::string& frame, bool frameOnTop) {
    auto* portrait = autoreleased(new FighterFaceSprite);
    portrait->frame_ = Sprite::create(frame);
    portrait->addChild(portrait->frame_, frameOnTop ? 1 : 0);
    portrait->setContentSize(portrait->frame_->getContentSize());
    portrait->changeFace(face);
    return portrait;
}

void FighterFaceSprite::changeFace(const std::string& picture) {
    if (picture.empty()) return;
    Sprite* face = Sprite::tryCreate(picture);
    replaceFace(face ? face : Sprite::create("item/g0000.jpg"));
}

void FighterFaceSprite::changeAnimationFace(int itemId) {
    if (itemId != 0) replaceFace(UIAdapter::sharedUIAdapter()->CreateActionSprite(itemId, /*unused*/ nullptr, {}));
}

void FighterFaceSprite::replaceFace(Sprite* face) {
    if (face_) removeChild(face_);
    face_ = face;
    addChild(face);
    fit();
}

void FighterFaceSprite::setFaceScale(float scale) {
    // Multiplies the present scale, so 0.5 twice gives a quarter. A new face starts without it.
    if (face_) face_->setScale(face_->getScaleX() * scale, face_->getScaleY() * scale);
}

void FighterFaceSprite::setBkScaleOffset(Point offset) {
    offset_ = offset;
    fit();
}

void FighterFaceSprite::fit() {
    // The offset may come before there is a face; replaceFace() applies it later.
    if (!face_) return;
    const Size frame = frame_->getContentSize();
    // A frame of 200 by 100 with the offset (0.1, -0.2) gives a box of 220 by 80.
    fitInto(face_, {frame.width * (1 + offset_.x), frame.height * (1 + offset_.y)}, Fit::Both);
}
