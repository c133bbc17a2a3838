/*
 * Scrolls by moving a container node inside a clipped view; the container's position is the
 * content offset. Drags, animations and coasting go through move(), which also tells the delegate.
 * In update() a running animation comes first, then measuring the speed of a held finger, then
 * coasting. Touches are also offered to the listed nodes, and those that accept the start, the
 * claimers, get the later events of that touch.
 */
#include "input/ScrollView.h"

#include <algorithm>
#include <cmath>

namespace {
// A finger that rests is never quite still.
constexpr float slack = 5;
constexpr float animationTime = 0.3f, springTime = 0.15f;
// What is left of the speed after a second, and the speed at which coasting ends.
constexpr float speedKept = 0.05f, slowest = 15;
}  // namespace

ScrollView::ScrollView(Size viewSize, Node* container) {
    setClipping(true);
    setViewSize(viewSize);
    if (!container) {
        container = Layer::create();
        container->setContentSize(viewSize);
    }
    setContainer(container);
    scheduleUpdate();
}

ScrollView* ScrollView::create(Size viewSize, Node* container) {
    return autoreleased(new ScrollView(viewSize, container));
}

void ScrollView::setContainer(Node* container) {
    // Null is ignored, because the other methods use the container without a check.
    if (!container || container == container_) return;
    // Layer's own method is named here and below, since this class's removeChild() and addChild()
    // are about the container's children.
    if (container_) Layer::removeChild(container_);
    container_ = container;
    container->setAnchor({0, 0});
    Layer::addChild(container, 0, container->getTag());
}

void ScrollView::setContentSize(Size size) {
    container_->setContentSize(size);
}

Size ScrollView::getContentSize() const {
    return container_ ? container_->getContentSize() : getViewSize();
}

void ScrollView::addChild(Node* child, int z, int tag) {
    if (!child) return;
    child->setAnchor({0, 0});
    container_->addChild(child, z, tag);
}

void ScrollView::removeChild(Node* child, bool cleanUp) {
    // Children normally sit in the container; the container itself and others added directly to
    // the view are removed by Layer.
    if (child && child->getParent() == container_)
        container_->removeChild(child, cleanUp);
    else
        Layer::removeChild(child, cleanUp);
}

// --- Offset

void ScrollView::setContentOffset(Point offset, bool animated) {
    setContentOffset(offset, animated ? animationTime : 0);
}

void ScrollView::setContentOffset(Point offset, float seconds) {
    // Ends coasting, which would otherwise go on after the animation. A time of 0 or less moves at
    // once and ends a running animation too.
    speed_ = {};
    target_ = offset;
    timeToTarget_ = std::max(0.0f, seconds);
    if (timeToTarget_ == 0) move(offset);
}

Point ScrollView::getContentOffset() const {
    return container_->getPosition();
}

Point ScrollView::getMinOffset() const {
    Size view = getViewSize(), content = getContentSize();
    // A view 100 wide with content 300 wide gives -200, so offsets run from -200 to 0. Content 60
    // wide gives 40, which is above the maximum.
    return {view.width - content.width, view.height - content.height};
}

Point ScrollView::getMaxOffset() const {
    return {0, 0};
}

void ScrollView::move(Point offset) {
    container_->setPosition(offset);
    if (RefPtr<ScrollViewDelegate> delegate = delegate_.get()) delegate->onScrolled(this);
}

Point ScrollView::within(Point offset) const {
    Point least = getMinOffset();
    // The order of the two limits decides where content smaller than the view rests. With a view
    // of 100 and content of 60 the minimum is 40: x ends at 0, while y ends at 40 and the content
    // covers 40 to 100.
    if (direction_ != Direction::Vertical) offset.x = std::min(std::max(offset.x, least.x), 0.0f);
    if (direction_ != Direction::Horizontal) offset.y = std::max(std::min(offset.y, 0.0f), least.y);
    return offset;
}

void ScrollView::springBack() {
    speed_ = {};
    Point inside = within(getContentOffset());
    if (inside != getContentOffset()) setContentOffset(inside, springTime);
}

void ScrollView::update(float dt) {
    if (dt <= 0) return;
    if (timeToTarget_ > 0) {
        // The share is of the way still left, which gives an even speed: with 0.3 s and 90 to go,
        // steps of 0.1 s take a third of 90, half of 60 and then all of 30. The last step lands
        // exactly on the target.
        float share = std::min(1.0f, dt / timeToTarget_);
        timeToTarget_ = std::max(0.0f, timeToTarget_ - dt);
        move(share < 1 ? getContentOffset() + (target_ - getContentOffset()) * share : target_);
    } else if (held_) {
        // Measured per frame, so a finger that rests before it lifts leaves no speed behind and
        // the content does not coast.
        speed_ = (getContentOffset() - measuredAt_) * (1 / dt);
        measuredAt_ = getContentOffset();
    } else if (speed_ != Point()) {
        Point next = getContentOffset() + speed_ * dt;
        // The power makes the slowing independent of the frame rate: two frames of 0.5 s keep 0.05
        // of the speed, as one of 1 s does.
        speed_ = speed_ * std::pow(speedKept, dt);
        move(bounce_ ? next : within(next));
        // Leaving the range ends coasting, with or without bouncing. springBack() clears the speed
        // and returns the content if it is outside.
        if (within(next) != next || speed_.length() < slowest) springBack();
    }
}

// --- Touches

void ScrollView::addToTouchList(Node* node) {
    std::erase(touchList_, nullptr);
    if (node && std::find(touchList_.begin(), touchList_.end(), node) == touchList_.end()) touchList_.push_back(node);
}

void ScrollView::addBtnToTouchList(Node* button) {
    addToTouchList(button);
}

void ScrollView::addLayerToTouchList(Node* layer) {
    addToTouchList(layer);
}

void ScrollView::removeBtnFromTouchList(Node* button) {
    std::erase(touchList_, button);
    // A node taken out during a touch gets no further events of it.
    std::erase(claimers_, button);
}

void ScrollView::removeLayerFromTouchList(Node* layer) {
    removeBtnFromTouchList(layer);
}

// Takes a touch that hits the view even if a listed node claims it as well. An animation under way
// goes on until the finger really drags.
bool ScrollView::onTouchBegan(Touch& touch) {
    if (!hit(touch.current)) return false;
    held_ = true;
    moved_ = false;
    speed_ = {};
    measuredAt_ = getContentOffset();
    claimers_.clear();
    for (const auto& entry : std::vector<WeakPtr<Node>>(touchList_)) {
        RefPtr<Node> node(entry.get());
        // An earlier node's handler may have taken this one off the list, so the copy is checked
        // against the present list.
        bool listed = std::find(touchList_.begin(), touchList_.end(), node.get()) != touchList_.end();
        if (node && listed && node->isOnStage() && node->onTouchBegan(touch)) claimers_.push_back(entry);
    }
    return true;
}

void ScrollView::tellClaimers(void (TouchDelegate::*event)(Touch&), Touch& touch) {
    for (const auto& entry : std::vector<WeakPtr<Node>>(claimers_)) {
        RefPtr<Node> node(entry.get());
        bool listed = std::find(claimers_.begin(), claimers_.end(), node.get()) != claimers_.end();
        if (node && listed && node->isOnStage()) (node->*event)(touch);
    }
}

void ScrollView::onTouchMoved(Touch& touch) {
    tellClaimers(&TouchDelegate::onTouchMoved, touch);
    // Checked after the claimers were told, because a handler may have taken the view off the
    // stage, which clears held_.
    if (!held_ || !draggable_) return;
    Point way = touch.current - touch.start;
    // Converted to the view's own space, so that the content keeps up with the finger if the view
    // is scaled.
    Point by = convertToNode(touch.current) - convertToNode(touch.previous);
    if (direction_ == Direction::Horizontal) way.y = by.y = 0;
    if (direction_ == Direction::Vertical) way.x = by.x = 0;
    // A way of 3 across and 4 up has length 5 and is enough. After that moved_ stays set, so a
    // finger that returns to its start still drags.
    if (!moved_ && way.length() < slack) return;
    // Measuring starts afresh here, so that movement by an animation does not count as the
    // finger's speed.
    if (!moved_) measuredAt_ = getContentOffset();
    moved_ = true;
    timeToTarget_ = 0;
    Point offset = getContentOffset() + by;
    move(bounce_ ? offset : within(offset));
}

void ScrollView::onTouchEnded(Touch& touch) {
    tellClaimers(&TouchDelegate::onTouchEnded, touch);
    release();
}

void ScrollView::onTouchCancelled(Touch& touch) {
    tellClaimers(&TouchDelegate::onTouchCancelled, touch);
    release();
}

void ScrollView::release() {
    claimers_.clear();
    if (!held_) return;
    held_ = false;
    // A tap must not coast, though an animation may have left a measured speed. After a drag
    // inside the range at sufficient speed nothing is done here, and update() coasts on.
    if (!moved_) {
        speed_ = {};
    } else if (within(getContentOffset()) != getContentOffset() || speed_.length() < slowest) {
        springBack();
    }
}

void ScrollView::onExit() {
    // The end of the touch may not arrive once the view has left, so the drag is dropped here.
    held_ = false;
    speed_ = {};
    claimers_.clear();
    Layer::onExit();
}
