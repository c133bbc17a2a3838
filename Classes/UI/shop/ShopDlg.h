#pragma once
#include "UI/common/script/LuaPageDlg.h"

// The shop is a group of script pages; this only names the way in.
class ShopDlg {
public:
    // Tab n sells store type n - 1, but for the second.
    static constexpr int firstTab = 1, topUpTab = 2;
    static LuaPageDlg* create(Node* parent, int tab);
};
