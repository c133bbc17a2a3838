#include "UI/common/base/Dialog.h"

#include <algorithm>

#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "input/Touches.h"
#include "logic/NewbieLogic.h"
#include "scene/Motions.h"
#include "scene/Stage.h"

// Feature dialogs and their pop-ups, as against the tutorial, questions, battles and web views.
static const Dialog* asOrdinary(const Node* node) {
    constexpr int lowestZ = 98, highestZ = 102, lastServed = -131;
    if (node->getZ() < lowestZ || node->getZ() > highestZ) return nullptr;
    auto* dialog = dynamic_cast<const Dialog*>(node);
    return dialog && dialog->getPriority() <= lastServed ? dialog : nullptr;
}

// An arrival or an answer opens its dialog over whatever the player has opened meanwhile. Nothing of the covered one
// may then be served first, or it would take the touches unseen.
static int priorityUnderCover(const Node* node, int priority) {
    for (; node->getParent(); node = node->getParent()) {
        if (!asOrdinary(node)) continue;
        for (const RefPtr<Node>& sibling : node->getParent()->getChildren())
            if (const Dialog* cover = asOrdinary(sibling); cover && cover != node && cover->isDrawnAbove(node))
                priority = std::max(priority, cover->getPriority());
    }
    return priority;
}
static const bool ruleIsSet = (touches::setPriorityRule(priorityUnderCover), true);

Dialog::Dialog(Node* parent, Level level, bool sound, bool slidesIn) : slidesIn(slidesIn), sound_(sound) {
    if (parent) parent->addChild(this, level.z);
    Size size = UIAdapter::sharedUIAdapter()->getSize(480, 320), window = Stage::get().getSize();
    setContentSize(size);
    setPosition((window.width - size.width) / 2, (window.height - size.height) / 2);
    takeTouches(level.priority);
    // Until the subclass has built it and given it the place to which it may slide.
    setVisible(false);
    scheduleOnce("appear", 0.01f, [this](float) { appear(); });
    if (sound_) SoundLogic::sharedSoundLogic()->playEffect("openwindow");
}

void Dialog::appear() {
    setVisible(true);
    if (restsUnderFinger_) touches::restUnderFinger();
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
    if (restsUnderFinger_) touches::restUnderFinger();
    TouchHost::onExit();
    if (sound_) SoundLogic::sharedSoundLogic()->playEffect("closewindow");
}
