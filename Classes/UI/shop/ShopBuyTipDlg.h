#pragma once
#include "UI/common/base/Dialog.h"
#include "core/Callback.h"

// Buys some of one item from the shop, for a screen that lacks a material.
class ShopBuyTipDlg : public Dialog {
public:
    static ShopBuyTipDlg* create(Node* parent, Callback answer, Pair& pair);
};
