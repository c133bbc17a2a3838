/*
 * Keeps, by step number, what to do when the tutorial's pointer is touched, and registers the
 * pointer's place with NewbieLogic. A touch arrives as an event, is checked against the present
 * owner of the pointer and runs the step's action. The result decides whether the step is reported
 * or the progress stopped. NewbieLogic is shared by the screens, so a pointer is taken back only
 * while its sender and rectangle are still those stored here.
 */
#include "UI/common/kit/GuideSteps.h"

#include "UI/common/widgets/SpriteButton.h"
#include "logic/NewbieLogic.h"

GuideSteps* GuideSteps::create(Node* screen) {
    auto* steps = autoreleased(new GuideSteps);
    if (screen) screen->addChild(steps);
    return steps;
}

void GuideSteps::add(std::initializer_list<int> steps, Node* control, Action action, Ref* sender) {
    if (!control) return;
    if (!action.call)
        action = [control = WeakPtr<Node>(control)] {
            // The control is held weakly. If it is gone or is no SpriteButton, the action gives
            // false, which stops the progress.
            auto* button = dynamic_cast<SpriteButton*>(control.get());
            if (button) button->press();
            return button != nullptr;
        };
    NewbieLogic* newbie = NewbieLogic::sharedNewbieLogic();
    for (int id : steps) {
        // Buttons of two screens may lie at one place: the sender tells whose the pointer is.
        newbie->setNewbiePointerNode(id, control, sender ? sender : this);
        // The rectangle is read back from NewbieLogic so that ownsPointer can later compare it
        // with the registered one.
        steps_[id] = {control, sender ? sender : this, newbie->getNewbiePointerRect(id), action.call};
    }
}

void GuideSteps::addArea(std::initializer_list<int> steps, const Rect& area, Action action) {
    // An action without a result counts as true, so the bare step is still reported.
    if (!action.call) action = [] {};
    for (int id : steps) {
        NewbieLogic::sharedNewbieLogic()->setNewbiePointerRect(id, area, this);
        steps_[id] = {this, this, area, action.call};
    }
}

void GuideSteps::listen(std::initializer_list<int> steps, Action action) {
    // There is no default here: an action must be given, since calling an empty function throws.
    for (int id : steps) steps_[id] = {.act = action.call, .elsewhere = true};
}

void GuideSteps::clear() {
    // A step that another screen has registered since then differs in sender or rectangle, and its
    // pointer stays.
    for (const auto& [id, step] : steps_)
        if (ownsPointer(id, step)) NewbieLogic::sharedNewbieLogic()->setNewbiePointerRect(id, {});
    steps_.clear();
}

bool GuideSteps::ownsPointer(int id, const Step& step) const {
    NewbieLogic* newbie = NewbieLogic::sharedNewbieLogic();
    return !step.elsewhere && newbie->getNewbiePointerSender(id) == step.sender.get() &&
           newbie->getNewbiePointerRect(id) == step.rect;
}

// A control may go while its screen stays. Nobody would answer a tap on its place.
void GuideSteps::update(float) {
    NewbieLogic* newbie = NewbieLogic::sharedNewbieLogic();
    const auto found = steps_.find(newbie->getPointerID());
    if (found != steps_.end() && !found->second.control && ownsPointer(found->first, found->second))
        newbie->setNewbiePointerRect(found->first, {});
}

void GuideSteps::onEventFired(EventType, IPair* payload) {
    int id = payload->getInt("id");
    auto found = steps_.find(id);
    if (found == steps_.end()) return;
    // A copy, because the action may call clear() or add() and so change the map while the step is
    // in use.
    Step step = found->second;
    if (!step.elsewhere && (!step.control || !ownsPointer(id, step))) return;
    // The screen may be gone afterwards; the step counts all the same.
    RefPtr<GuideSteps> hold(this);
    if (step.act())
        NewbieLogic::sharedNewbieLogic()->reportStepId(id);
    else
        NewbieLogic::sharedNewbieLogic()->stopCurProgress();
}

void GuideSteps::onEnter() {
    Node::onEnter();
    registerEvent(EventType_NewbieTouch);
    scheduleUpdate();
}

// Leaving the scene drops the steps, so a screen that enters again must register them anew.
void GuideSteps::onExit() {
    unregisterAllEvents();
    clear();
    Node::onExit();
}
