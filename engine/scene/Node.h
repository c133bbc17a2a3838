#pragma once
#include <functional>
#include <string>
#include <vector>

#include "base/Geometry.h"
#include "base/RefPtr.h"
#include "input/TouchDelegate.h"

class Motion;
class Renderer;
class Scheduler;

// An element of the stage. It owns its children, which draw by z and then by order of adding; those with a negative z
// draw under their parent's own picture.
// Position is where the anchor lies in the parent. Layers are placed by their lower-left corner instead, though they
// scale and turn about their anchor; setPlacedByAnchor changes that for one node.
class Node : public Ref, public TouchDelegate {
public:
    static constexpr int noTag = -1;

    Node();
    ~Node() override;
    static Node* create();

    // Family. Null children are ignored, since several factories return nothing.
    void addChild(Node* child, int z = 0);
    virtual void addChild(Node* child, int z, int tag);
    // With clean-up, the motions, timers and touch registrations of the whole subtree end.
    virtual void removeChild(Node* child, bool cleanUp = true);
    void removeChildByTag(int tag, bool cleanUp = true);
    void removeAllChildren(bool cleanUp = true);
    void removeFromParent(bool cleanUp = true);
    // The first direct child in drawing order.
    Node* getChildByTag(int tag) const;
    // In drawing order.
    const std::vector<RefPtr<Node>>& getChildren() const;
    int getChildrenCount() const { return int(children_.size()); }
    Node* getParent() const { return parent_; }
    bool isAncestorOf(const Node* node) const;
    // How deep the tree below goes, or has gone before a part of it was removed.
    int getLevelsBelow() const { return levelsBelow_; }
    void setZ(int z);
    int getZ() const { return z_; }
    // For a node that replaces another of the same parent and z: whatever covered that one covers it, too.
    void takeOrderOf(const Node* node);
    // Tags also carry unsigned 32-bit ids.
    void setTag(int tag) { tag_ = tag; }
    int getTag() const { return tag_; }

    // Place and look
    virtual void setPosition(Point position);
    void setPosition(float x, float y) { setPosition(Point(x, y)); }
    Point getPosition() const { return position_; }
    void setPositionX(float x) { setPosition({x, position_.y}); }
    void setPositionY(float y) { setPosition({position_.x, y}); }
    float getPositionX() const { return position_.x; }
    float getPositionY() const { return position_.y; }
    void setAnchor(Point anchor);
    Point getAnchor() const { return anchor_; }
    void setPlacedByAnchor(bool byAnchor);
    bool isPlacedByAnchor() const { return placedByAnchor_; }
    virtual void setContentSize(Size size);
    virtual Size getContentSize() const { return contentSize_; }
    void setScale(float scale) { setScale(scale, scale); }
    void setScale(float x, float y);
    void setScaleX(float x) { setScale(x, scaleY_); }
    void setScaleY(float y) { setScale(scaleX_, y); }
    float getScale() const { return scaleX_; }
    float getScaleX() const { return scaleX_; }
    float getScaleY() const { return scaleY_; }
    // Degrees, clockwise.
    void setRotation(float degrees);
    float getRotation() const { return rotation_; }
    void setSkew(float x, float y);
    float getSkewX() const { return skewX_; }
    float getSkewY() const { return skewY_; }
    virtual void setVisible(bool visible) { visible_ = visible; }
    bool isVisible() const { return visible_; }
    // Colour and opacity belong to this node alone, unless it passes them on to its children.
    virtual void setColour(Colour colour);
    Colour getColour() const { return colour_; }
    virtual void setOpacity(int opacity);
    int getOpacity() const { return opacity_; }
    void setCascade(bool cascade) { cascade_ = cascade; }
    bool isCascade() const { return cascade_; }
    // Draws nothing of the subtree outside this node's own box, nor lets it be touched there.
    void setClipping(bool clipping) { clipping_ = clipping; }
    bool isClipping() const { return clipping_; }
    virtual Rect getClipBox() const { return {{}, contentSize_}; }

    // Between spaces
    Affine toParent() const;
    Affine toWorld() const;
    Point convertToWorld(Point own) const { return toWorld().apply(own); }
    Point convertToNode(Point world) const { return toWorld().inverse().apply(world); }
    // Where this node's look lies in its own space. Buttons are drawn about their position.
    virtual Rect getOwnBox() const { return {{}, contentSize_}; }
    // This node's box on the stage, right at the time of the call.
    Rect getWorldBox() const;
    // The place and size in the parent, as drawn.
    Rect getBoundingBox() const;
    // What a control asks about a touch: false for hidden nodes, hidden ancestors, and points outside the box or
    // outside any clipping ancestor.
    bool hit(Point world) const;
    // The same with a box in this node's own space, for controls whose look is not their content size.
    bool hit(Point world, const Rect& ownBox) const;
    bool isShown() const;
    // Whether this node is drawn after the other one.
    bool isDrawnAbove(const Node* other) const;

    // Motions
    Motion* runMotion(Motion* motion);
    void stopMotion(Motion* motion);
    // Leaves the children's running.
    void stopAllMotions();
    bool hasMotions() const;

    // Timers. They start when the node is on the stage, rest off it and end with the removal.
    void schedule(const std::string& name, float interval, std::function<void(float)> tick);
    void scheduleOnce(const std::string& name, float delay, std::function<void(float)> tick);
    void unschedule(const std::string& name);
    // Has update() called on every frame.
    void scheduleUpdate();
    virtual void update(float) {}
    // Another clock; the timers on the old one are dropped.
    void setScheduler(Scheduler* scheduler);
    Scheduler* getScheduler() const;

    // Life on the stage
    bool isOnStage() const { return onStage_; }
    virtual void onEnter();
    virtual void onExit();
    // Ends motions, timers and touch registrations of this node and everything below it.
    virtual void cleanUp();

    // What this node shows, without its children; visit() draws those, too.
    virtual void draw(Renderer&) {}
    virtual void visit(Renderer& renderer, const Affine& parent, Colour tint);
    // A text by which people and tours find the node, and a name for the tree.
    virtual std::string getShownText() const { return {}; }

protected:
    // Valid during draw(): from this node's space to the stage, and the tint of its picture.
    const Affine& drawnAt() const { return drawnAt_; }
    Colour drawnTint() const { return drawnTint_; }

private:
    void detach(Node* child, bool cleanUp);
    void sortChildren() const;
    Point anchorPoint() const { return {anchor_.x * contentSize_.width, anchor_.y * contentSize_.height}; }

    mutable std::vector<RefPtr<Node>> children_;
    mutable bool sorted_ = true;
    Node* parent_ = nullptr;
    RefPtr<Scheduler> scheduler_;
    int z_ = 0;
    int tag_ = noTag;
    unsigned order_ = 0;
    int levelsBelow_ = 0;

    Point position_;
    Point anchor_;
    Size contentSize_;
    float scaleX_ = 1, scaleY_ = 1, rotation_ = 0, skewX_ = 0, skewY_ = 0;
    Colour colour_;
    int opacity_ = 255;
    bool placedByAnchor_ = true;
    bool visible_ = true;
    bool cascade_ = false;
    bool clipping_ = false;
    bool onStage_ = false;

    Affine drawnAt_;
    Colour drawnTint_;
};
