#pragma once
#include <cstdint>

#include "UI/common/base/Dialog.h"

// The line-up against a point of the expedition.
class ExpeditionMonsterFormDlg : public Dialog {
public:
    static ExpeditionMonsterFormDlg* create(Node* parent, std::uint8_t target, bool battleButton);
};
