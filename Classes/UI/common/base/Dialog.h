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

    // Which of the feature dialogs and their pop-ups over the scene came last: a number that grows, or 0 for none. The
    // tutorial, questions and battles do not count.
    static std::uint64_t newestOver(const Node* scene);

    // A touch that begins outside the dialog's box, as drawn, closes it and reaches nobody.
    bool closeByTouchOut = false;
    // Comes in from the left, unless the tutorial points at something.
    bool slidesIn = false;

    // Closes one that shows the same, and stands in its place. For the player it is the same window still, so that a
    // series of quick taps goes on.
    void replace(Dialog& former);

    bool onTouchBegan(Touch& touch) override;
    void onExit() override;

protected:
    // For who takes another scheduler.
    void appear();
    // What comes or goes unnoticed, such as a waiting indicator, puts nothing new under the finger.
    bool comesUnnoticed_ = false, goesUnnoticed_ = false;

    ResPreloader preloader_;

private:
    bool sound_ = false;
    double cameAt_ = 0;
};
