/*
 * Joins a scroll view and the controls on its content in one touch list. The first create()
 * registers the page for touches, while a page from the second hears only what another list passes
 * on. Placing a control with addSubNode() does not enter it in the list; that takes a separate
 * call.
 */
#include "UI/common/base/ScrollViewPage.h"

#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/SpriteButton.h"

ScrollViewPage::ScrollViewPage(Size viewSize, Size contentSize) : TouchHost(TouchList::Repeats::Refuse) {
    setContentSize(viewSize);
    Layer* content = Layer::create();
    content->setContentSize(contentSize);
    view_ = ScrollView::create(viewSize, content);
    addChild(view_);
    // First, so that a drag scrolls before a control hears of it.
    addToTouchList(view_);
}

ScrollViewPage* ScrollViewPage::create(Layer*, Size viewSize, Size contentSize, int levelsOverPopUp) {
    auto* page = new ScrollViewPage(viewSize, contentSize);
    // Three levels over -132 give -135, which is served earlier.
    page->takeTouches(Level::popUp.priority - levelsOverPopUp);
    return autoreleased(page);
}

ScrollViewPage* ScrollViewPage::create(Node*, Size viewSize, Size contentSize) {
    return autoreleased(new ScrollViewPage(viewSize, contentSize));
}

void ScrollViewPage::addSubNode(Node* node, float x, float y) {
    if (!node) return;
    view_->addChild(node);
    node->setPosition(x, y);
}

void ScrollViewPage::addBtnToTouchList(SpriteButton* button) {
    addToTouchList(button);
}

void ScrollViewPage::addLayerToTouchList(Layer* layer) {
    addToTouchList(layer);
}

void ScrollViewPage::removeBtnFromTouchList(SpriteButton* button) {
    removeFromTouchList(button);
}

void ScrollViewPage::removeLayerFromTouchList(Layer* layer) {
    removeFromTouchList(layer);
}

bool ScrollViewPage::onTouchBegan(Touch& touch) {
    Point at = convertToNode(touch.current);
    Size size = getContentSize();
    // The borders do not count, so a page without size claims nothing.
    bool inside = at.x > 0 && at.x < size.width && at.y > 0 && at.y < size.height;
    if (!inside || !isShown()) return false;
    // The answer is ignored: the page claims the touch even when none of its entries does.
    touchList().began(touch);
    return true;
}
