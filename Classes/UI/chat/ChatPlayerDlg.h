#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

struct ChatStruct;

// What can be done about the sender of a line. It reports "index" and "name", and sends nothing itself.
class ChatPlayerDlg : public Dialog {
public:
    enum Choice { AddFriend, Block, Whisper, CopyName };
    static ChatPlayerDlg* create(Node* parent, ChatStruct& line, Callback chosen);

private:
    explicit ChatPlayerDlg(Node* parent) : Dialog(parent, Level::overChat) {}
};
