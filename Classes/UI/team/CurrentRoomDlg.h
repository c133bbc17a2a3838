#pragma once
#include <array>

#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"
#include "logic/rules/CopyRules.h"

class Countdown;
class Label;
class RoomMemberPage;
class TeamHallDlg;
class TextButton;

// The room that the player is in: three slots, and below them the controls of his role. It shows only its frame until
// the server has sent the details.
class CurrentRoomDlg : public Dialog, public EventHandler {
public:
    static CurrentRoomDlg* creat(TeamHallDlg* hall, int copyId) { return built(new CurrentRoomDlg(hall, copyId)); }

    // For the slots' buttons.
    void swap(int slot, int otherSlot);
    void recruit();

    void onEventFired(EventType type, IPair* payload) override;

private:
    enum class Role { Unknown, Member, Captain };
    enum class Start { Waiting, Possible, Counting };

    CurrentRoomDlg(TeamHallDlg* hall, int copyId);
    void init() override;
    void refresh();
    void showSlots();
    void showMemberControls();
    void showCaptainControls();

    void toggleReady();
    void onStartClick();
    void judgeStart();
    void setStart(Start start);

    WeakPtr<TeamHallDlg> hall_;
    int copyId_;
    Node* panel_ = nullptr;
    std::array<RoomMemberPage*, CopyRules::seats> slots_{};
    bool isSwapping_ = false;
    Countdown* recruitPause_ = nullptr;

    // What belongs to the player's role, and is made anew when that changes.
    struct Controls {
        Role role = Role::Unknown;
        Node* layer = nullptr;
        TextButton* button = nullptr;
        bool isReady = false;

        Node* autoStartBox = nullptr;
        Label* hint = nullptr;
        Countdown* countdown = nullptr;
        bool autoStart = true;
        Start start = Start::Possible;
    } controls_;
};
