#pragma once
#include "UI/common/base/Dialog.h"

class AttackBossDlgDelegate {
public:
    virtual void onAttackBossDlgEnded() = 0;

protected:
    ~AttackBossDlgDelegate() = default;
};

// Sends the attack and waits for its battle.
class AttackBossDlg : public Dialog {
public:
    // Kinds: 1 a soul, 2 the boss.
    static AttackBossDlg* create(Node* parent, int kind, AttackBossDlgDelegate* delegate);
};
