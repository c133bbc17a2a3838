/*
 * Keeps the tree of nodes: who owns whom, where each one lies, and when it is drawn and its clocks
 * run. Setters of place and look only store values; matrices are worked out from them when
 * toWorld(), hit() or visit() needs them. The order of children is likewise settled on the next
 * read after addChild() or setZ() has cleared sorted_. Being on the stage passes down through
 * onEnter() and onExit(), which resume and pause motions and timers. Both are virtual and may
 * change the tree, so the loops around them use copies and check the parent again.
 */
#include "scene/Node.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "draw/Renderer.h"
#include "input/Touches.h"
#include "scene/Motion.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"
#include "time/Scheduler.h"

namespace {
constexpr float radians = 3.14159265f / 180;
unsigned nextOrder = 0;

// Takes 255 as the neutral value: 255 and 128 give 128, while 128 and 128 give 64. Both must lie
// within 0 to 255 for the result to fit.
std::uint8_t mixed(int a, int b) {
    return std::uint8_t(a * b / 255);
}
}  // namespace

Node::Node() : scheduler_(FrameLoop::get().getScheduler()) {}

Node::~Node() {
    // Others may hold a child and keep it alive, and its plain parent pointer would then dangle.
    for (const auto& child : children_) child->parent_ = nullptr;
    touches::remove(this);
}

Node* Node::create() {
    return autoreleased(new Node);
}

// --- Family

void Node::addChild(Node* child, int z) {
    if (child) addChild(child, z, child->getTag());
}

void Node::addChild(Node* child, int z, int tag) {
    // A node under itself or its own descendant would close a ring, in which nodes own each other
    // and walks up the parents never end.
    if (!child || child == this || child->isAncestorOf(this)) return;
    RefPtr<Node> hold(child);
    // Without clean-up, so that its motions and timers survive the change of parent.
    child->removeFromParent(false);
    child->parent_ = this;
    child->z_ = z;
    child->tag_ = tag;
    child->order_ = ++nextOrder;
    children_.push_back(hold);
    sorted_ = false;
    // Kept for scripts, which may not nest nodes without end.
    for (Node *inner = child, *outer = this; outer && outer->levelsBelow_ <= inner->levelsBelow_;
         inner = std::exchange(outer, outer->parent_))
        outer->levelsBelow_ = inner->levelsBelow_ + 1;
    if (onStage_) child->onEnter();
}

void Node::removeChild(Node* child, bool cleanUp) {
    if (child && child->parent_ == this) detach(child, cleanUp);
}

void Node::detach(Node* child, bool cleanUp) {
    // The child may be in the middle of a call.
    RefPtr<Node> hold(child);
    // Keeps the child alive beyond this call as well, until the pool is emptied, so a caller's
    // plain pointer still works right after the removal.
    child->retain();
    child->autorelease();
    if (child->onStage_) child->onExit();
    if (cleanUp) child->cleanUp();
    // onExit() or cleanUp() may have removed the child already or given it to another parent.
    if (child->parent_ != this) return;
    child->parent_ = nullptr;
    std::erase_if(children_, [child](const RefPtr<Node>& other) { return other.get() == child; });
    // Lowered only when no child is left; until then the depth may be too high, but not too low.
    if (children_.empty()) levelsBelow_ = 0;
}

void Node::removeChildByTag(int tag, bool cleanUp) {
    removeChild(getChildByTag(tag), cleanUp);
}

void Node::removeAllChildren(bool cleanUp) {
    // A copy, because removal changes the list. A child that a handler has already taken away is
    // skipped by removeChild.
    std::vector<RefPtr<Node>> all = getChildren();
    for (const auto& child : all) removeChild(child, cleanUp);
}

void Node::removeFromParent(bool cleanUp) {
    if (parent_) parent_->removeChild(this, cleanUp);
}

Node* Node::getChildByTag(int tag) const {
    for (const auto& child : getChildren())
        if (child->tag_ == tag) return child;
    return nullptr;
}

const std::vector<RefPtr<Node>>& Node::getChildren() const {
    sortChildren();
    return children_;
}

void Node::sortChildren() const {
    if (sorted_) return;
    sorted_ = true;
    // std::sort doesn't keep equal elements in place, so order_ has to decide between children of
    // the same z.
    std::sort(children_.begin(), children_.end(), [](const RefPtr<Node>& a, const RefPtr<Node>& b) {
        return a->z_ != b->z_ ? a->z_ < b->z_ : a->order_ < b->order_;
    });
}

// Counts a node as its own ancestor, and gives false for null.
bool Node::isAncestorOf(const Node* node) const {
    while (node && node != this) node = node->parent_;
    return node != nullptr;
}

void Node::setZ(int z) {
    z_ = z;
    if (parent_) parent_->sorted_ = false;
}

void Node::takeOrderOf(const Node* node) {
    order_ = node->order_;
    if (parent_) parent_->sorted_ = false;
}

// --- Place and look

void Node::setPosition(Point position) {
    position_ = position;
}
void Node::setAnchor(Point anchor) {
    anchor_ = anchor;
}
void Node::setPlacedByAnchor(bool byAnchor) {
    placedByAnchor_ = byAnchor;
}
void Node::setContentSize(Size size) {
    contentSize_ = size;
}

void Node::setScale(float x, float y) {
    scaleX_ = x;
    scaleY_ = y;
}

void Node::setRotation(float degrees) {
    rotation_ = degrees;
}

void Node::setSkew(float x, float y) {
    skewX_ = x;
    skewY_ = y;
}

void Node::setColour(Colour colour) {
    colour_ = Colour(colour.r, colour.g, colour.b);
}
void Node::setOpacity(int opacity) {
    opacity_ = std::clamp(opacity, 0, 255);
}

// --- Between spaces

Affine Node::toParent() const {
    Point anchor = anchorPoint();
    Affine at;
    if (rotation_ == 0 && skewX_ == 0 && skewY_ == 0) {
        at.a = scaleX_;
        at.d = scaleY_;
    } else {
        // Negative because rotation_ is clockwise, while a positive angle in the matrix turns the
        // other way.
        float sine = std::sin(-rotation_ * radians), cosine = std::cos(-rotation_ * radians);
        Affine skew{1, std::tan(skewY_ * radians), std::tan(skewX_ * radians), 1, 0, 0};
        Affine turned{cosine * scaleX_, sine * scaleX_, -sine * scaleY_, cosine * scaleY_, 0, 0};
        at = skew.then(turned);
    }
    // Where the anchor lands before any shift; taking it off puts the anchor on the position. With
    // width 100, anchor 0.5, scale 2 and position 10, the anchor lands at 100, so tx is -90. When
    // not placed by anchor, tx is -40 and the anchor lies at 60, where it would be unscaled with
    // the left edge at 10.
    Point moved = at.apply(anchor);
    at.tx = position_.x - moved.x + (placedByAnchor_ ? 0 : anchor.x);
    at.ty = position_.y - moved.y + (placedByAnchor_ ? 0 : anchor.y);
    return at;
}

Affine Node::toWorld() const {
    Affine at = toParent();
    for (const Node* node = parent_; node; node = node->parent_) at = at.then(node->toParent());
    return at;
}

Rect Node::getWorldBox() const {
    return toWorld().apply(getOwnBox());
}
Rect Node::getBoundingBox() const {
    return toParent().apply(getOwnBox());
}

bool Node::isShown() const {
    for (const Node* node = this; node; node = node->parent_)
        if (!node->visible_) return false;
    return true;
}

bool Node::hit(Point world) const {
    return hit(world, getOwnBox());
}

bool Node::hit(Point world, const Rect& ownBox) const {
    // Scaled to 0, a node has every point of the stage at its origin.
    const Affine toOwn = toWorld().inverse();
    const bool isFlat = toOwn.a == 0 && toOwn.b == 0;
    if (isFlat || !isShown() || !ownBox.contains(toOwn.apply(world))) return false;
    // Starts at the parent, so a node's own clip box doesn't limit its own touches.
    for (const Node* node = parent_; node; node = node->parent_)
        if (node->clipping_ && !node->getClipBox().contains(node->convertToNode(world))) return false;
    return true;
}

bool Node::isDrawnAbove(const Node* other) const {
    if (!other || other == this) return false;
    auto depth = [](const Node* node) {
        int depth = 0;
        while ((node = node->parent_)) ++depth;
        return depth;
    };
    const Node *a = this, *b = other;
    const Node *branchOfA = nullptr, *branchOfB = nullptr;
    int up = depth(a) - depth(b);
    // Lifts the deeper node to the other's level and remembers the child through which it came. If
    // both then meet, one lies in the other, and that child's z tells whether its branch is drawn
    // before or after the upper node's own picture.
    for (; up > 0; --up) branchOfA = std::exchange(a, a->parent_);
    for (; up < 0; ++up) branchOfB = std::exchange(b, b->parent_);
    if (a == b) return branchOfA ? branchOfA->z_ >= 0 : branchOfB->z_ < 0;  // one lies in the other

    while (a->parent_ != b->parent_) a = a->parent_, b = b->parent_;
    return a->z_ != b->z_ ? a->z_ > b->z_ : a->order_ > b->order_;
}

// --- Motions and timers

Motion* Node::runMotion(Motion* motion) {
    motions::run(this, motion);
    return motion;
}

void Node::stopMotion(Motion* motion) {
    motions::stop(this, motion);
}
void Node::stopAllMotions() {
    motions::stopAll(this);
}
bool Node::hasMotions() const {
    return motions::any(this);
}

void Node::schedule(const std::string& name, float interval, std::function<void(float)> tick) {
    // Off the stage a timer is set up paused, and onEnter() sets it going.
    scheduler_->schedule(this, name, {.interval = interval, .paused = !onStage_}, std::move(tick));
}

void Node::scheduleOnce(const std::string& name, float delay, std::function<void(float)> tick) {
    scheduler_->schedule(this, name, {.interval = delay, .repeat = 0, .paused = !onStage_}, std::move(tick));
}

void Node::unschedule(const std::string& name) {
    scheduler_->unschedule(this, name);
}

void Node::scheduleUpdate() {
    schedule("update", 0, [this](float dt) { update(dt); });
}

void Node::setScheduler(Scheduler* scheduler) {
    if (scheduler == scheduler_ || !scheduler) return;
    scheduler_->unscheduleAll(this);
    scheduler_ = scheduler;
}

Scheduler* Node::getScheduler() const {
    return scheduler_;
}

// --- Life on the stage

void Node::onEnter() {
    if (onStage_) return;
    // Set before the children enter: a child added by a handler then enters through addChild(),
    // and the loop skips those already on the stage.
    onStage_ = true;
    std::vector<RefPtr<Node>> all = getChildren();
    for (const auto& child : all)
        if (child->parent_ == this && !child->onStage_) child->onEnter();
    // A child's handler may have taken this node off the stage again; its clocks must then stay
    // paused.
    if (!onStage_) return;
    scheduler_->resume(this);
    motions::resume(this);
}

void Node::onExit() {
    if (!onStage_) return;
    onStage_ = false;
    scheduler_->pause(this);
    motions::pause(this);
    std::vector<RefPtr<Node>> all = getChildren();
    for (const auto& child : all)
        if (child->parent_ == this && child->onStage_) child->onExit();
}

void Node::cleanUp() {
    stopAllMotions();
    // Besides its own clock a node may have registered at others.
    Scheduler::dropEverywhere(this);
    touches::remove(this);
    std::vector<RefPtr<Node>> all = getChildren();
    for (const auto& child : all) child->cleanUp();
}

// --- Drawing

void Node::visit(Renderer& renderer, const Affine& parent, Colour tint) {
    if (!visible_) return;
    drawnAt_ = toParent().then(parent);
    drawnTint_ =
        Colour(mixed(colour_.r, tint.r), mixed(colour_.g, tint.g), mixed(colour_.b, tint.b), mixed(opacity_, tint.a));
    if (clipping_) renderer.pushClip(getClipBox(), drawnAt_);
    // Without cascade the children start from white at full opacity, whatever this node's own
    // tint.
    Colour passedOn = cascade_ ? drawnTint_ : Colour::white;
    // The loops below walk the live list by index, so draw() must not add or remove children of
    // this node.
    sortChildren();
    size_t next = 0;
    for (; next < children_.size() && children_[next]->z_ < 0; ++next)
        children_[next]->visit(renderer, drawnAt_, passedOn);
    draw(renderer);
    for (; next < children_.size(); ++next) children_[next]->visit(renderer, drawnAt_, passedOn);
    if (clipping_) renderer.popClip();
}
