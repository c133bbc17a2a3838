#include "UI/friend/FriendMainDlg.h"

#include "UI/common/base/NotBuilt.h"

FriendMainDlg* FriendMainDlg::create(Node*, int) {
    return notBuilt("FriendMainDlg");
}
