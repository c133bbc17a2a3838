#pragma once
#include "UI/common/base/Dialog.h"

// Skills and what feeds them.
class SkillDlg : public Dialog {
public:
    // Tabs: 1 skills, 2 mind arts, 3 acupoints, 4 runes, 5 realm.
    static SkillDlg* create(Node* parent, int tab);
};
