#pragma once
#include "UI/common/base/Page.h"

// The clan dialog's land tab.
class ClanLandPage : public Page {
public:
    static ClanLandPage* create(Dialog* dialog);
};
