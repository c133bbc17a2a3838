#pragma once
#include "UI/common/base/ResPreloader.h"
#include "UI/common/base/TouchHost.h"

// The base of every modal window. It adds itself to its parent, in the middle of the window, and claims every touch
// that reaches it. It shows itself a moment later; one that takes another scheduler shows itself at once.
// Subclasses build their content in init(), called by their create(). The base's constructor runs before the subclass
// exists, so nothing it calls may rely on an override.
class Dialog : public TouchHost {
public:
    // Without parent and touches, for scripts.
    Dialog() = default;
    // The usual pairs of z and priority: feature dialogs 98, -131; pop-ups over them 100, -132 to -134; message boxes
    // 100, -187; item windows 100, -188 or 140, -228; questions 121, -208.
    Dialog(Node* parent, int z, int priority, bool sound = true, bool slidesIn = false);
    virtual void init() {}

    // A touch that begins outside the dialog's box, as drawn, closes it and reaches nobody.
    bool closeByTouchOut = false;
    // Comes in from the left, unless the tutorial points at something.
    bool slidesIn = false;

    bool onTouchBegan(Touch& touch) override;
    void onExit() override;

protected:
    // For who takes another scheduler.
    void appear();
    // A waiting indicator, which comes and goes by itself, puts nothing new there.
    bool restsUnderFinger_ = true;

    ResPreloader preloader_;

private:
    bool sound_ = false;
};
