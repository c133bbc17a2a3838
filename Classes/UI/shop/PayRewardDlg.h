#pragma once
#include "UI/common/base/Dialog.h"
#include "UI/common/widgets/TabListPage.h"

class LuaPage;

// The reward for the first top-up, and the top-up activities. Each tab is a script page; its key is the activity's id.
class PayRewardDlg : public Dialog, public TabListPageDelegate, public EventHandler {
public:
    static PayRewardDlg* create(Node* parent) { return built(new PayRewardDlg(parent)); }
    void init() override;
    void onTabListPageChanged(int key) override;
    void onEventFired(EventType type, IPair* payload) override;

private:
    explicit PayRewardDlg(Node* parent) : Dialog(parent, Level::feature) {}
    void refreshPage();

    int activityId_ = 0;  // 0 is the first top-up
    WeakPtr<LuaPage> page_;
};
