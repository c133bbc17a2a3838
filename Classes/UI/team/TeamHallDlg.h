#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class Label;
class RoomListLayer;
struct RoomInfo;

// The open rooms of one dungeon and difficulty, page by page. Whoever opens it has asked to enter the hall; however it
// closes, it tells the server that the player has left. The room that he gets into opens on top of it.
class TeamHallDlg : public Dialog, public EventHandler {
public:
    static TeamHallDlg* creat(Node* parent, int copyId) { return built(new TeamHallDlg(parent, copyId)); }

    // When the server has said that the player is out.
    void closeWithoutRequest();

    void onEventFired(EventType type, IPair* payload) override;
    void onExit() override;

private:
    TeamHallDlg(Node* parent, int copyId);
    void init() override;

    void turnTo(int page);
    void showPage();
    void addList(float x);
    void slide(bool forward);
    void join(const RoomInfo& room);
    void openRoom();

    int copyId_, difficulty_;
    bool isInside_ = true;

    Node* stage_ = nullptr;  // on which the lists slide
    Label *pageLabel_ = nullptr, *countLabel_ = nullptr;
    RoomListLayer* list_ = nullptr;  // in sight or sliding in
    WeakPtr<Dialog> room_, password_;
    int pageCount_ = 0, askedPage_ = 1, shownPage_ = 1;
    // From a request until its page has slid in.
    bool isTurning_ = false;
};
