#pragma once
#include "UI/common/base/Dialog.h"

// The people the player knows.
class FriendMainDlg : public Dialog {
public:
    // Tabs: 1 friends, 2 clan mates, 3 blacklist.
    static FriendMainDlg* create(Node* parent, int tab);
};
