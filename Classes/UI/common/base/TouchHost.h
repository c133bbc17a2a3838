#pragma once
#include "UI/common/base/TouchList.h"
#include "scene/Layer.h"

// What dialogs, pages, panels and scroll pages have in common: a layer that takes touches for the controls on it. When
// it leaves the stage, its touches and event subscriptions end and its children go.
class TouchHost : public Layer {
public:
    // A control that is added twice gets every touch twice, except in pages. That came with the game.
    explicit TouchHost(TouchList::Repeats repeats = TouchList::Repeats::SecondEntry) : touchList_(repeats) {}
    // Where subclasses build their content, called by their create().
    virtual void init() {}

    void addToTouchList(TouchDelegate* control) { touchList_.add(control); }
    void removeFromTouchList(TouchDelegate* control) { touchList_.remove(control); }
    void clearTouchList() { touchList_.clear(); }

    // The priority with which it is registered. Lower numbers are served first.
    int getPriority() const { return priority_; }
    // Leaves the parent for good.
    void close() { removeFromParent(); }

    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch& touch) override { touchList_.moved(touch); }
    void onTouchEnded(Touch& touch) override { touchList_.ended(touch); }
    void onTouchCancelled(Touch& touch) override { touchList_.cancelled(touch); }
    void onExit() override;

protected:
    // Swallows the touches it claims.
    void takeTouches(int priority);
    TouchList& touchList() { return touchList_; }

private:
    TouchList touchList_;
    int priority_ = 0;
    // The class above may still point at them when a script brings it back.
    std::vector<RefPtr<Node>> formerChildren_;
};

// Most static creates are this one line:
//   static HotelDlg* create(Node* parent) { return built(new HotelDlg(parent)); }
template <class T>
T* built(T* screen) {
    static_cast<TouchHost*>(autoreleased(screen))->init();  // which may be private in T
    return screen;
}
