#include "UI/common/base/Dialog.h"

#include <algorithm>

#include "UI/common/base/SoundLogic.h"
#include "UI/common/base/UIAdapter.h"
#include "input/Touches.h"
#include "logic/NewbieLogic.h"
#include "scene/Motions.h"
#include "scene/Stage.h"
#include "time/FrameLoop.h"

// Feature dialogs and their pop-ups, as against the tutorial, questions, battles and web views.
static const Dialog* asOrdinary(const Node* node) {
    constexpr int lowestZ = 98, highestZ = 102, lastServed = -131;
    if (node->getZ() < lowestZ || node->getZ() > highestZ) return nullptr;
    auto* dialog = dynamic_cast<const Dialog*>(node);
    return dialog && dialog->getPriority() <= lastServed ? dialog : nullptr;
}

std::uint64_t Dialog::newestOver(const Node* scene) {
    std::uint64_t newest = 0;
    for (const RefPtr<Node>& child : scene->getChildren())
        if (asOrdinary(child)) newest = std::max(newest, child->getRefId());
    return newest;
}

// A landing or an answer opens its dialog over whatever the player has opened meanwhile. Nothing of the covered one may
// then be served first, or it would take the touches unseen.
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

namespace {
// Takes all touches while a dialog slides in. The second tap of an impatient thumb would press what comes past under
// it, or close the dialog again.
class Shield : public Layer {
public:
    Shield(int priorityOfDialog, float seconds) {
        constexpr int beforeItsPages = 50;
        touches::add(this, priorityOfDialog - beforeItsPages, true);
        runMotion(Sequence::create({Delay::create(seconds), RemoveSelf::create()}));
    }
    bool onTouchBegan(Touch&) override { return true; }
    void onExit() override {
        touches::remove(this);
        Layer::onExit();
    }
};
}  // namespace

Dialog::Dialog(Node* parent, int z, int priority, bool sound, bool slidesIn)
    : slidesIn(slidesIn), sound_(sound), cameAt_(FrameLoop::get().getSeconds()) {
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
    if (!comesUnnoticed_) touches::restUnderFinger();
    // The tutorial points at controls where they stand now.
    if (!slidesIn || NewbieLogic::sharedNewbieLogic()->getPointerID() != 0) return;
    Point home = getPosition();
    setPositionX(-Stage::get().getSize().width - home.x);
    constexpr float seconds = 0.25f;
    runMotion(Ease::exponentialOut(MoveTo::create(seconds, home)));
    addChild(autoreleased(new Shield(getPriority(), seconds)));
}

void Dialog::replace(Dialog& former) {
    comesUnnoticed_ = former.goesUnnoticed_ = true;
    former.close();
}

bool Dialog::onTouchBegan(Touch& touch) {
    // Who touches the screen as it comes has meant something else.
    const bool isSeen = FrameLoop::get().getSeconds() - cameAt_ >= 0.3;
    const bool hasYetToSlide = slidesIn && !isVisible();
    if (hasYetToSlide) return true;
    if (!closeByTouchOut || getWorldBox().contains(touch.current))
        touchList().began(touch);
    else if (isSeen && !touches::isResting(touch.current))
        close();
    return true;
}

void Dialog::onExit() {
    if (!goesUnnoticed_) touches::restUnderFinger();
    TouchHost::onExit();
    if (sound_) SoundLogic::sharedSoundLogic()->playEffect("closewindow");
}
