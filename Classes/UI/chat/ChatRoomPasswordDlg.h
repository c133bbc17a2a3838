#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

// Asks for the password of the room that a team link leads to, and reports it as "password", also an empty one.
class ChatRoomPasswordDlg : public Dialog {
public:
    static ChatRoomPasswordDlg* create(Node* parent, Callback entered);

private:
    // Above the chat.
    explicit ChatRoomPasswordDlg(Node* parent) : Dialog(parent, Level::overChat) {}
};
