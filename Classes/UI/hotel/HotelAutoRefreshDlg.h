#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

// Sets how long the tavern refreshes by itself.
class HotelAutoRefreshDlg : public Dialog {
public:
    static HotelAutoRefreshDlg* create(Node* parent, Callback answer, Pair& pair);
};
