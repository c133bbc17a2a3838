#pragma once
#include "UI/common/base/Dialog.h"

// The fighters of the party: gear, pills, washing, soul and inheritance.
class FighterDlg : public Dialog {
public:
    static FighterDlg* create(Node* parent, int tab, bool equipmentFlag);
    static FighterDlg* createWithFighterId(Node* parent, int tab, int fighterId, bool equipmentFlag);
    static FighterDlg* createForExpedition(Node* parent, int priority, int tab);
};
