#pragma once
#include "UI/common/base/Page.h"

class DailyActiveDeleGate;
class RowList;
struct ActiveProject;

// The activity points: their bar with its seven boxes, the award of one box, and the tasks that earn points.
class DailyActivePage : public Page {
public:
    static DailyActivePage* create(Dialog* dialog, DailyActiveDeleGate* delegate, int box) {
        return built(new DailyActivePage(dialog, delegate, box));
    }

private:
    DailyActivePage(Dialog* dialog, DailyActiveDeleGate* delegate, int box)
        : Page(dialog), delegate_(delegate), box_(box) {}
    void init() override;
    void showBar();
    void showAwardBox(int box);
    void showAward();
    void showAwardItem(int itemId, float count, float x);
    void showBottom();
    void showTask(Node* row, const ActiveProject& task);
    void onBtnActiveTaskClick(int taskId);

    DailyActiveDeleGate* delegate_;
    int box_;
    Node* top_ = nullptr;
    RowList* list_ = nullptr;
};
