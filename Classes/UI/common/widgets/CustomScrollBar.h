#pragma once
#include <string>

#include "input/ScrollView.h"

class Sprite;

// The bar beside a vertical scroll view. The caller adds it and places it; one that stands in a touch list can be
// dragged. It hides while the content fits.
class CustomScrollBar : public Layer, public ScrollViewDelegate {
public:
    // Becomes the view's delegate.
    static CustomScrollBar* create(const std::string& picture, ScrollView* view);

    // Again, after the content has changed its size.
    void init();
    void onScrolled(ScrollView* view) override;
    // 1 is the top of the content.
    void adjustScrollViewOffset(float share);

    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override;
    void onTouchEnded(Touch&) override { dragging_ = false; }
    void onTouchCancelled(Touch&) override { dragging_ = false; }

private:
    // How far the content can scroll, and the bar move.
    float contentWay() const;
    float barWay() const;

    WeakPtr<ScrollView> view_;
    Sprite* bar_ = nullptr;
    bool dragging_ = false;
};
