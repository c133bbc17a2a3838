#pragma once
#include <vector>

#include "scene/Layer.h"

class ScrollView;

class ScrollViewDelegate {
public:
    virtual ~ScrollViewDelegate() = default;
    // Also for offsets set by the program.
    virtual void onScrolled(ScrollView* view) = 0;
    // For views that zoom; this one does not.
    virtual void onZoomed(ScrollView*) {}
};

// A window onto a larger container. Offset (0, 0) shows the container's bottom, (0, view - content) its top, also when
// the content is short. Setting never clamps; a drag springs back, the top winning.
// The view registers for no touches itself: screens put it into their touch list. It offers the touches it gets to the
// buttons and layers of its own list.
class ScrollView : public Layer {
public:
    enum class Direction { Horizontal, Vertical, Both };

    ScrollView(Size viewSize, Node* container);
    static ScrollView* create(Size viewSize, Node* container = nullptr);

    void setDirection(Direction direction) { direction_ = direction; }
    Direction getDirection() const { return direction_; }
    void setBounce(bool bounce) { bounce_ = bounce; }
    void setDragging(bool dragging) { draggable_ = dragging; }
    void setViewSize(Size size) { Layer::setContentSize(size); }
    Size getViewSize() const { return Layer::getContentSize(); }
    void setContainer(Node* container);
    Node* getContainer() const { return container_; }
    // The container's. The view's own box, for touches, clipping and scaling, is the view size.
    void setContentSize(Size size) override;
    Size getContentSize() const override;

    void setContentOffset(Point offset, bool animated = false);
    void setContentOffset(Point offset, float seconds);
    Point getContentOffset() const;
    // The offsets at which the content's edges meet the view's.
    Point getMinOffset() const;
    Point getMaxOffset() const;
    // Whether a button or layer of its list has claimed the running touch.
    bool hasClaimers() const { return !claimers_.empty(); }
    void setDelegate(ScrollViewDelegate* delegate) { delegate_ = delegate; }

    // Each is entered once and offered the touches in order of adding. Buttons and layers are treated alike; scripts
    // know both names.
    void addBtnToTouchList(Node* button);
    void addLayerToTouchList(Node* layer);
    void removeBtnFromTouchList(Node* button);
    void removeLayerFromTouchList(Node* layer);

    // Children land in the container, with anchor (0, 0).
    using Layer::addChild;
    void addChild(Node* child, int z, int tag) override;
    void removeChild(Node* child, bool cleanUp = true) override;
    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override;
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch& touch) override;
    void update(float dt) override;
    void onExit() override;

private:
    void addToTouchList(Node* node);
    void tellClaimers(void (TouchDelegate::*event)(Touch&), Touch& touch);
    void move(Point offset);
    void release();
    // Held to the edges on the axes that can be dragged; short content lies at the top left.
    Point within(Point offset) const;
    void springBack();

    RefPtr<Node> container_;
    WeakPtr<ScrollViewDelegate> delegate_;
    Direction direction_ = Direction::Both;
    bool bounce_ = true, draggable_ = true;
    bool held_ = false, moved_ = false;
    Point speed_, measuredAt_;  // points a second, for coasting on after a drag
    Point target_;
    float timeToTarget_ = 0;
    std::vector<WeakPtr<Node>> touchList_, claimers_;
};
