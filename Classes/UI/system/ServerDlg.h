#pragma once
#include "UI/common/base/Dialog.h"

class ServerDlgDelegate {
public:
    virtual void onServerDlgServerChanged(int serverId) = 0;

protected:
    ~ServerDlgDelegate() = default;
};

// The list of game servers. A pick tells the delegate and closes it.
class ServerDlg : public Dialog {
public:
    static ServerDlg* create(Node* parent, ServerDlgDelegate* delegate);

private:
    using Dialog::Dialog;
    void pick(int serverId);

    WeakPtr<ServerDlgDelegate> delegate_;
};
