#pragma once
#include <functional>
#include <initializer_list>
#include <map>

#include "core/EventManager.h"
#include "scene/Node.h"

// The controls of a screen at which the tutorial points. When the player touches one, the screen acts and the step is
// reported. Pointers that are still this screen's go with it. What a step's number stands for is said by its words, in
// package/config/newbie*.xml.
//   auto* guide = GuideSteps::create(this);
//   guide->add({4004, 4024}, yesButton);
//   guide->add({704}, useButton, [this] { return useFirst(); });      false: the step cannot be done
//   guide->addArea({902}, list_->getWorldBox(), [this] { choose(0); });
// Places are taken at the call, so register once everything stands, and anew whenever a page is rebuilt.
class GuideSteps : public Node, public EventHandler {
public:
    // Child of the screen.
    static GuideSteps* create(Node* screen);

    // False ends the running progress of the tutorial instead of reporting the step.
    struct Action {
        Action() = default;
        template <class F>
        Action(F act) {
            if constexpr (std::is_same_v<std::invoke_result_t<F>, bool>)
                call = act;
            else
                call = [act] { return act(), true; };
        }
        std::function<bool()> call;
    };
    // Without an action the control, a button, is pressed. Scripts can ask the tutorial for the sender of a step.
    void add(std::initializer_list<int> steps, Node* control, Action action = {}, Ref* sender = nullptr);
    // Points at a rectangle of the window, in points.
    void addArea(std::initializer_list<int> steps, const Rect& area, Action action);
    // Steps that have an action here while another screen points at their control.
    void listen(std::initializer_list<int> steps, Action action);
    // Takes back all steps and their pointers, before a screen that keeps this object builds its controls anew.
    void clear();

    void onEventFired(EventType type, IPair* payload) override;
    void update(float) override;
    void onEnter() override;
    void onExit() override;

private:
    struct Step {
        WeakPtr<Node> control;
        WeakPtr<Ref> sender;  // as registered, to know it again
        Rect rect;
        std::function<bool()> act;
        bool elsewhere = false;  // another screen has the pointer
    };
    bool ownsPointer(int id, const Step& step) const;

    std::map<int, Step> steps_;
};
