#pragma once
#include "UI/common/base/Dialog.h"

// Places the fighters in a formation.
class FormDlg : public Dialog {
public:
    static FormDlg* create(Node* parent, bool tutorial);
};
