/*
 * Keeps a bar and a scroll view in step in both directions. init() derives the bar's length from
 * the share of the content in view, onScrolled() moves the bar after the content, and dragging
 * moves the content after the bar through adjustScrollViewOffset(). Positions are converted
 * between two distances, contentWay() and barWay(); the latter depends on the scale that init()
 * sets.
 */
#include "UI/common/widgets/CustomScrollBar.h"

#include <algorithm>

#include "draw/Sprite.h"

CustomScrollBar* CustomScrollBar::create(const std::string& picture, ScrollView* view) {
    auto* bar = autoreleased(new CustomScrollBar);
    bar->view_ = view;
    bar->bar_ = Sprite::create(picture);
    bar->bar_->setAnchor({0.5f, 0});
    bar->addChild(bar->bar_);
    if (view) view->setDelegate(bar);
    bar->init();
    return bar;
}

float CustomScrollBar::contentWay() const {
    // Zero without a view and negative for content smaller than the view; init() hides the bar in
    // both cases.
    return view_ ? view_->getContentSize().height - view_->getViewSize().height : 0;
}

float CustomScrollBar::barWay() const {
    return getContentSize().height - bar_->getContentSize().height * bar_->getScaleY();
}

void CustomScrollBar::init() {
    setVisible(contentWay() > 0);
    if (!isVisible()) return;
    float view = view_->getViewSize().height;
    Size picture = bar_->getContentSize();
    setContentSize({picture.width, view});
    // A view of 200 over content of 800 gives a bar of 200 * 200 / 800 = 50, so a picture 25 high
    // is scaled by 2.
    bar_->setScaleY(view * view / view_->getContentSize().height / picture.height);
    // barWay() reads the new scale, so this must follow it. The bar begins at the top.
    bar_->setPosition(picture.width / 2, barWay());
}

void CustomScrollBar::onScrolled(ScrollView* view) {
    // The content may have grown or shrunk since the last time.
    init();
    // The offset runs from -contentWay() at the top to 0 at the bottom. With ways of 600 and 150,
    // an offset of -300 puts the bar at 75. A visible bar means contentWay() is above zero, so the
    // division holds.
    if (isVisible())
        bar_->setPositionY(std::clamp(-view->getContentOffset().y, 0.0f, contentWay()) / contentWay() * barWay());
}

void CustomScrollBar::adjustScrollViewOffset(float share) {
    if (view_) view_->setContentOffset({0, -contentWay() * share});
}

bool CustomScrollBar::onTouchBegan(Touch& touch) {
    constexpr float reach = 15;  // the bar is narrower than a finger
    Rect bar = bar_->getBoundingBox();
    dragging_ = hit(touch.current, {bar.x - reach, bar.y, bar.width + 2 * reach, bar.height});
    // A touch beside the bar but on the layer is taken too, yet drags nothing.
    return dragging_ || hit(touch.current);
}

void CustomScrollBar::onTouchMoved(Touch& touch) {
    if (!dragging_ || contentWay() <= 0) return;
    constexpr float step = 5;  // for each move, however far the finger went, which came with the game
    float way = touch.current.y - touch.previous.y;
    float y = bar_->getPositionY() + (way > 0 ? step : way < 0 ? -step : 0);
    y = std::clamp(y, 0.0f, barWay());
    bar_->setPositionY(y);
    adjustScrollViewOffset(y / barWay());
}
