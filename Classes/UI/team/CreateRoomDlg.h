#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class EditBox2;

// The level and the password of a new room. It stays until the server has answered.
class CreateRoomDlg : public Dialog, public EventHandler {
public:
    static CreateRoomDlg* create(Node* hall, int copyId);

    void onEventFired(EventType, IPair*) override { close(); }

private:
    // With the priority of the hall: of two equals, the one drawn on top gets the touch.
    explicit CreateRoomDlg(Node* hall) : Dialog(hall, Level::team) {}
    void showPasswordBox(bool shown);
    void confirm();

    EditBox2* level_ = nullptr;
    EditBox2* password_ = nullptr;  // while the box is ticked
};
