#pragma once
#include "UI/common/base/Dialog.h"

// Silver or gold for the automatic run through a formation map.
class FormationPayChoiceDlg : public Dialog {
public:
    static FormationPayChoiceDlg* create(Node* parent, int silver, int gold);
};
