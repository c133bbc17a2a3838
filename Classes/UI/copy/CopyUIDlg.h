#pragma once
#include <vector>

#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

// A dungeon's story, its drops and the two ways in. Leaving closes its parent, the entrance.
class CopyUIDlg : public Dialog, public EventHandler {
public:
    static CopyUIDlg* create(Node* parent, int copyId) { return built(new CopyUIDlg(parent, copyId)); }

    void onEventFired(EventType type, IPair* payload) override;

private:
    CopyUIDlg(Node* parent, int copyId) : Dialog(parent, Level::insideDungeon), copyId_(copyId) {}
    void init() override;
    void showDrops(const std::vector<int>& items);
    void followChatLink();

    void chooseTeam();
    void onArrival();
    void offerPaidEntry(int copyId, int gold);

    int copyId_;
    // What the next answer about the player's state is for.
    bool wantsTeam_ = false;
};
