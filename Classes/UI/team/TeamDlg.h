#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// The choice of a team dungeon's difficulty. It gives way to the hall once the first page of rooms has come.
class TeamDlg : public Dialog, public EventHandler {
public:
    static TeamDlg* creat(Node* parent, int copyId) { return built(new TeamDlg(parent, copyId)); }

    void onEventFired(EventType type, IPair* payload) override;

private:
    TeamDlg(Node* parent, int copyId) : Dialog(parent, Level::team), copyId_(copyId) {}
    void init() override;
    void choose(int difficulty);

    int copyId_;
};
