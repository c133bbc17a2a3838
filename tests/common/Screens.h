/*
 * Gives the screen tests a control that records touches, and short ways to build dialogs and tap
 * on them. Each Probe writes its name and a mark into the log of the ScreenTest, and a tap returns
 * what was written during it.
 */
#pragma once
#include <functional>
#include <string>

#include "UI/common/base/Dialog.h"
#include "UI/common/base/Page.h"
#include "UI/common/base/Panel.h"
#include "UI/common/kit/RowList.h"
#include "input/Touches.h"
#include "tests/engine/StageTest.h"

// A control that claims every touch, writes down what it gets, and may do something then.
class Probe : public Layer {
public:
    // Keeps a reference to the log, which therefore has to outlive the probe.
    Probe(std::string name, std::string& log) : name_(std::move(name)), log_(log) {}
    static Probe* create(const std::string& name, std::string& log) { return autoreleased(new Probe(name, log)); }

    std::function<void()> onBegan, onEnded;

    bool onTouchBegan(Touch&) override { return tell('+', onBegan); }
    void onTouchMoved(Touch&) override { tell('~', nullptr); }
    void onTouchEnded(Touch&) override { tell('-', onEnded); }
    void onTouchCancelled(Touch&) override { tell('x', nullptr); }

private:
    // Writes before it acts, so whatever the action sets off is logged after its cause. A tap on a
    // probe named a gives "a+ a- ". The result claims the touch when it begins.
    bool tell(char what, const std::function<void()>& act) {
        log_ += name_ + what + ' ';
        if (act) act();
        return true;
    }

    std::string name_;
    std::string& log_;
};

class ScreenTest : public StageTest {
protected:
    Node* scene() { return Stage::get().getScene(); }

    // The probe is a child to be drawn and is also in the touch list to be pressed.
    template <class Screen>
    Probe* put(Screen* screen, const std::string& name) {
        Probe* probe = Probe::create(name, log);
        screen->addChild(probe);
        screen->addToTouchList(probe);
        return probe;
    }

    // Shown at once.
    Dialog* dialog(int z = 98, int priority = -131) {
        auto* made = autoreleased(new Dialog(scene(), {z, priority}, false));
        made->setVisible(true);
        return made;
    }

    // As large as its dialog.
    static Page* fullPage(Dialog* owner) {
        Page* made = autoreleased(new Page(owner));
        made->setContentSize(owner->getContentSize());
        return made;
    }

    // What a tap at a place does, by somebody who has seen what is there.
    std::string tap(Point at) {
        while (touches::isResting(at)) frame();
        return quickTap(at);
    }
    // Does not wait for a resting finger. The log is cleared first, so the result holds this tap
    // alone.
    std::string quickTap(Point at) {
        log.clear();
        touches::began(1, at);
        touches::ended(1, at);
        return log;
    }

    std::string log;
};
