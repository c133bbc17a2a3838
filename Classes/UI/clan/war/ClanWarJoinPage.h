#pragma once
#include "UI/common/base/Page.h"

// The clan dialog's war tab.
class ClanWarJoinPage : public Page {
public:
    static ClanWarJoinPage* create(Dialog* dialog);
};
