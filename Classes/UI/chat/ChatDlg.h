#pragma once
#include <string>

#include "UI/common/base/Dialog.h"

// The chat channels.
class ChatDlg : public Dialog {
public:
    static ChatDlg* create(Node* parent);
    static ChatDlg* createWithWhisper(Node* parent, const std::string& name);
};
