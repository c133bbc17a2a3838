#pragma once
#include "UI/common/base/Dialog.h"

// The rank lists.
class RanklistMainDlg : public Dialog {
public:
    static RanklistMainDlg* create(Node* parent, int tab);
};
