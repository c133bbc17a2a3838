#pragma once
#include "UI/common/base/Dialog.h"
#include "core/EventManager.h"

class AttackBossDlgDelegate {
public:
    virtual void onAttackBossDlgEnded() = 0;

protected:
    ~AttackBossDlgDelegate() = default;
};

// Sends the attack and waits for its battle.
class AttackBossDlg : public Dialog, public EventHandler {
public:
    // Kinds: 1 a soul, 2 the boss.
    static AttackBossDlg* create(Node* parent, int kind, AttackBossDlgDelegate* delegate);

    void onEventFired(EventType, IPair*) override { onCloseDlg(); }

private:
    AttackBossDlg(Node* parent, AttackBossDlgDelegate* delegate);
    void onShowPending();
    void onCloseDlg();

    WeakPtr<AttackBossDlgDelegate> delegate_;
};
