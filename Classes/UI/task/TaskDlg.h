#pragma once
#include <vector>

#include "UI/common/base/Dialog.h"
#include "UI/task/TaskBook.h"
#include "core/EventManager.h"

class Page;
class RowList;

// The task book: on the left the tasks that matter now, on the right the one that is selected.
class TaskDlg : public Dialog, public EventHandler {
public:
    static TaskDlg* create(Node* parent) { return built(new TaskDlg(parent)); }

    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit TaskDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void init() override;
    void CreateTaskView();
    void onTaskTitleClicked(int index);

    std::vector<TaskTitle> rows_;
    RowList* list_ = nullptr;
    Page* details_ = nullptr;
    int shownRow_ = -1;
};
