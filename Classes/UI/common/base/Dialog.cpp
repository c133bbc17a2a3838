#include "UI/common/base/Dialog.h"

#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "logic/NewbieLogic.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

Dialog::Dialog(Node* parent, int z, int priority, bool sound, bool slidesIn) : slidesIn(slidesIn), sound_(sound) {
    if (parent) parent->addChild(this, z);
    Size size = UIAdapter::sharedUIAdapter()->getSize(480, 320), window = Stage::get().getSize();
    setContentSize(size);
    setPosition((window.width - size.width) / 2, (window.height - size.height) / 2);
    takeTouches(priority);
    setVisible(false);
    scheduleOnce("appear", 0.01f, [this](float) { appear(); });
    if (sound_) SoundLogic::sharedSoundLogic()->playEffect("openwindow");
}

void Dialog::appear() {
    setVisible(true);
    // The tutorial points at controls where they stand now.
    if (!slidesIn || NewbieLogic::sharedNewbieLogic()->getPointerID() != 0) return;
    Point home = getPosition();
    setPositionX(-Stage::get().getSize().width - home.x);
    runMotion(Ease::exponentialOut(MoveTo::create(0.25f, home)));
}

bool Dialog::onTouchBegan(Touch& touch) {
    if (closeByTouchOut && !getWorldBox().contains(touch.current))
        close();
    else
        touchList().began(touch);
    return true;
}

void Dialog::onExit() {
    TouchHost::onExit();
    if (sound_) SoundLogic::sharedSoundLogic()->playEffect("closewindow");
}
