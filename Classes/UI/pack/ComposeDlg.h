#pragma once
#include "UI/common/base/Dialog.h"
#include "logic/rules/ComposeRules.h"

// Makes gems and other items out of lesser ones.
class ComposeDlg : public Dialog {
public:
    static ComposeDlg* create(Node* parent, eComposeType tab);
};
