/*
 * Places one opponent on a map, greys or brightens it, and passes a tap on the current one to the
 * handler. The kind of child it was given decides its size, its grey and where the arrow hangs. So
 * the child comes first, then setPosition, which needs the size, then SetOnVisible, whose arrow
 * above a flag is placed from the panel's position.
 */
#include "UI/panels/TargetPanel.h"

#include <algorithm>

#include "UI/common/kit/PlayFrames.h"
#include "UI/common/kit/ScreenKit.h"
#include "UI/common/widgets/FightingPlayer.h"

enum Tag { FlagTag = 0, FigureTag = 1, ArrowTag = 2 };

TargetPanel* TargetPanel::create(Node* parent, Handler<TargetPanel*> tapped) {
    auto* panel = autoreleased(new TargetPanel(parent, std::move(tapped)));
    panel->setContentSize({});
    return panel;
}

void TargetPanel::setPosition(float x, float y) {
    constexpr float widest = 960;
    const Size map = getParent()->getContentSize(), own = getContentSize();
    const float width = std::min(map.width, widest);
    // On a map 1200 wide, x = 25 gives (1200 - 960) / 2 + 240 = 360. A map narrower than 960 has
    // no side margin.
    Point place{float(int((map.width - width) / 2 + float(int(width * x / 100)))), float(int(map.height * y / 100))};
    if (positionMode != BottomLeft) place.x -= own.width / 2;
    if (positionMode == Centre) place.y -= own.height / 2;
    Node::setPosition(place);
}

void TargetPanel::setSprite(Sprite* flag) {
    isFigure_ = false;
    scale_ = flag->getScale();
    setContentSize(flag->getContentSize() * scale_);
    addChild(flag, 0, FlagTag);
}

void TargetPanel::setFightingPlayer(FightingPlayer* child, const std::string& /*name*/) {
    isFigure_ = true;
    feetX_ = child->getOffset(ActionType_Ready).x;
    setContentSize(child->getContentSize());
    child->setTag(FigureTag);
}

// Panels are greyed only before their turn, so there is never an arrow to take away.
void TargetPanel::SetOnVisible(bool current) {
    constexpr Colour greyFigure{150, 150, 150}, greyFlag{100, 100, 100};
    current_ = current;
    if (Node* held = getChildByTag(isFigure_ ? FigureTag : FlagTag))
        held->setColour(current ? Colour::white : isFigure_ ? greyFigure : greyFlag);
    // Being made current twice adds no second arrow while the first still has a parent.
    if (current && !(arrow_ && arrow_->getParent())) addArrow();
}

void TargetPanel::addArrow() {
    Sprite* arrow = playFrames({"zzz/target.plist", "target_%04d.png", 6}, {.frameTime = 0.2f, .times = forever});
    arrow->setAnchor({0.5f, 0});
    arrow->setScale(scale_);
    arrow_ = arrow;
    if (isFigure_) {
        addChild(arrow, 0, ArrowTag);
        ui().setPosition(arrow, feetX_, 100);
    } else {
        const Size size = getContentSize();
        constexpr int overFlags = 98;
        getParent()->addChild(arrow, overFlags, ArrowTag);
        // setPosition has turned every mode into the lower-left corner, so this is the middle of
        // the flag's upper edge. The arrow does not follow later moves.
        arrow->setPosition(getPosition() + Point(size.width / 2, size.height));
    }
}

bool TargetPanel::onTouchBegan(Touch& touch) {
    // The arrow is tested by itself because above a flag it lies outside the panel's box.
    return current_ && (hit(touch.current) || (arrow_ && arrow_->hit(touch.current)));
}

void TargetPanel::onTouchEnded(Touch&) {
    tapped_(this);
}

void TargetPanel::onExit() {
    if (arrow_) arrow_->removeFromParent();
    Panel::onExit();
}
