#pragma once
#include "UI/common/base/Dialog.h"

// Improves a piece of equipment.
class UpgradeDlg : public Dialog {
public:
    // Tabs: 1 enhance, 2 purify, 3 gems, 4 forge, 5 melt, 6 soul, 7 inherit, 8 transfer.
    static UpgradeDlg* create(Node* parent, int tab);
    static UpgradeDlg* createWithItemId(Node* parent, int tab, int itemId);
    static UpgradeDlg* createWithGuide(Node* parent, int tab, int itemId, bool firstMaterial);
};
