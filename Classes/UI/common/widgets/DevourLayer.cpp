/*
 * Turns a tap inside a square into one attack of the figure. onTouchBegan() clears the ready flag,
 * and a timer sets it again through ChangeFlag(), so taps in between are refused. The figure is
 * held weakly and checked on each tap, as it may be gone before the layer.
 */
#include "UI/common/widgets/DevourLayer.h"

#include <climits>

#include "UI/common/base/UIAdapter.h"
#include "UI/common/widgets/FightingPlayer.h"
#include "input/Touches.h"

constexpr float rest = 1.5f;

DevourLayer::DevourLayer(Size size, FightingPlayer* figure) : figure_(figure) {
    setContentSize(size);
    touches::add(this, -INT_MAX, /*swallows*/ false);
}

DevourLayer* DevourLayer::create(Node*, Size size, FightingPlayer* figure) {
    return autoreleased(new DevourLayer(size, figure));
}

void DevourLayer::setRectPosition(Point corner) {
    // The side is the layer's width; its height plays no part.
    const float side = getContentSize().width;
    square_ = {corner, {side, side}};
}

bool DevourLayer::onTouchBegan(Touch& touch) {
    FightingPlayer* figure = figure_;
    // A right edge of 0 means that no corner has been set yet.
    if (!figure || !ready_ || square_.right() == 0 || !square_.contains(touch.current)) return false;
    ready_ = false;
    scheduleOnce("rest", rest, [this](float dt) { ChangeFlag(dt); });
    // At the end the figure's owner makes it stand ready again, whatever the id.
    figure->playActionWithNextId(ActionType_Attack, /*nextId*/ 1);
    // The offset is in percents and the anchor in fractions, so 50 becomes 0.5.
    figure->setAnchor(figure->getOffset(ActionType_Attack) * 0.01f);
    UIAdapter::sharedUIAdapter()->setPosition(figure, nextPosition_.x, nextPosition_.y);
    return true;
}

void DevourLayer::onExit() {
    touches::remove(this);
    Layer::onExit();
}
