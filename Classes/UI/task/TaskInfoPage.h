#pragma once
#include "UI/common/base/Page.h"
#include "UI/task/TaskBook.h"
#include "config/TaskConfig.h"

// One task of the book: who gives it, what it asks and pays, and the way to where it goes on.
class TaskInfoPage : public Page {
public:
    static TaskInfoPage* create(Dialog* dialog, const TaskTitle& title) {
        return built(new TaskInfoPage(dialog, title));
    }

private:
    TaskInfoPage(Dialog* dialog, const TaskTitle& title)
        : Page(dialog), title_(title), task_(task::info(title.taskId)) {}
    void init() override;
    void showGiver();
    void showGoal();
    void showRewards();
    void showButtons();
    void onFollowTask();

    TaskTitle title_;
    TaskInfo task_;
};
