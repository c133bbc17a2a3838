#include "UI/chat/ChatDlg.h"

#include "UI/common/base/NotBuilt.h"

ChatDlg* ChatDlg::create(Node*) {
    return notBuilt("ChatDlg");
}

ChatDlg* ChatDlg::createWithWhisper(Node*, const std::string&) {
    return notBuilt("ChatDlg");
}
