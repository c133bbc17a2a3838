/*
 * Plays a short animation at the spot of each touch. One hidden sprite and one set of frames, made
 * in create, serve all touches: each moves the sprite there and starts again from the first frame.
 */
#include "UI/panels/TouchPanel.h"

#include "UI/common/kit/PlayFrames.h"
#include "core/Openers.h"
#include "draw/Sprite.h"
#include "input/Touches.h"

static const Opens<&TouchPanel::create> opener(openers::touchPanel);

TouchPanel* TouchPanel::create(Node* parent) {
    auto* panel = autoreleased(new TouchPanel);
    panel->frames_ = loadFrames({"zzz/touch.plist", "touch_%04d.png", 6});
    panel->addChild(panel->pointer_ = Sprite::create());
    panel->pointer_->setVisible(false);
    parent->addChild(panel, 120);
    return panel;
}

void TouchPanel::onEnter() {
    Layer::onEnter();
    // Before every control, and without keeping anything from them.
    touches::add(this, -248, false);
}

void TouchPanel::onExit() {
    touches::remove(this);
    Layer::onExit();
}

bool TouchPanel::onTouchBegan(Touch& touch) {
    // Otherwise the end of an earlier animation could hide the sprite in the middle of the new
    // one.
    pointer_->stopAllMotions();
    pointer_->setPosition(convertToNode(touch.current));
    pointer_->setVisible(true);
    // front() on an empty vector is undefined, so the frames are checked first.
    if (!frames_.empty()) pointer_->setFrame(frames_.front());
    playFrames(pointer_, frames_, {.frameTime = 0.1f, .end = [](Node* pointer) { pointer->setVisible(false); }});
    return true;
}
