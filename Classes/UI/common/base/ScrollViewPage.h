#pragma once
#include "UI/common/base/TouchHost.h"
#include "input/ScrollView.h"

class SpriteButton;

// A scroll view with a touch list of its own, so that controls on the moving content can be pressed. Scripts make
// their lists of it, and add and place it; screens have RowList.
class ScrollViewPage : public TouchHost {
public:
    // Takes touches itself.
    static ScrollViewPage* create(Layer* unused, Size viewSize, Size contentSize, int levelsOverPopUp);
    // Gets touches from the screen that has it in its touch list.
    static ScrollViewPage* create(Node* unused, Size viewSize, Size contentSize);

    void setDirection(ScrollView::Direction direction) { view_->setDirection(direction); }
    void setContentOffset(Point offset, bool animated = false) { view_->setContentOffset(offset, animated); }
    Point getContentOffset() const { return view_->getContentOffset(); }
    void addSubNode(Node* node, float x, float y);
    ScrollView* GetScrollView() const { return view_; }

    void removeFrmoTouchList(TouchDelegate* control) { removeFromTouchList(control); }
    void addBtnToTouchList(SpriteButton* button);
    void addLayerToTouchList(Layer* layer);
    void removeBtnFromTouchList(SpriteButton* button);
    void removeLayerFromTouchList(Layer* layer);

    bool onTouchBegan(Touch& touch) override;

private:
    ScrollViewPage(Size viewSize, Size contentSize);

    RefPtr<ScrollView> view_;
};
