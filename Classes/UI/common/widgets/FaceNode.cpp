/*
 * Builds a looping emoticon and turns a tap on it into a call to the delegate. A touch that begins
 * on the shown node enlarges it; its end or cancellation shrinks it back to the picker's scale,
 * and the end also reports the face number.
 */
#include "UI/common/widgets/FaceNode.h"

#include "UI/common/base/UIAdapter.h"
#include "UI/common/kit/PlayFrames.h"
#include "draw/Sprite.h"
#include "scene/Motions.h"

// In the picker.
constexpr float shownScale = 2.5f, heldScale = 3;

FaceNode* FaceNode::create(Node* parent, FaceNodeDelegate* delegate, int face) {
    auto* node = autoreleased(new FaceNode(delegate, face));
    if (parent) parent->addChild(node);
    const UIAdapter& ui = *UIAdapter::sharedUIAdapter();
    node->setContentSize(ui.getSize(12, 12));
    Sprite* picture =
        playFrames({.sheet = "zzz/face.plist", .format = "f" + std::to_string(face) + "_%04d.png", .last = 30},
                   {.frameTime = 0.5f, .times = forever});
    node->addChild(picture);
    ui.setPosition(picture, 50, 50);
    return node;
}

bool FaceNode::onTouchBegan(Touch& touch) {
    // The touch area takes the picker's scale of 2.5 for granted, whatever scale the node really
    // has.
    if (!isShown() || !Rect(convertToWorld({}), getContentSize() * shownScale).contains(touch.current)) return false;
    setScale(heldScale);
    return true;
}

void FaceNode::onTouchEnded(Touch& touch) {
    onTouchCancelled(touch);
    // The pointer is weak, so a delegate that is gone gets no call.
    if (FaceNodeDelegate* delegate = delegate_) delegate->onFaceNodeClick(face_);
}

void FaceNode::onTouchCancelled(Touch&) {
    runMotion(ScaleTo::create(0.15f, shownScale));
}
