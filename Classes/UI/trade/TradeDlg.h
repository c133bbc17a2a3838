#pragma once
#include "UI/common/base/Dialog.h"

// The market where players buy from each other.
class TradeDlg : public Dialog {
public:
    static TradeDlg* create(Node* parent, int tab);
};
