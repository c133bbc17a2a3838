#pragma once
#include "UI/common/base/Dialog.h"

// The tavern, where fighters are recruited.
class HotelDlg : public Dialog {
public:
    static HotelDlg* create(Node* parent);
};
