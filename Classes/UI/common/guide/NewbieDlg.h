#pragma once
#include <optional>

#include "UI/common/base/Dialog.h"
#include "UI/common/guide/IdlePointer.h"
#include "core/EventManager.h"

class ColourLayer;
class Label;
class Sprite;
class StrokeLabel;

// The tutorial's overlay on the home scene: points at the control of the current step, darkens the rest, and turns a
// tap inside the control into the event that its screen answers.
class NewbieDlg : public Dialog, public EventHandler {
public:
    static NewbieDlg* create(Node* parent) { return built(new NewbieDlg(parent)); }
    void init() override;
    void update(float dt) override;
    void onEventFired(EventType type, IPair* payload) override;

    // What the player is shown, in points of the window.
    struct Pointer {
        int step = 0;  // 0 for the idle pointer
        Rect place, bubble;
        Point sword;
        bool operator==(const Pointer&) const = default;
    };
    // Nothing while no sword is shown, or while a dialog takes the touches before the overlay.
    std::optional<Pointer> getPointer() const;

    bool onTouchBegan(Touch& touch) override;
    void onTouchMoved(Touch&) override {}
    void onTouchEnded(Touch& touch) override;
    void onTouchCancelled(Touch&) override {}
    void onExit() override;

private:
    explicit NewbieDlg(Node* parent);
    void hideGuide();
    void updateProgress();
    void showStoryCG();
    void updateSword();
    void waitForControl(float dt);
    bool isCovered() const;
    void updateZOrder();
    void showNewbieIdlePointer(IdlePointer to);
    void gotoNext();
    Layer* createSword();
    void pointAt(Layer* sword, const Rect& rect, int direction);

    // Null once the overlay has left the stage, which a step's own screen may bring about.
    Layer *hole_ = nullptr, *sword_ = nullptr, *idleSword_ = nullptr;
    StrokeLabel* stepLabel_ = nullptr;
    Sprite* bubble_ = nullptr;
    Label* help_ = nullptr;
    ColourLayer* masks_[4] = {};  // left, top, right, bottom
    Rect idlePlace_;
    int step_ = 0;      // of the last frame
    float waited_ = 0;  // seconds for which that step has had no control
};
