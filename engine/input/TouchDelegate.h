#pragma once
#include "base/Geometry.h"

// One finger. Points of the stage have y up, those of the view y down; both are in points.
struct Touch {
    Point start, previous, current;

    Point getViewStart() const;
    Point getViewPrevious() const;
    Point getView() const;
};

// Who can be offered touches. A touch answered with true is claimed: only claimers get its moves and its end.
class TouchDelegate {
public:
    virtual ~TouchDelegate() = default;
    virtual bool onTouchBegan(Touch&) { return false; }
    virtual void onTouchMoved(Touch&) {}
    virtual void onTouchEnded(Touch&) {}
    virtual void onTouchCancelled(Touch&) {}
};
