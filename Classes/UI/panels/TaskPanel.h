#pragma once
#include <initializer_list>

#include "UI/common/base/Panel.h"
#include "core/EventManager.h"

class GuideSteps;
class StrokeLabel;

// What the player should do next. A tap leads him there.
// The model's current task is a row of the task table or one of the SpecialTasks.
class TaskPanel : public Panel, public EventHandler {
public:
    static TaskPanel* create(Node* parent) { return built(new TaskPanel(parent)); }
    void onEventFired(EventType type, IPair* payload) override;

private:
    using Panel::Panel;

    void init();
    void addGuideSteps();
    void FindCurrentTask();
    bool FindCurrentTaskAgain();  // when the daily ones are done
    void onDailyTask();
    void setCurrentTask(int id);
    void ShowCurrentTask();
    void showHead(int image);
    void onBtnNameClicked();
    void TrackTask();

    StrokeLabel *caption_ = nullptr, *number_ = nullptr;
    Node *button_ = nullptr, *head_ = nullptr, *hint_ = nullptr;
    GuideSteps* guide_ = nullptr;
};
