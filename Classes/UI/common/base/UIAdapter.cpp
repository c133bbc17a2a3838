/*
 * Turns design units and percentages into sizes and positions on the stage. Sizes are multiplied
 * by getScaleFactor(). Places are percentages of the parent or, for docking, distances in design
 * units from its edges. The placing methods need a node that already has its parent, and otherwise
 * do nothing or return the origin. Where half the node's size enters the sum, the size must be set
 * before the node is placed. The slots filled at the end open some of this to the layers below.
 */
#include "UI/common/base/UIAdapter.h"

#include <cmath>

#include "UI/common/widgets/SpriteButton.h"
#include "base/Log.h"
#include "core/CoreSlots.h"
#include "draw/Sprite.h"
#include "input/ScrollView.h"
#include "scene/Stage.h"

UIAdapter* UIAdapter::sharedUIAdapter() {
    // Never deleted, so it outlasts the other statics at exit.
    static auto* one = new UIAdapter;
    return one;
}

// --- Design units to points

float UIAdapter::getScaleFactor() const {
    // A height of 480 gives 1.5, while 640 and 800 both give 2.
    float height = Stage::get().getSize().height;
    // The pictures are made for two points a unit. A higher stage leaves room around the dialogs.
    return height > 640 ? 2 : height / 320;
}

Rect UIAdapter::getSize(float x, float y, float width, float height) const {
    float f = getScaleFactor();
    return {x * f, y * f, width * f, height * f};
}

// --- Places

void UIAdapter::setPosition(Node* node, float x, float y) const {
    if (!node || !node->getParent()) return;
    Size parent = node->getParent()->getContentSize();
    // In a parent 960 wide, an x of 50 gives 480.
    node->setPosition(parent.width * x / 100, parent.height * y / 100);
}

Point UIAdapter::getPosition(Node* node, float x, float y) const {
    if (!node || !node->getParent()) return {};
    Size parent = node->getParent()->getContentSize();
    // Cut to whole points, unlike in setPosition(): 33 percent of 250 is 82.5 and becomes 82.
    return {std::trunc(parent.width * x / 100), std::trunc(parent.height * y / 100)};
}

void UIAdapter::setLayerPosition(Node* layer, float x, float y) const {
    if (!layer || !layer->getParent()) return;
    Size size = layer->getContentSize();
    // The percentages name the layer's middle, but its position is its lower left corner. A layer
    // of 600 by 480 whose middle belongs at (480, 320) goes to (180, 80).
    layer->setPosition(getPosition(layer, x, y) - Point(size.width / 2, size.height / 2));
}

Point UIAdapter::getDockPointBySprite(Node* node, float x, float y, DockType type) const {
    if (!node || !node->getParent()) return {};
    Size parent = node->getParent()->getContentSize(), size = node->getContentSize();
    // A parent without a size has no edges to dock to, so the stage's are used.
    if (parent == Size()) parent = Stage::get().getSize();
    Point middle(parent.width / 2, parent.height / 2);
    // The distance runs from edge to edge, and half the node's size leads on to its middle. At
    // factor 2, an x of 10 for a node 100 wide in a parent 960 wide gives 70 on the left and 890
    // on the right.
    float left = getSize(x) + size.width / 2, right = parent.width - left;
    float bottom = getSize(y) + size.height / 2, top = parent.height - bottom;
    // On a side only the distance from that side counts; the other one is ignored and the node is
    // centred along it. Corners use both.
    switch (type) {
        case DockType_Top:
            return {middle.x, top};
        case DockType_Right:
            return {right, middle.y};
        case DockType_Bottom:
            return {middle.x, bottom};
        case DockType_Left:
            return {left, middle.y};
        case DockType_CornerTL:
            return {left, top};
        case DockType_CornerTR:
            return {right, top};
        case DockType_CornerBL:
            return {left, bottom};
        case DockType_CornerBR:
            return {right, bottom};
    }
    return {};
}

void UIAdapter::dock(Node* node, float x, float y, DockType type) const {
    if (!node || !node->getParent()) return;
    // The docking point is meant for the node's middle. A node that is not placed by its anchor
    // has to step back by half its size.
    Size size = node->isPlacedByAnchor() ? Size() : node->getContentSize();
    node->setPosition(getDockPointBySprite(node, x, y, type) - Point(size.width / 2, size.height / 2));
}

void UIAdapter::dockNode(Node* node, float x, float y, DockType type) const {
    // Uses the docking point as it is, so this suits nodes whose position is their middle.
    if (node && node->getParent()) node->setPosition(getDockPointBySprite(node, x, y, type));
}

void UIAdapter::dockSprite(Sprite* sprite, float x, float y, DockType type) const {
    dockNode(sprite, x, y, type);
}

void UIAdapter::dockSpriteButton(SpriteButton* button, float x, float y, DockType type) const {
    dockNode(button, x, y, type);
}

void UIAdapter::dockLayer(Layer* layer, float x, float y, DockType type) const {
    dock(layer, x, y, type);
}

Rect UIAdapter::getWorldRect(Node* node) const {
    if (!node) return {};
    // From its lower left corner, where a picture (anchor 0.5) counts from. A button (anchor 0) counts from its middle.
    const Size size = node->getContentSize();
    const Point anchor = node->getAnchor();
    // With an anchor of 0.5 the offset is 0. With an anchor of 0, a node of 100 by 40 starts at
    // (-50, -20) in its own space.
    return {node->toWorld().apply(Point(size.width * (anchor.x - 0.5f), size.height * (anchor.y - 0.5f))), size};
}

float UIAdapter::getScaleByContentSize(Size box, float contentWidth) const {
    // Four points of the box stay free: 204 for a content of 400 gives 0.5. A content without
    // width keeps scale 1 and avoids the division by zero.
    return contentWidth > 0 ? (box.width - 4) / contentWidth : 1;
}

void UIAdapter::adaptBgWithScreenSize(Node* background) const {
    constexpr float widest = 2.213f;  // what the pictures cover
    Size frame = Stage::get().getFrameSize();
    // The height is checked before it divides. A frame that is not too wide leaves the
    // background's scale untouched.
    if (!background || frame.height <= 0 || frame.width / frame.height <= widest) return;
    // A frame of 2400 by 1000 has the ratio 2.4, which gives about 1.09. The added hundredth makes
    // the picture slightly larger than needed, so that rounding bares no edge.
    float scale = frame.width / frame.height / widest + 0.01f;
    logLine("scene background scale is %f", scale);
    background->setScale(scale);
}

// --- Layers

Layer* UIAdapter::createLayer(float width, float height) const {
    Layer* layer = Layer::create();
    layer->setContentSize(getSize(width, height));
    return layer;
}

ColourLayer* UIAdapter::createColorLayer(Colour colour, float width, float height) const {
    return ColourLayer::create(colour, getSize(width, height));
}

ScrollView* UIAdapter::createScrollView(float width, float height) const {
    return ScrollView::create(getSize(width, height));
}

// --- For the layers below

static UIAdapter* ui() {
    return UIAdapter::sharedUIAdapter();
}
// These are set up during static initialisation. The adapter itself is fetched only when a slot is
// called.
static const Fill fillPosition(slots::setPosition, [](Node* node, float x, float y) { ui()->setPosition(node, x, y); });
static const Fill fillLayerPosition(slots::setLayerPosition,
                                    [](Node* layer, float x, float y) { ui()->setLayerPosition(layer, x, y); });
static const Fill fillFontName(slots::getFontName, [] { return ui()->getFontName(); });
static const Fill fillNotchRect(slots::setNotchRect, [](const Rect& notch) { ui()->setNotchRect(notch); });
